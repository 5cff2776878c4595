/*
 * Shows one matched seat as a card: images, product details, total match score and a radar chart
 * of four partial scores. The scores come with the recommendation, while the product is loaded by
 * the card itself, so a failed request affects just that card and can be retried there.
 * Memoisation spares the cards from rendering again when the list around them changes but their
 * props do not.
 */
import { memo } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getGoodsByUuidV2 } from '#api/goods.ts';
import type { GoodsRecord } from '#api/records.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import type { CarSeatRecommendation } from '#baby-registry/data/carSeatRecords.ts';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { Swiper } from '#components/carousel/Swiper.tsx';
import { RadarChart } from '#components/chart/RadarChart.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText } from '#components/j6/Text.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { QUIZ_PURPLE } from './quiz.ts';
import { SeatInfo } from './SeatInfo.tsx';

/**
 * Applied after unusable entries are removed, so a product with seven usable images shows the
 * first five.
 */
const MAX_IMAGES = 5;

interface Props {
  recommend: CarSeatRecommendation;
  index: number;
  width: number;
}

/**
 * Tests the type rather than truthiness, so a score of 0 is shown as 0 and just a missing one
 * becomes a dash. Whole numbers stay as they are and others get one decimal: 87 gives "87", 86.44
 * gives "86.4", and 99.96 rounds to "100.0".
 */
function scoreText(score?: number): string {
  if (typeof score !== 'number') return '–';
  return Number.isInteger(score) ? String(score) : score.toFixed(1);
}

/** One matched seat: its images, its offer, and how well it fits. */
export const CarSeatRecommendCard = memo(function CarSeatRecommendCard({ recommend, index, width }: Props) {
  const load = useLoad<GoodsRecord | undefined>(() => getGoodsByUuidV2(recommend.goods_uuid ?? ''));
  const goods = load.data;
  if (load.status !== 'loaded') {
    return (
      <View style={[styles.card, styles.waiting]}>
        {load.status === 'failed' ? <NetworkErrorView onRefresh={load.retry} /> : <Spinner />}
      </View>
    );
  }
  // The request can succeed without a usable product. The card then disappears instead of offering
  // a retry.
  if (!goods?.goods_uuid) return null;

  // The chart draws these on a scale up to 100, in this order around its axes.
  const data = [
    { item: 'Baby’s Age & Weight Range', value: recommend.age_weight_score },
    { item: 'Safety', value: recommend.protection_score },
    { item: 'Portability', value: recommend.convenience_score },
    { item: 'Price', value: recommend.price_weight_score },
  ];
  return (
    <View style={styles.card}>
      <Images goods={goods} width={width} />
      <SeatInfo goods={goods} index={index} />
      <View style={styles.scoreRow}>
        <BoldText style={styles.scoreTitle}>{'Nivo’s\nMatch Score'}</BoldText>
        <View style={styles.ring}>
          <View style={styles.badge}>
            <BoldText style={styles.score}>{scoreText(recommend.prefer_total_score)}</BoldText>
          </View>
        </View>
      </View>
      <RadarChart width={width} height={width - 100} maxVal={100} axisRatio={0.8} datasets={[{ label: '', data }]} />
    </View>
  );
});

/**
 * Entries with a missing or empty url vanish because flatMap flattens the empty array put in their
 * place. The main image is a fallback for when nothing is left, not an addition. Without any image
 * the carousel is omitted.
 */
function Images({ goods, width }: { goods: GoodsRecord; width: number }) {
  const component = useAnalyticsComponent();
  const listed = (goods.images ?? []).flatMap(({ url }) => url || []);
  const imgList = (listed.length === 0 && goods.main_image ? [goods.main_image] : listed).slice(0, MAX_IMAGES);
  if (imgList.length === 0) return null;
  // Automatic paging needs at least two images. The photo viewer receives the same shortened list
  // as the carousel, so the pressed index points to the same picture in both.
  return (
    <Swiper
      width={width}
      height={280}
      paddingLeft={100}
      paddingRight={100}
      paddingBottom={20}
      autoPlay={imgList.length > 1}
      enablePanRes
      frontends={imgList.map((uri) => (
        <Image key={uri} source={{ uri }} resizeMode="contain" style={[styles.image, { width }]} />
      ))}
      dotsPosStyle={styles.dots}
      dotStyle={styles.dot}
      dotActiveStyle={styles.activeDot}
      onPress={(index) => PageNav.openPhotoViewer({ imgList, index, pageSource: AppInfo.currentPageName(component) })}
    />
  );
}

/**
 * The hairline style comes last, so a caller can add margins but cannot override the height or
 * colour.
 */
export const HairlineDivider = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[style, styles.hairline]} />
);

/**
 * The waiting height keeps room for the card while it loads. The badge is a circle because its
 * radius of 33 is half of 66; with padding of 8 on both sides the ring measures 82, and its radius
 * of 42 exceeds half of that. Appending 33 to the purple adds an alpha of about 20 percent, which
 * works only while that constant is a six-digit hex colour.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 32, paddingBottom: 10, borderRadius: 16, overflow: 'hidden', backgroundColor: 'white' },
  waiting: { height: 500 },
  image: { height: 300, alignSelf: 'center' },
  dots: { top: 270, bottom: undefined },
  dot: { borderWidth: 1, borderColor: J6Colors.darkText, backgroundColor: 'transparent' },
  activeDot: { backgroundColor: J6Colors.darkText },
  scoreRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    marginVertical: 8,
  },
  scoreTitle: { fontSize: 20, lineHeight: 24 },
  ring: { padding: 8, borderRadius: 42, backgroundColor: 'white', boxShadow: '0 4px 7px rgba(68, 75, 224, 0.2)' },
  badge: {
    width: 66,
    height: 66,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 33,
    borderWidth: 1,
    borderColor: QUIZ_PURPLE,
    backgroundColor: `${QUIZ_PURPLE}33`,
  },
  score: { fontSize: 24, color: QUIZ_PURPLE },
  hairline: { height: 0.5, backgroundColor: J6Colors.border },
});
