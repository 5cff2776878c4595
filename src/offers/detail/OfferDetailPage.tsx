/*
 * Loads an offer by id and hands it to one of two layouts, depending on its type. `loadOffer`
 * guarantees that an offer is present, so the layouts need not check for it. The impression is
 * logged when a load settles with data, not when the page opens.
 */
import { StyleSheet, View } from 'react-native';
import { getOfferDetail } from '#api/DorxAPIClient.ts';
import type { Id } from '#api/records.ts';
import { Loaded } from '#common/Loaded.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { StatusBar } from '#native-modules/StatusBar.tsx';
import { PageBackButton } from '#offers/components/PageBackButton.tsx';
import { ServerError } from '#utils/ApiErrors.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { OfferType } from '#utils/recordValues.ts';
import { CouponOfferDetail } from './CouponOfferDetail.tsx';
import { ProductListOfferDetail } from './ProductListOfferDetail.tsx';

/**
 * A response without an offer is turned into a failed load, so the user gets the error page with
 * its reload button instead of an empty layout.
 */
async function loadOffer(offerId: Id) {
  const { offer, related_offers } = await getOfferDetail(offerId);
  if (!offer) throw new ServerError('The response holds no offer');
  return { offer, relatedOffers: related_offers };
}

export function OfferDetailPage({ offerId }: { offerId: Id }) {
  const load = useLoad(() => loadOffer(offerId), offerId);
  // A failed load settles too, but without data, and must not count as an impression.
  useOnSettled(load, ({ data }) => {
    if (data) LoggingEvent.PAGE_IMP_OFFER_OF_THE_DAY_THIRD_PARTY({ reference_id: data.offer.id });
  });
  // The layouts bring their own status bar and back button, so the loading state needs both to let
  // the user leave early.
  const loading = (
    <>
      <StatusBar statusBarStyle="light-content" />
      <Spinner />
      <PageBackButton />
    </>
  );
  // Types not named here get the coupon layout, so a new type lands there by default.
  return (
    <View style={styles.page}>
      <Loaded load={load} loading={loading} showClose>
        {(detail) =>
          detail.offer.type === OfferType.ProductList ||
          detail.offer.type === OfferType.ConsumerAdvocateLifeInsurance ? (
            <ProductListOfferDetail {...detail} />
          ) : (
            <CouponOfferDetail {...detail} />
          )
        }
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
