/*
 * Draws an offer as a list row with cover, title, upvotes and subtitle, and the row as a whole
 * links to the offer's detail page. The View pill is disabled and has no handler, so it only looks
 * like a button.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { OfferRecord } from '#api/DorxAPIClient.ts';
import { NativeLinkHighlight } from '#community/components/NativeLinks.tsx';
import type { LogCtx } from '#community/LogCtx.ts';
import { PillButton } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { pageUrl } from '#native-modules/page-nav/pageUrl.ts';
import { rowStyles } from './rowStyles.ts';

interface Props {
  /**
   * Null and undefined both render nothing, so a caller can pass an offer that it does not have
   * yet.
   */
  offer?: OfferRecord | null;
  style?: StyleProp<ViewStyle>;
  logCtx?: LogCtx;
}

export const J6OfferCell = memo(function J6OfferCell({ offer, style }: Props) {
  if (!offer) return null;
  // An offer without claims counts as 0 and reads "0 upvotes"; only 1 takes the singular.
  const { id, cover_image, title, subtitle, claims = 0 } = offer;
  return (
    <NativeLinkHighlight
      href={pageUrl`/offers/${id}/detail`}
      underlayColor={J6Colors.lightGray}
      style={[rowStyles.row, style]}
    >
      <ResizeImage source={{ uri: cover_image }} style={styles.cover} />
      <View style={rowStyles.texts}>
        <SemiboldText numberOfLines={2} style={rowStyles.name}>
          {title}
        </SemiboldText>
        <Text style={rowStyles.count}>{`${claims} ${claims === 1 ? 'upvote' : 'upvotes'}`}</Text>
        <Text numberOfLines={2} style={rowStyles.description}>
          {subtitle}
        </Text>
      </View>
      <PillButton text="View" highlighted disabled style={rowStyles.pill} />
    </NativeLinkHighlight>
  );
});

const styles = StyleSheet.create({ cover: { width: 40, height: 40, borderRadius: 4, backgroundColor: J6Colors.gray } });
