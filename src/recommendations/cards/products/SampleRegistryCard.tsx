/*
 * Offers registry owners a sample registry: a heading with an optional emoji, the products of the
 * template, and a link to the full sample. The template is itself a feed item, so it goes to
 * `ProductItems` as `feed`, and the click callbacks get it as their item.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { RecommendFeedItem } from '#api/recommendations.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { CardBottomAction } from '#recommendations/cards/parts/CardBottomAction.tsx';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { followLink } from '#utils/contentLinks.ts';
import type { FeedCardProps } from '../feedCard.ts';
import { ProductItems } from './ProductItem.tsx';

/**
 * `feed` and `pageSource` are left out because the card sets both itself.
 */
interface Props extends Omit<FeedCardProps, 'feed' | 'pageSource'> {
  registryTemplate: RecommendFeedItem;
}

export function SampleRegistryCard({ registryTemplate, ...props }: Props) {
  if (!props.userHasRegistry) return null;
  const uri = registryTemplate.styles?.v3?.emoji_url;
  // Shared by the card and its bottom link. A product row is pressable itself, so a press there
  // opens the product instead.
  const open = () => followLink(registryTemplate.link, NativeNavigator.openURL);
  // The rows' own `feed` and sources follow the spread, so they win over anything of the same name
  // in `props`.
  return (
    <CardContainer>
      <TapArea onPress={open}>
        <View style={styles.header}>
          {uri ? <Image source={{ uri }} style={styles.emoji} /> : null}
          <BoldText style={styles.title}>{registryTemplate.title?.toUpperCase()}</BoldText>
        </View>
        <ProductItems
          {...props}
          feed={registryTemplate}
          pageSource="sample_registry_card"
          itemPageSource="sample_registry"
          likeType="sample registry template"
        />
        <CardBottomAction name="See full sample registry" style={styles.action} onPress={open} />
      </TapArea>
    </CardContainer>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 16, marginHorizontal: 16 },
  emoji: { width: 24, height: 24 },
  title: { flex: 1, fontSize: 16, color: J6Colors.darkText },
  action: { borderTopWidth: 0 },
});
