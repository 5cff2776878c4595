/*
 * Renders the top of a product page: pictures with an upvote button and a magnifier laid over
 * them, then the brand, the title and whatever the parent passes as children. It holds no state;
 * the liked flag and the count come from `product`, and an upvote is only reported through
 * `onUpvote`. The displayed upvote therefore changes when the parent supplies a changed product,
 * not at the moment of the press.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BannerSlider, GoodsRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { J6Banner } from '#community/ads/J6Banner.tsx';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { DefaultProduct } from '#img/default_product.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { productTitle } from '#utils/productTitle.ts';
import { PAGE_SOURCE } from './constants.ts';

const PICTURE_HEIGHT = 320;
/**
 * The diameter of the round overlays. The corner radius, the upvote animation and the distance
 * between the circles derive from it, so they follow when it changes.
 */
const CIRCLE = 36;

interface Props {
  product: GoodsRecord;
  onUpvote: () => void;
  /** Rendered under the title. */
  children?: ReactNode;
}

/**
 * Tries three sources in turn: the image list, then `main_image`, then a drawn placeholder as high
 * as the banner, so the page keeps its layout without pictures.
 */
function Pictures({ product: { images = [], main_image } }: Pick<Props, 'product'>) {
  const component = useAnalyticsComponent();
  // An image without a URL becomes an empty array, which `flatMap` removes. The result is a new
  // array, so the push below does not alter the product's own list.
  const imgList = images.flatMap((image) => image?.url || []);
  if (imgList.length === 0 && main_image) imgList.push(main_image);
  if (imgList.length === 0) {
    return (
      <View style={styles.noPicture}>
        <DefaultProduct width={176} height={176} />
      </View>
    );
  }
  // The viewer receives the same list the banner shows, so the position found here fits it. If a
  // URL occurs twice, a tap on either copy opens the first.
  const onClickBanner = ({ url = '' }: BannerSlider) =>
    PageNav.openPhotoViewer({ imgList, index: imgList.indexOf(url), pageSource: AppInfo.currentPageName(component) });
  return (
    <J6Banner
      sliders={imgList.map((url) => ({ url }))}
      height={PICTURE_HEIGHT}
      resizeMode="contain"
      dotStyle={styles.dot}
      activeDotStyle={[styles.dot, styles.activeDot]}
      onClickBanner={onClickBanner}
    />
  );
}

/**
 * The count lies over the button and ignores touches, so a press on the number still upvotes. A
 * count of zero is not drawn, and the button then drops the bottom padding that makes room for it.
 * Icon and number share one colour, which follows `liked`.
 */
function Upvote({ product: { liked, count_likes = 0 }, onUpvote }: Props) {
  const color = liked ? J6Colors.nivoPurple : J6Colors.darkText;
  return (
    <View style={[styles.circle, styles.upvote]}>
      <UpvoteButton
        text=""
        highlighted={Boolean(liked)}
        animatedSize={CIRCLE}
        animatedStyle={styles.burst}
        iconStyle={{ marginRight: 0, tintColor: color }}
        style={[styles.upvoteButton, count_likes > 0 && styles.overCount]}
        onPress={onUpvote}
      />
      {count_likes > 0 && (
        <View pointerEvents="none" style={styles.count}>
          <Text style={[styles.countText, { color }]}>{count_likes}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * With a `brand_uuid` the link opens the brand's page; with only a name it falls back to a
 * registry search for that name. Without a name there is nothing to show, even if a uuid exists.
 */
function Brand({ product: { brand, brand_uuid } }: Pick<Props, 'product'>) {
  if (!brand) return null;
  const open = () =>
    brand_uuid
      ? PageNav.openBrandPage(brand_uuid, PAGE_SOURCE)
      : PageNav.openRegistrySearch({ keyword: brand, pageSource: PAGE_SOURCE });
  return (
    <Touchable accessibilityRole="link" hitSlop={touchArea(20)} style={styles.brand} onPress={open}>
      <SemiboldText numberOfLines={1} style={styles.brandText}>
        {brand}
      </SemiboldText>
      <Icon name="chevron-right" size={16} color={J6Colors.nivoPurple} />
    </Touchable>
  );
}

/**
 * The magnifier is only a hint: it takes no touches, so a tap on it reaches the picture below,
 * which opens the viewer.
 */
export function ProductHeader({ product, onUpvote, children }: Props) {
  return (
    <>
      <View>
        <Pictures product={product} />
        <Upvote product={product} onUpvote={onUpvote} />
        <View pointerEvents="none" style={[styles.circle, styles.magnifier]}>
          <Icon name="search" size={18} />
        </View>
      </View>
      <SectionSeparator />
      <View style={styles.facts}>
        <View>
          <Brand product={product} />
          <SemiboldText numberOfLines={2} style={styles.title}>
            {productTitle(product)}
          </SemiboldText>
        </View>
        {children}
      </View>
    </>
  );
}

/**
 * Both circles sit 12 above the bottom edge of the pictures. The magnifier is 16 from the right
 * and the upvote 16 + 36 + 12 = 64, which leaves a gap of 12 between them.
 */
const styles = StyleSheet.create({
  noPicture: {
    height: PICTURE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: J6Colors.grayButton,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#33333340' },
  activeDot: { backgroundColor: J6Colors.darkText },
  circle: {
    position: 'absolute',
    bottom: 12,
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE / 2,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px #00000033',
  },
  magnifier: { right: 16 },
  upvote: { right: 16 + CIRCLE + 12 },
  upvoteButton: { width: CIRCLE, height: CIRCLE },
  overCount: { paddingBottom: 10 },
  burst: { marginLeft: 0, marginRight: 0 },
  count: { position: 'absolute', bottom: 2 },
  countText: { fontSize: 10, lineHeight: 12 },
  facts: { gap: 14, padding: 16 },
  brand: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', maxWidth: '100%', marginBottom: 6 },
  brandText: { flexShrink: 1, fontSize: 14, color: J6Colors.nivoPurple, textDecorationLine: 'underline' },
  title: { fontSize: 18, lineHeight: 24 },
});
