/*
 * Shows the stored coupons in sorted order while a refresh runs in the background. The refresh
 * writes to the store, and the page's selector then renders the new list; on failure the stored
 * one stays and an error toast appears. Which codes are revealed is state of the page, handed down
 * to the cards.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { fetchCouponList } from '#api/DorxAPIClient.ts';
import { getCouponsSuccess, updateCouponsLastCheckTime } from '#app/slices/coupons.ts';
import { reduxStore, useAppSelector } from '#app/store.ts';
import { watchAccount } from '#app/watchAccount.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { BoldText } from '#components/j6/Text.tsx';
import { RowBoundary } from '#components/list/RowBoundary.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { Toast } from '#native-modules/Toast.ts';
import { captureException } from '#utils/captureException.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { CouponCard } from './CouponCard.tsx';
import { sortCoupons } from './couponStatus.ts';

async function refreshCoupons(): Promise<void> {
  // Taken before the request, so that a reply arriving after an account change neither stores one
  // user's coupons for another nor shows the new user an error.
  const isSameAccount = watchAccount();
  try {
    // A reply without my_coupons counts as an empty list.
    const { my_coupons = [] } = await fetchCouponList();
    if (isSameAccount()) reduxStore.dispatch(getCouponsSuccess(my_coupons));
  } catch (error) {
    if (!isSameAccount()) return;
    captureException(error);
    Toast.showErrorMessage('Failed to get data, please check your network.');
  }
}

/** The user's coupons: the stored ones at once, then the service's. */
export function OfferMyCouponsPage() {
  // Sorting runs at each render against the current time and drops empty records, so the cards
  // below can read coupon.id.
  const coupons = sortCoupons(useAppSelector((state) => state.coupons.coupons));
  // Keyed by coupon id, so cards that share an id are revealed together. The codes are hidden
  // again once the page is mounted anew.
  const [revealed, setRevealed] = useState<Record<string, boolean>>({});
  useOnMount(() => {
    LoggingEvent.PAGE_IMP_OFFER_OF_THE_DAY_MY_OFFERS();
    // Not awaited: it handles a failed request itself, and the check time below is stored whatever
    // the outcome.
    refreshCoupons();
    reduxStore.dispatch(updateCouponsLastCheckTime(Date.now()));
  });
  return (
    <TitledPage title="My Offers" style={styles.page}>
      {coupons.length > 0 ? (
        <ScrollView contentContainerStyle={{ paddingTop: GAP, paddingBottom: iosSafeBottomPadding() }}>
          {coupons.map((coupon, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a card has no state, and ids may repeat
            <RowBoundary key={index} record={coupon}>
              {index > 0 && <SectionSeparator style={styles.separator} />}
              <CouponCard
                coupon={coupon}
                isRevealed={revealed[coupon.id] ?? false}
                onReveal={() => setRevealed((old) => ({ ...old, [coupon.id]: true }))}
              />
            </RowBoundary>
          ))}
        </ScrollView>
      ) : (
        <BoldText style={styles.placeholder}>You don’t have any offers at the moment.</BoldText>
      )}
    </TitledPage>
  );
}

/**
 * The component above can use this because it renders only after the whole module has been
 * evaluated.
 */
const GAP = 8.5;

const styles = StyleSheet.create({
  page: { backgroundColor: '#f9fafa' },
  separator: { height: GAP, paddingVertical: 0 },
  placeholder: {
    alignSelf: 'center',
    width: 210,
    marginTop: 301,
    fontSize: 16,
    textAlign: 'center',
    color: J6Colors.nivoPurple,
  },
});
