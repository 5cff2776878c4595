/*
 * Draws a brand's logo, name, description and website link, leaving out the description or link
 * when it is missing. A long description starts folded, and pressing "MORE>" unfolds it until the
 * header is mounted anew.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { BrandRecord } from '#api/discover.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import { followLinkOutside } from '#utils/contentLinks.ts';

/**
 * Counted in UTF-16 units. A description of exactly 90 is shown whole; one of 91 is cut to 90,
 * followed by the dots and "MORE>".
 */
const FOLDED_LENGTH = 90;
const LOGO_SIZE = 60;

/** A brand's details. The logo overlaps the band above. */
export function BrandHeader({ brand }: { brand: BrandRecord }) {
  // The default keeps `length` and `slice` valid for a brand without a description.
  const { description = '', affiliate_link: link } = brand;
  const [expanded, setExpanded] = useState(false);
  const isFolded = !expanded && description.length > FOLDED_LENGTH;
  return (
    <View style={styles.header}>
      <Image source={{ uri: brand.main_image }} resizeMode="contain" style={styles.logo} />
      <SemiboldText accessibilityRole="header" numberOfLines={1} style={styles.name}>
        {brand.name}
      </SemiboldText>
      {description ? (
        <HighlightText
          text={isFolded ? [`${description.slice(0, FOLDED_LENGTH)}... `, 'MORE>'] : [description]}
          textStyle={styles.description}
          highlightTextStyle={styles.underlined}
          onPressHighlightText={() => setExpanded(true)}
        />
      ) : null}
      {link ? (
        <Touchable
          accessibilityRole="link"
          hitSlop={touchArea(120, 22)}
          style={styles.visit}
          onPress={() => followLinkOutside(link.startsWith('http') ? link : `http://${link}`)}
        >
          <Text style={[styles.visitText, styles.underlined]}>Visit website</Text>
          <Icon name="arrow-right" size={18} color={J6Colors.nivoPurple} />
        </Touchable>
      ) : null}
    </View>
  );
}

/**
 * The logo's top margin is -60 / 2 = -30, which lifts its upper half out of the white header.
 */
const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 24,
    paddingBottom: 20,
    borderBottomWidth: 8,
    borderColor: J6Colors.grayBg,
    backgroundColor: 'white',
  },
  logo: {
    width: LOGO_SIZE,
    height: LOGO_SIZE,
    marginTop: -LOGO_SIZE / 2,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: J6Colors.border,
    backgroundColor: 'white',
  },
  name: { fontSize: 18, textAlign: 'center' },
  description: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
  underlined: { textDecorationLine: 'underline' },
  visit: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  visitText: { fontSize: 18, color: J6Colors.nivoPurple },
});
