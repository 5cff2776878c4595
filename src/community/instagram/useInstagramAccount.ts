import { useState } from 'react';
import { Alert } from 'react-native';
import {
  bindInstagramUsername,
  fetchInstagramBindging,
  fetchInstagramInfo,
  unbindInstagramUsername,
} from '#api/people.ts';
import { succeeded } from '#api/succeeded.ts';
import { fetchedIgInfoSuccess } from '#app/slices/igInfo.ts';
import { useAppDispatch } from '#app/store.ts';
import { Toast } from '#native-modules/Toast.ts';
import { captureException } from '#utils/captureException.ts';
import { useAction } from '#utils/hooks/useAction.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

const NO_INFO = 'Failed to load info, please check the instagram handle and try again.';

/** The state of an Instagram handle: typed, looked up, and bound to the user's account. */
export function useInstagramAccount() {
  const dispatch = useAppDispatch();
  const isMounted = useIsMounted();
  const [igUsername, setIgUsername] = useState('');
  const [boundUsername, setBoundUsername] = useState<string>();
  const [loaded, setLoaded] = useState(false);
  const [isOpening, setOpening] = useState(true);
  const [load, isBusy] = useAction((request: () => Promise<void>) => request());

  const alert = (title: string, message = '') =>
    isMounted() && Alert.alert(title, message, [{ text: 'OK' }], { cancelable: false });

  async function fetchInfo(handle: string) {
    try {
      const info = await fetchInstagramInfo(handle);
      if (!isMounted()) return;
      if (info && Object.keys(info).length > 0) {
        dispatch(fetchedIgInfoSuccess(info));
        setLoaded(true);
      } else alert(NO_INFO);
    } catch (error) {
      captureException(error);
      if (isMounted()) Toast.showErrorMessage(NO_INFO);
    }
  }

  async function fetchBinding() {
    const name = (await fetchInstagramBindging())?.data?.name;
    if (!name) return;
    setIgUsername(name);
    setBoundUsername(name);
    await fetchInfo(name);
  }

  async function unbind() {
    if (!(await succeeded(unbindInstagramUsername()))) return;
    setIgUsername('');
    setBoundUsername(undefined);
    setLoaded(false);
  }

  /** Resolves with whether the back end has accepted the handle. */
  async function bind(): Promise<boolean> {
    try {
      const accepted = Boolean((await bindInstagramUsername(igUsername))?.data?.success);
      if (accepted) setBoundUsername(igUsername);
      else alert('Your social media ID does not match your account.', 'Please try again.');
      return accepted;
    } catch (error) {
      captureException(error);
      if (isMounted()) Toast.showWarningMessage('Something went wrong, please try again later.');
      return false;
    }
  }

  useOnMount(() => {
    fetchBinding()
      .catch(captureException)
      .then(() => setOpening(false));
  });

  return {
    igUsername,
    setIgUsername,
    loading: isOpening || isBusy,
    /** Whether the store holds the information of this handle. */
    loaded,
    connected: igUsername === boundUsername,
    lookUp: () => load(() => fetchInfo(igUsername)),
    unbind: () => load(unbind),
    bind,
  };
}
