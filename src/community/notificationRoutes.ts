import { NtfPageNames } from '#app/NtfPageNames.ts';
import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { NtfHomePage } from './inbox/NtfHomePage.tsx';
import { NtfSettingPage } from './inbox/NtfSettingPage.tsx';
import { NtfSubSettingPage } from './inbox/NtfSubSettingPage.tsx';

export const notificationRoutes: RouteRecord[] = [
  pageRoute({ path: '/notification', pageName: NtfPageNames.HomePage, page: () => NtfHomePage }),
  pageRoute({ path: '/notification/setting', pageName: NtfPageNames.NtfSettingPage, page: () => NtfSettingPage }),
  pageRoute({
    path: '/notification/setting/sub',
    pageName: NtfPageNames.NtfSubSettingPage,
    page: () => NtfSubSettingPage,
    launchOnly: ['settingItem', 'onItemChanged'],
    needs: ['settingItem'],
  }),
];
