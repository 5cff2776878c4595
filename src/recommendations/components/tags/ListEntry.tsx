/*
 * Chooses at most one promotional card to show above a list. Two loads run side by side, one for
 * the weekly report and one asking whether the registry card is due, and the report wins if it has
 * a named tag. Opening the report stores the time in Redux, which ends its turn until next week
 * and lets the registry card take its place. Opening the registry hides that card through local
 * state after a short delay.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { setClickBabyRegistryEntryTs, shouldShowBabyRegistryEntry } from '#api/discover.ts';
import { getWeeklyReport } from '#api/weeklyReport.ts';
import { updateUserLastClickWeeklyReportTime } from '#app/slices/coupons.ts';
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import type { MarkedUp } from '#components/base/markedText.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { RedDot } from '#components/RedDot.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import type { Picture } from '#img/picture.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Champion } from '#recommendations/img/champion.tsx';
import { GiftBox } from '#recommendations/img/gift_box.tsx';
import { shouldShowBabyRegistryChecklistEntry } from '#utils/apps.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useTimers } from '#utils/hooks/useTimers.ts';

/** Long enough for the sign-up page to cover the list. */
const HIDE_REGISTRY_ENTRY_AFTER_MS = 500;

/**
 * Both cards are opt-in: without its flag, a card is neither requested nor shown.
 */
export interface ListEntryProps {
  shouldRenderWeeklyReportEntry?: boolean;
  shouldRenderRegistryEntry?: boolean;
}

/**
 * Midnight at the start of the current week in local time; with Day.js's default locale a
 * Wednesday gives the Sunday before. It is computed anew on each call, so a new week takes effect
 * on the next render.
 */
const weekStart = () => dayjs().startOf('week');
/**
 * Used for both the request and the page opened from the card, so that both refer to the same
 * week's report.
 */
const reportQuery = () => ({ report_type: AppInfo.getCodeName(), date: weekStart().format('YYYY-MM-DD') });

/** The card at the head of a list: this week's report until it has been opened, else the registry's checklist. */
export function ListEntry({ shouldRenderWeeklyReportEntry, shouldRenderRegistryEntry }: ListEntryProps) {
  const dispatch = useAppDispatch();
  const timers = useTimers();
  const lastClick = useAppSelector(({ coupons }) => coupons.userLastClickWeeklyReportTime);
  // Both sides are in milliseconds. A click on Wednesday is later than Sunday's midnight, so the
  // report is not due again until the next week starts.
  const isReportDue = shouldRenderWeeklyReportEntry && lastClick <= weekStart().valueOf();
  // When the report is not due this resolves at once without a request, and the registry card need
  // not wait for the network.
  const { data: report, status } = useLoad(async () => {
    const { report_type, date } = reportQuery();
    return isReportDue ? getWeeklyReport(report_type, date) : undefined;
  });
  // `&&` skips the server's check when the flag is off. The value is also undefined until the
  // answer arrives, which keeps the card hidden.
  const { data: isRegistryDue } = useLoad(async () => shouldRenderRegistryEntry && shouldShowBabyRegistryEntry());
  // Lasts only while this component is mounted; the server is told about the click separately.
  const [isRegistryOpened, setRegistryOpened] = useState(false);

  // The dispatch makes `isReportDue` false, so this card goes away on the next render.
  const openReport = () => {
    LoggingEvent.BTN_CLCK_PRODUCT_RECOM_POPULAR_THIS_WEEK_CARD();
    dispatch(updateUserLastClickWeeklyReportTime(Date.now()));
    PageNav.openWeeklyReport({ ...reportQuery(), page_source: 'popular this week card' });
  };
  // The timestamp is in seconds here, unlike the milliseconds stored for the report. A failure to
  // save it is ignored, and the sign-up page opens without waiting for it.
  const openRegistry = () => {
    setClickBabyRegistryEntryTs(dayjs().unix()).catch(() => {});
    LoggingEvent.BTN_CLCK_PRODUCT_RECOM_BABY_REGISTRY_CHECKLIST_CARD();
    PageNav.openRegistrySignUp({ page_source: 'product_recommendation_card' });
    timers.after(HIDE_REGISTRY_ENTRY_AFTER_MS, () => setRegistryOpened(true));
  };

  // The report's graph names a tag, whose details are looked up in its map. `isReportDue` is
  // checked again because the loaded report stays in memory after the click and would keep the
  // card up. A report without a tag name falls through to the registry card.
  const tag = isReportDue ? report?.map?.tag?.[report.graph?.tag ?? ''] : undefined;
  if (tag?.tag_name) {
    return (
      <EntryCard
        key="weekly-report"
        Artwork={Champion}
        title="Popular This Week"
        line={[`Top Recommendations in ${tag.tag_name}`]}
        impressionEvent={LoggingData.PAGE_IMP_PRODUCT_RECOM_POPULAR_THIS_WEEK_CARD}
        onPress={openReport}
      />
    );
  }
  // Waiting for the report keeps the registry's card from showing for a moment, and from being logged twice.
  if (status === 'loading') return null;
  if (!isRegistryDue || isRegistryOpened || !shouldShowBabyRegistryChecklistEntry()) return null;
  // The differing keys matter: both cards are an `EntryCard` in the same place, and without them
  // React would reuse the first one, so the mount effect would not log the second card's
  // impression.
  return (
    <EntryCard
      key="registry"
      Artwork={GiftBox}
      title={`${RegistryStr.BabyRegistry} Checklist`}
      line="Get your box for **FREE!**"
      impressionEvent={LoggingData.PAGE_IMP_PRODUCT_RECOM_BABY_REGISTRY_CHECKLIST_CARD}
      onPress={openRegistry}
    />
  );
}

interface CardProps {
  Artwork: Picture;
  title: string;
  line: MarkedUp;
  /**
   * Read once, on mount; changing it on a mounted card logs nothing.
   */
  impressionEvent: string;
  onPress: () => void;
}

function EntryCard({ Artwork, title, line, impressionEvent, onPress }: CardProps) {
  useOnMount(() => AppInfo.log(impressionEvent));
  return (
    <>
      <Touchable accessibilityRole="button" style={styles.card} onPress={onPress}>
        <Artwork />
        <View style={styles.texts}>
          <View>
            <SemiboldText style={styles.title}>{title}</SemiboldText>
            <RedDot />
          </View>
          <MarkdownText markdown={line} textStyle={styles.line} />
        </View>
      </Touchable>
      <SectionSeparator />
    </>
  );
}

/**
 * `flex-start` keeps the title's wrapper as narrow as its text, so the red dot is placed relative
 * to the title and not to the whole card.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 16 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  title: { fontSize: 18, color: J6Colors.darkText },
  line: { fontSize: 14, color: J6Colors.darkText },
});
