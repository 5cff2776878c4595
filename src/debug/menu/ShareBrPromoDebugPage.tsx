/*
 * Shows the share promotion's stored state in the row titles and resets it by dispatching to the
 * store. The selector subscribes the page to that state, so a title shows the new value after a
 * press without any local copy.
 */
import { useAppDispatch, useAppSelector } from '#app/store.ts';
import {
  resetShareBrPromoStates,
  updateShareBrPromoCount,
  updateShareBrPromoHas,
  updateShareBrPromoTs,
} from '#baby-registry/data/shareBrPromo.ts';
import { TitledPage } from '#common/TitledPage.tsx';
import { DebugRow } from './DebugRow.tsx';

/** Shows and resets the state that decides when the registry's share promotion appears. */
export function ShareBrPromoDebugPage() {
  const dispatch = useAppDispatch();
  const { hasSharedBrStory, lastShownTs, countAddBrItemAction } = useAppSelector((state) => state.shareBrPromo);
  // The first three rows each reset one field, to false, 0 and 0, and leave the other two alone,
  // which helps to test one condition at a time. The last row dispatches the slice's own reset, so
  // what it restores is decided there and not here.
  return (
    <TitledPage title="ShareBrPromoDebugPage">
      <DebugRow
        title={`Reset hasSharedBrStory: ${hasSharedBrStory}`}
        onPress={() => dispatch(updateShareBrPromoHas({ hasSharedBrStory: false }))}
      />
      <DebugRow
        title={`Reset lastShownTime: ${lastShownTs}`}
        onPress={() => dispatch(updateShareBrPromoTs({ lastShownTs: 0 }))}
      />
      <DebugRow
        title={`Reset countAddBrItemAction: ${countAddBrItemAction}`}
        onPress={() => dispatch(updateShareBrPromoCount({ countAddBrItemAction: 0 }))}
      />
      <DebugRow title="Reset All" onPress={() => dispatch(resetShareBrPromoStates())} />
    </TitledPage>
  );
}
