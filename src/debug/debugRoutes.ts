import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { BetaBundlesPage } from './bundles/BetaBundlesPage.tsx';
import { DevServerPage } from './bundles/DevServerPage.tsx';
import { ChatV2Demo } from './demos/ChatV2Demo.tsx';
import { DarkModeDemo } from './demos/DarkModeDemo.tsx';
import { DragAndDropDemo } from './demos/DragAndDropDemo.tsx';
import { ModalDemo } from './demos/ModalDemo.tsx';
import { NavigationBarDemo } from './demos/NavigationBarDemo.tsx';
import { ProductBrowserDemo } from './demos/ProductBrowserDemo.tsx';
import { ProfileImageDemo } from './demos/ProfileImageDemo.tsx';
import { RadarChartDemo } from './demos/RadarChartDemo.tsx';
import { SwiperDemo } from './demos/SwiperDemo.tsx';
import { TabsDemo } from './demos/TabsDemo.tsx';
import { TooltipDemo } from './demos/TooltipDemo.tsx';
import { TopNavDemo } from './demos/TopNavDemo.tsx';
import { BrTutorialDebugPage } from './menu/BrTutorialDebugPage.tsx';
import { DebugMenuPage } from './menu/DebugMenuPage.tsx';
import { DebugMethodsPage } from './menu/DebugMethodsPage.tsx';
import { ShareBrPromoDebugPage } from './menu/ShareBrPromoDebugPage.tsx';

/** Pages for developers, reachable in every build. */
export const debugRoutes: RouteRecord[] = [
  pageRoute({ path: '/debug/product-accessary-browser', page: () => ProductBrowserDemo }),
  pageRoute({ path: '/debug/debug-swiperv2', page: () => SwiperDemo }),
  pageRoute({ path: '/debug/debug-drag-and-drop', page: () => DragAndDropDemo }),
  pageRoute({ path: '/debug/tooltip-demo', page: () => TooltipDemo }),
  pageRoute({ path: '/debug/modal-demo', page: () => ModalDemo }),
  pageRoute({ path: '/debug/dark-mode', page: () => DarkModeDemo }),
  pageRoute({ path: '/debug/br-tutorial', page: () => BrTutorialDebugPage }),
  pageRoute({ path: '/debug/beta-bundles', page: () => BetaBundlesPage }),
  pageRoute({ path: '/debug/rn-dev-server', page: () => DevServerPage }),
  pageRoute({ path: '/debug/debug-art', page: () => RadarChartDemo }),
  pageRoute({ path: '/debug/chat-v2', page: () => ChatV2Demo }),
  pageRoute({ path: '/debug/top-nav-v2', page: () => TopNavDemo }),
  pageRoute({ path: '/debug/qxtabs', page: () => TabsDemo }),
  pageRoute({ path: '/debug/chat-v2', page: () => ChatV2Demo }),
  pageRoute({ path: '/debug/profile-image', page: () => ProfileImageDemo }),
  pageRoute({ path: '/debug/navigation-bar', page: () => NavigationBarDemo }),
];

/** These routes are appended to the community's table, except in a production build. */
export const communityDebugRoutes: RouteRecord[] = [
  pageRoute({ path: '/community/debug', page: () => DebugMenuPage }),
  pageRoute({ path: '/community/__debug__', page: () => DebugMethodsPage }),
  pageRoute({ path: '/community/share_br_promo', page: () => ShareBrPromoDebugPage }),
];
