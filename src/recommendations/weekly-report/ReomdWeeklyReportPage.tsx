/*
 * Loads a weekly report and lays it out as one scrolling page. The outer component owns the load,
 * the impression and the states before there is a report; once the report has arrived, the inner
 * one draws the header, product, questions, registry offers and past weeks from it. Purchases
 * started in the product section run through one hook in the inner component, which also supplies
 * the sheets shown for them.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { getWeeklyReport } from '#api/weeklyReport.ts';
import { usePurchase } from '#baby-registry/components/usePurchase.tsx';
import { useFetchPartnerStoreStatus } from '#baby-registry/data/useFetchPartnerStoreStatus.ts';
import { Loaded } from '#common/Loaded.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { Champion } from '#recommendations/img/champion.tsx';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { PastWeekCard } from './PastWeekCard.tsx';
import { ProductOfTheWeek } from './ProductOfTheWeek.tsx';
import { QuestionCard } from './QuestionCard.tsx';
import { RegistryCard } from './RegistryCard.tsx';
import { ReportCloseButton, ReportHeader } from './ReportHeader.tsx';
import { REPORT_PAGE_SOURCE } from './reportPageSource.ts';
import { resolveReport, type WeeklyReport } from './resolveReport.ts';
import { Section } from './Section.tsx';

interface Props {
  /** The app's code name. */
  reportType?: string;
  /** "YYYY-MM-DD". */
  date?: string;
  /**
   * Goes into the page impression and nowhere else; purchases and links from this page use
   * REPORT_PAGE_SOURCE.
   */
  pageSource?: string;
}

export function ReomdWeeklyReportPage({ reportType, date, pageSource }: Props) {
  // Resolving is part of the load, so an error thrown there rejects the same promise as a failed
  // request, and the sections below receive records instead of ids.
  const load = useLoad(async () => resolveReport(await getWeeklyReport(reportType, date)));
  // Logged on mount, whether or not the report arrives, and not again after a reload.
  useOnMount(() => {
    LoggingEvent.PAGE_IMP_WEEKLY_REPORT_POPULAR_RECOMMENDATIONS({ page_source: pageSource });
  });
  // Called for its effect; the page uses no result from it.
  useFetchPartnerStoreStatus();
  // The extra close button covers the loading state. After a failure, Loaded offers its own
  // through showClose, so limiting this one to "loading" avoids a second button there.
  return (
    <View style={styles.page}>
      <StatusBar statusBarStyle="light-content" />
      <Loaded load={load} showClose>
        {(report) => <Report report={report} reportType={reportType} date={date} />}
      </Loaded>
      {load.status === 'loading' && <ReportCloseButton color="black" />}
    </View>
  );
}

/**
 * A component of its own, so that the purchase hook starts with a report at hand and is not called
 * conditionally. The date goes to the header, the report type to the past weeks.
 */
function Report({ report, reportType, date }: Pick<Props, 'reportType' | 'date'> & { report: WeeklyReport }) {
  const { goods, questions, registryCards, pastWeeks, themeColor } = report;
  // Splits the sheets, which are drawn here, from the actions, which are spread into the product
  // section.
  const { sheets, ...actions } = usePurchase(REPORT_PAGE_SOURCE);
  // The sheets stand after the ScrollView and not in it, so they do not scroll with the report.
  // Separators belong to the conditional blocks, so a report without a product, registry cards or
  // past weeks leaves no stray line behind. Past weeks are keyed by date, so two entries must not
  // share one.
  return (
    <>
      <ScrollView contentContainerStyle={{ paddingBottom: iosSafeBottomPadding() + 24 }}>
        <ReportHeader report={report} date={date} />
        {goods && (
          <>
            <ProductOfTheWeek goods={goods} report={report} {...actions} />
            <ListSeparator />
          </>
        )}
        <Section icon={<Champion />} headings={['POPULAR QUESTIONS']}>
          {questions.map((question) => (
            <QuestionCard key={question.topic.id} question={question} themeColor={themeColor} />
          ))}
        </Section>
        {registryCards.length > 0 && (
          <>
            <ListSeparator />
            <Section headings={['SIGN UP FOR BABY REGISTRY', 'GET FREE STUFF']}>
              {registryCards.map((card) => (
                <RegistryCard key={card.key} card={card} />
              ))}
            </Section>
          </>
        )}
        {pastWeeks.length > 0 && (
          <>
            <ListSeparator />
            <Section headings={['RECOMMENDATIONS', 'FROM PAST WEEKS']}>
              {pastWeeks.map((week) => (
                <PastWeekCard key={week.date} week={week} reportType={reportType} />
              ))}
            </Section>
          </>
        )}
      </ScrollView>
      {sheets}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
});
