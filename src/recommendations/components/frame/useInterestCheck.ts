import { getUserInterestProdRecommTags } from '#api/recommendations.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

/** Sends a user who has not chosen her interests to the onboarding. If the check is refused, she stays on the page. */
export function useInterestCheck() {
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  return useLoad(async () => {
    const { rc, result } = await getUserInterestProdRecommTags();
    const hasInterests = rc !== 0 || Boolean(result?.tag_uuids?.length);
    if (!hasInterests && isMounted()) PageNav.openOnboardingPage({ pageSource: AppInfo.currentPageName(component) });
    return { hasInterests };
  });
}
