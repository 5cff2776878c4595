/*
 * Lists numbered cards that suggest ways to fill a registry or a wishlist. The kind of list picks
 * the card keys, and a key's position gives the number shown on the card and logged when it is
 * seen. `cards` maps each key to its text, artwork and action, except the sample registry, which
 * has its own content. `useSeenRows` supplies the list props that report the cards coming into
 * view while `isOnScreen` allows it.
 */
import { FlatList, StyleSheet, View, type ViewProps } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { SampleRegistryEntries } from '#baby-registry/components/SampleRegistryEntries.tsx';
import { Res } from '#baby-registry/data/Res.ts';
import type { SampleRegistry } from '#baby-registry/data/records.ts';
import { GiftExchangeCard, TransferRegistryCard } from '#baby-registry/img/actionCards.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { useSeenRows } from '#components/list/useSeenRows.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { type ActionCard, EmptyPageItemCard, StepLabel } from './EmptyPageItemCard.tsx';

/**
 * The order is the order on screen. Positions are also written out in the `logClick` calls and in
 * the label of the examples, so moving a key means changing those too.
 */
const REGISTRY_CARDS = ['search', 'registry_ideas', 'import_items', 'sample_registry'] as const;
const WISHLIST_CARDS = ['search', 'registry_ideas', 'gift_exchange'] as const;
type CardKey = (typeof REGISTRY_CARDS | typeof WISHLIST_CARDS)[number];

/**
 * No waiting time and no minimum area, so a card counts as soon as a part of it shows. Kept
 * outside the component because FlatList doesn't accept a viewability config that changes between
 * renders.
 */
const PARTLY_VISIBLE = { afterMs: 0, viewabilityConfig: { viewAreaCoveragePercentThreshold: 0 } };

/**
 * `number_value` counts from 1, as the impressions do with `index + 1`.
 */
const logClick = (target_type: string, number_value: number) =>
  LoggingEvent.BUTTON_CLICK_NIVO_REGISTRY_HOMEPAGECARD({ target_type, number_value });

interface Props extends Pick<ViewProps, 'onLayout'> {
  sampleRegistry?: SampleRegistry;
  isOnScreen?: boolean;
  onPressDiscoverIdeas?: () => void;
}

/** The numbered cards that suggest how to fill the registry. */
export function MyRegistryEmptyPage({ sampleRegistry, isOnScreen, onPressDiscoverIdeas, onLayout }: Props) {
  const component = useAnalyticsComponent();
  // The examples are dropped when there are no entries. They come last, so the other cards keep
  // their numbers.
  const keys = AppInfo.isWishlist
    ? WISHLIST_CARDS
    : REGISTRY_CARDS.filter((key) => sampleRegistry?.entries?.length || key !== 'sample_registry');
  const seenProps = useSeenRows<CardKey>(
    (target_type, index) =>
      LoggingEvent.PAGE_IMPRESSION_NIVO_REGISTRY_HOMEPAGECARD({ target_type, number_value: index + 1 }),
    isOnScreen,
    PARTLY_VISIBLE,
  );

  // The type demands a card for each key of both lists but `sample_registry`, so a new key doesn't
  // compile until it has one.
  const cards: Record<Exclude<CardKey, 'sample_registry'>, ActionCard> = {
    search: {
      title: 'Add products from any store \n**Yes, any store!**',
      color: Res.ColorSearchCardBg,
      Picture: Res.ImgSearchCard,
      right: 2,
      buttonText: 'Search',
      isSearch: true,
      onPress() {
        logClick('search', 1);
        PageNav.openRegistrySearch({ pageSource: 'nivo_registry_home_card' });
      },
    },
    registry_ideas: {
      title: Res.StrIdeasCardTitle ?? '',
      color: Res.ColorIdeasCardBg,
      Picture: Res.ImgIdeasCard,
      right: 4,
      buttonText: "Let's go",
      // The parent decides where the ideas are shown; without a callback the press is only logged.
      onPress() {
        onPressDiscoverIdeas?.();
        logClick('registry_ideas', 2);
      },
    },
    import_items: {
      title: '**Already have a registry\nelsewhere?**',
      color: '#00cf7f',
      Picture: TransferRegistryCard,
      right: 0,
      buttonText: 'Transfer and Manage',
      // The page name is read at the press and not during rendering.
      onPress() {
        logClick('import_items', 3);
        PageNav.importRegistry({ pageSource: AppInfo.currentPageName(component) });
      },
    },
    gift_exchange: {
      title: 'Share your wishlist to community for \n**gift exchange!**',
      color: Res.ColorGiftExchangeCardBg,
      Picture: GiftExchangeCard,
      right: 0,
      buttonText: 'Share now',
      // Clicks are logged as `share_wishlist`, although the impression of this card carries its
      // key, `gift_exchange`. Reports that compare the two must join these names.
      onPress() {
        PageNav.createTopic(undefined, 'share_wishlist_card', true, true);
        logClick('share_wishlist', 3);
      },
    },
  };

  // The 4 is the place of `sample_registry` in `REGISTRY_CARDS`, the only list that has it.
  const examples = (
    <SampleRegistryEntries
      sampleRegistry={sampleRegistry}
      pageSource="nivo_registry_home"
      containerStyle={[styles.block, styles.examples]}
    >
      <View style={styles.heading}>
        <StepLabel number={4} color="white" disc="#47c426b3" />
        <SemiboldText style={styles.title}>See registry examples</SemiboldText>
      </View>
    </SampleRegistryEntries>
  );

  // The FlatList doesn't scroll itself; it is here for its viewability callbacks, which
  // `seenProps` connects. With `scrollsToTop` off it doesn't compete for the tap on the iOS status
  // bar, which works only if a single scroll view wants it.
  return (
    <View onLayout={onLayout}>
      <FlatList<CardKey>
        data={keys}
        keyExtractor={(key) => key}
        scrollEnabled={false}
        scrollsToTop={false}
        contentContainerStyle={{ paddingBottom: iosSafeBottomPadding(16) }}
        renderItem={({ item, index }) =>
          item === 'sample_registry' ? (
            examples
          ) : (
            <View style={styles.block}>
              <EmptyPageItemCard {...cards[item]} number={index + 1} />
            </View>
          )
        }
        {...seenProps}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    marginTop: 16,
    marginHorizontal: 16,
    borderRadius: 20,
    backgroundColor: 'white',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)',
  },
  examples: { borderRadius: 18 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, margin: 6 },
  title: { fontSize: 16, color: J6Colors.darkText },
});
