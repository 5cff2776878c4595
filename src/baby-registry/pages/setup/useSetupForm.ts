import { Keyboard } from 'react-native';
import { type AppThunk, useAppDispatch, useAppSelector } from '#app/store.ts';
import { watchAccount } from '#app/watchAccount.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { getBrUuid } from '#baby-registry/data/brSelectors.ts';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { GENERAL_ERROR } from '#utils/errorText.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useClosePage } from '#utils/hooks/useClosePage.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

interface Saving {
  /** The `type` of the button event. */
  type: string;
  /** The steps run in order until one fails. A step that is `false` is skipped. */
  steps: (AppThunk<Promise<unknown>> | false)[];
  /** Shows the page's own toast. */
  onSaved?: () => void;
}

const toastSaved = () => NivoToast.success('Saved!', { duration: 3000 });

/**
 * Logs a setup page's impression and returns its save action, which closes the page once every step has succeeded.
 * `onClosed` runs after that.
 */
export function useSetupForm(
  impressionEvent: string,
  buttonEvent: string,
  onClosed?: () => void,
): (saving: Saving) => Promise<void> {
  const dispatch = useAppDispatch();
  const brUuid = useAppSelector(getBrUuid);
  const closePage = useClosePage(() => {
    NativeNavigator.popOrDismiss();
    onClosed?.();
  });
  useOnMount(() => BrAppInfo.log(impressionEvent));

  const [save] = useAction(async ({ type, steps, onSaved = toastSaved }: Saving) => {
    Keyboard.dismiss();
    BrAppInfo.log(buttonEvent, { type });
    // Without a registry the steps would resolve without sending anything.
    if (!brUuid) return NivoToast.error(GENERAL_ERROR);
    const isSameAccount = watchAccount();
    try {
      for (const step of steps) {
        if (step) await dispatch(step);
        if (!isSameAccount()) return;
      }
    } catch (error) {
      return toastFailure(error);
    }
    onSaved();
    return closePage();
  });
  return save;
}
