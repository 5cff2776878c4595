import { useAppDispatch } from '#app/store.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { fetchUserCreatedBabyRegistryStatusIfNeed } from './partnerStoreStatus.ts';

/** Loads, on mount, at which partner stores the user keeps a registry. After a failure she counts as having none. */
export function useFetchPartnerStoreStatus(): void {
  const dispatch = useAppDispatch();
  useOnMount(() => void dispatch(fetchUserCreatedBabyRegistryStatusIfNeed()).catch(() => {}));
}
