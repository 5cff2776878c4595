/*
 * Connects the registry whose id is at br.brId to a card that shows its title, its items and its
 * open setup steps. connectObs hands the entity to InfoCard, which renders Summary once there is
 * one. Summary joins the entity with the question list from the store to work out the steps, and
 * attaches the refs from useSummaryTooltips to the share button and the shipping pill. Taps leave
 * by three routes: the tab callback, PageNav for the gift and setup pages, and a step's own URL.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '#app/store.ts';
import { GuestViewAndShare } from '#baby-registry/components/GuestViewAndShare.tsx';
import { connectObs } from '#baby-registry/data/connectObs.tsx';
import { getEntityObs } from '#baby-registry/data/entitiesV2.ts';
import { TAB_INDEX_MY_REGISTRY } from '#baby-registry/data/homeTabs.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { Res } from '#baby-registry/data/Res.ts';
import type { BabyRegistryEntity } from '#baby-registry/data/registryEntities.ts';
import { SETUP_URLS } from '#baby-registry/data/setupUrls.ts';
import { useOwnRegistry } from '#baby-registry/data/useOwnRegistry.ts';
import { PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { CardContainer } from '#recommendations/cards/parts/CardContainer.tsx';
import { MoreLabel } from '#recommendations/cards/parts/MoreLabel.tsx';
import { checkItemsOf } from './checkItems.ts';
import { GiftedRow } from './GiftedRow.tsx';
import { useSummaryTooltips } from './useSummaryTooltips.ts';

const PAGE_SOURCE = 'registry_ideas';
/**
 * Passed to getEntityObs along with the registry's id. The item fields named here are ones
 * GiftedRow draws from: stillNeedQuantity decides the gifted mark and safeGoodsImage is the
 * picture.
 */
const RELATIONS = ['brItems.{stillNeedQuantity,safeGoodsImage}', 'shipInfos', 'questionIdToPref'];

interface Props {
  /**
   * Goes to the share button and to the tooltip hook alike, so it can be called from either.
   */
  onPressShare?: () => void;
  /**
   * Gets TAB_INDEX_MY_REGISTRY when the title or an item is tapped; without it those taps do
   * nothing.
   */
  onWantToSelectTab?: (index: number) => void;
}

/** Sums up the user's own registry: its items, how many are gifted, and the setup steps that are still open. */
export const BrItemsChecklistInfoCard = connectObs(
  (_: Props, [brId]) => ({ currentBR: getEntityObs('BabyRegistry', brId, RELATIONS) }),
  ['br.brId'],
)(function InfoCard({ currentBR, ...props }: Props & { currentBR: BabyRegistryEntity | null }) {
  // Called for its effect, as the result is not used. It has to stay above the return and run even
  // while currentBR is null, since hooks must be called on every render.
  useOwnRegistry();
  // Nothing is drawn until there is a registry. With Summary as a component of its own, its hooks
  // can count on a registry without being called conditionally inside this one.
  return currentBR && <Summary {...props} registry={currentBR} />;
});

