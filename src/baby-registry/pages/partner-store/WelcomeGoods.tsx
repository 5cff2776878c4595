/*
 * Lists a store's products as coloured panels between an optional description and an optional
 * sign-up button. The list starts with a height limit and a fading "VIEW MORE" strip over its
 * lower edge; pressing the strip removes both and tells the parent through onExpand. The sign-up
 * button passes its link and the store to doRegistry, which does the logging and opens the link.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { TpbrProduct, TpbrTab } from '#api/partnerStoreRecords.ts';
import { inOrder } from '#components/base/inOrder.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { LightText, SemiboldText } from '#components/j6/Text.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { doRegistry, type StoreProps } from './doRegistry.ts';
import { WhiteFade } from './img/white_fade.tsx';
import { WideButton } from './img/wide_button.tsx';

/**
 * A tab may have no product_box, so the caller has to check for one before it spreads the box into
 * these props.
 */
type Props = NonNullable<TpbrTab['product_box']> & { store: StoreProps; onExpand(): void };

/** The goods in a store's welcome box, cut short until "VIEW MORE" is pressed, and the button to sign up for it. */
export function WelcomeGoods({ describe, products = [], button, store, onExpand }: Props) {
  // Goes from false to true once; nothing here cuts the list short again until the component is
  // mounted anew.
  const [expanded, setExpanded] = useState(false);
  const expand = () => {
    setExpanded(true);
    onExpand();
  };
  // Once expanded, the style is false, which React Native ignores, so the height limit is gone.
  // The strip is positioned against the cut view and therefore stays at its visible bottom edge.
  // The logging function is handed over uncalled, because doRegistry fills in its parameters from
  // the store.
  return (
    <>
      {describe ? <LightText style={styles.description}>{describe}</LightText> : null}
      <View style={!expanded && styles.cut}>
        {inOrder(products, (product) => (
          <ProductPanel {...product} />
        ))}
        {!expanded && products.length > 0 && (
          <Touchable accessibilityRole="button" activeOpacity={0.8} style={styles.more} onPress={expand}>
            <WhiteFade />
            <View style={styles.moreLabel}>
              <SemiboldText style={styles.moreText}>VIEW MORE</SemiboldText>
              <Icon name="chevron-down" size={20} color={J6Colors.nivoPurple} />
            </View>
          </Touchable>
        )}
      </View>
      {button && (
        <Touchable
          accessibilityRole="button"
          activeOpacity={0.8}
          style={styles.signUp}
          onPress={() => doRegistry(LoggingEvent.BUTTON_CLICK_BABY_REGISTRY_GET_FREE_WELCOME_BAG, button.url, store)}
        >
          <WideButton style={StyleSheet.absoluteFill} />
          <MarkdownText markdown={button.text} boldFont numberOfLines={2} textStyle={styles.signUpText} />
        </Touchable>
      )}
    </>
  );
}

/**
 * Draws one product: its logo, then a row for each of its goods. The bubble is an empty view whose
 * padding and radius are both r, which makes it a circle of diameter 2r: an r of 40 gives 80 by
 * 80. It comes first so that the logo and goods are painted over it. A truthy layout swaps the
 * image and text sides of a row.
 */
function ProductPanel({ background_color, text_color, logo, bubble, goods = [] }: TpbrProduct) {
  return (
    <View style={[styles.panel, { backgroundColor: background_color }]}>
      {bubble && (
        <View
          style={[
            styles.bubble,
            {
              top: bubble.top,
              right: bubble.right,
              padding: bubble.r,
              borderRadius: bubble.r,
              backgroundColor: bubble.color,
            },
          ]}
        />
      )}
      {logo && (
        <Image source={{ uri: logo.url }} resizeMode="contain" style={{ width: logo.width, height: logo.height }} />
      )}
      {goods.map(({ layout, img, badge, name = '', info = '' }) => (
        <View key={name} style={[styles.goods, Boolean(layout) && styles.reversed]}>
          <View style={styles.imageCell}>
            <Image source={{ uri: img }} resizeMode="contain" style={StyleSheet.absoluteFill} />
            {badge && <Image source={{ uri: badge.url }} style={{ width: badge.size, height: badge.size }} />}
          </View>
          <View style={styles.textCell}>
            <MarkdownText
              markdown={`**${name}**\n${info}`}
              numberOfLines={5}
              textStyle={{ fontSize: 14, color: text_color ?? J6Colors.darkText }}
              boldTextStyle={styles.name}
            />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * A panel without a logo and with three goods is 16 + 3 × 130 + 2 × 16 + 16 = 454 high. Three of
 * them stack to 1362, of which the cut view shows 1000, the last 80 under the strip. The image and
 * text cells share a row's width 4 to 6 after the gap of 30.
 */
const styles = StyleSheet.create({
  description: { marginTop: -8, marginHorizontal: 16, fontSize: 15 },
  cut: { maxHeight: 1000, overflow: 'hidden' },
  more: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 80,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  moreLabel: { flexDirection: 'row', alignItems: 'center', columnGap: 4, paddingBottom: 8 },
  moreText: { fontSize: 14, color: J6Colors.nivoPurple },
  signUp: {
    ...WideButton.size,
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingBottom: 4,
  },
  signUpText: { fontSize: 20, textAlign: 'center', color: 'white' },
  panel: { overflow: 'hidden', rowGap: 16, padding: 16 },
  bubble: { position: 'absolute' },
  goods: { flexDirection: 'row', columnGap: 30, height: 130 },
  reversed: { flexDirection: 'row-reverse' },
  imageCell: { flex: 4, alignItems: 'flex-end', justifyContent: 'flex-end' },
  textCell: { flex: 6, justifyContent: 'center' },
  name: { fontSize: 16 },
});
