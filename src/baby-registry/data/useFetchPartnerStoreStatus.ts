import { useAppDispatch } from '#app/store.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { fetchUserCreatedBabyRegistryStatusIfNeed } from './partnerStoreStatus.ts';

/** Loads on mount which partner stores the user has a registry at. A failure is ignored. */
export function useFetchPartnerStoreStatus(): void {
  const dispatch = useAppDispatch();
  useOnMount(() => void dispatch(fetchUserCreatedBabyRegistryStatusIfNeed()).catch(() => {}));
}
