import { useAppDispatch } from '#app/store.ts';
import { useOnAccountSwitch } from '#utils/hooks/useOnAccountSwitch.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { fetchUserCreatedBabyRegistryStatusIfNeed } from './partnerStoreStatus.ts';

/** Loads which partner stores the user has a registry at. A failure is ignored. */
export function useFetchPartnerStoreStatus(): void {
  const dispatch = useAppDispatch();
  const load = () => void dispatch(fetchUserCreatedBabyRegistryStatusIfNeed()).catch(() => {});
  useOnMount(load);
  useOnAccountSwitch(load);
}