function Summary({ registry, onPressShare, onWantToSelectTab }: Props & { registry: BabyRegistryEntity }) {
  const questions = useAppSelector((state) => state.br.question_list);
  const steps = checkItemsOf(registry, questions);
  // The full list is kept beside this one because the header counts finished steps: with 5 steps
  // of which 2 are open it reads "3/5 Checklist Completed". Once none is open, the whole section
  // goes, header included.
  const openSteps = steps.filter(({ completed }) => !completed);
  // Both refs returned here must be attached below, shareButton to GuestViewAndShare and
  // shippingPill to the pill with the shipping URL. lacksAddress tests the open steps for that
  // same URL, so it is true exactly when the pill is drawn; the two conditions have to change
  // together.
  const { shippingPill, shareButton } = useSummaryTooltips({
    lacksAddress: openSteps.some(({ url }) => url === SETUP_URLS.shipping),
    hasItems: registry.brItems.length > 0,
    onPressShare,
  });
  const showMyRegistry = () => onWantToSelectTab?.(TAB_INDEX_MY_REGISTRY);

  // The pills are keyed by URL, so two open steps must not share one. The gifted count sets
  // completedBrItems against all items: 3 out of 8 reads "3/8 Gifted".
  return (
    <CardContainer>
      <View style={styles.card}>
        <View style={styles.top}>
          <Touchable accessibilityRole="button" style={styles.titleArea} onPress={showMyRegistry}>
            <BoldText numberOfLines={2} style={[styles.title, { color: Res.ColorTheme }]}>
              {registry.title ?? RegistryStr.BabyRegistry}
            </BoldText>
          </Touchable>
          <GuestViewAndShare shareRef={shareButton} onPressShare={onPressShare} />
        </View>
        <SectionHeader
          count={`${registry.completedBrItems.length}/${registry.brItems.length}`}
          words=" Gifted"
          onPress={() => PageNav.openGiftReceived(PAGE_SOURCE)}
        />
        <GiftedRow items={registry.brItems} onPressItem={showMyRegistry} />
        {openSteps.length > 0 && (
          <>
            <SectionHeader
              count={`${steps.length - openSteps.length}/${steps.length}`}
              words=" Checklist Completed"
              onPress={() => PageNav.openRegistrySetup(PAGE_SOURCE)}
            />
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              scrollsToTop={false}
              contentContainerStyle={styles.pills}
            >
              {openSteps.map(({ title, url, mobileIconSource }) => (
                <Touchable
                  key={url}
                  ref={url === SETUP_URLS.shipping ? shippingPill : undefined}
                  accessibilityRole="link"
                  style={styles.pill}
                  onPress={() => NativeNavigator.openURL(url)}
                >
                  <PictureView source={mobileIconSource} />
                  <SemiboldText numberOfLines={2} style={styles.step}>
                    {title}
                  </SemiboldText>
                  <Icon name="chevron-right" size={14} color={J6Colors.lightText} />
                </Touchable>
              ))}
            </ScrollView>
          </>
        )}
      </View>
    </CardContainer>
  );
}

/**
 * The count is nested in the Text of the words, so the two form one line and are cut off together.
 * Nothing is put between them, which is why words must bring its own leading space, as " Gifted"
 * does.
 */
function SectionHeader({ count, words, onPress }: { count: string; words: string; onPress: () => void }) {
  return (
    <Touchable accessibilityRole="button" style={styles.header} onPress={onPress}>
      <View style={[styles.mark, { backgroundColor: Res.ColorTheme }]} />
      <Text numberOfLines={1} style={[styles.headerText, styles.words]}>
        <SemiboldText style={styles.headerText}>{count}</SemiboldText>
        {words}
      </Text>
      <MoreLabel />
    </Touchable>
  );
}

/**
 * The card pads only vertically, so the scrolling rows can run to its edges, and the other rows
 * bring their own 16 at the sides. A pill's radius of 24 is half its height, which makes its ends
 * round, and a title of two lines takes 2 × 17 = 34 of the 48. In a section header, flex: 1 on
 * words pushes MoreLabel to the right.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  titleArea: { flex: 1, minHeight: 44, justifyContent: 'center' },
  title: { fontSize: 16, textTransform: 'uppercase' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 6, height: 44, marginTop: 4, paddingHorizontal: 16 },
  mark: { width: 5, height: 7, borderRadius: 2 },
  headerText: { fontSize: 16, color: J6Colors.darkText },
  words: { flex: 1 },
  pills: { gap: 8, paddingHorizontal: 16 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: 240,
    height: 48,
    paddingLeft: 5,
    paddingRight: 10,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: '#eeeeee',
    backgroundColor: 'white',
  },
  step: { flex: 1, fontSize: 14, lineHeight: 17, color: J6Colors.darkText },
});
