import { pageRoute } from '#app/pageRoute.ts';
import type { RouteRecord } from '#app/routes.ts';
import { ModalDemo } from './demos/ModalDemo.tsx';
import { NavigationBarDemo } from './demos/NavigationBarDemo.tsx';
import { ProductBrowserDemo } from './demos/ProductBrowserDemo.tsx';
import { ProfileImageDemo } from './demos/ProfileImageDemo.tsx';
import { TooltipDemo } from './demos/TooltipDemo.tsx';
import { TopNavDemo } from './demos/TopNavDemo.tsx';

/** Pages for developers, reachable in every build. */
export const debugRoutes: RouteRecord[] = [
  pageRoute({ path: '/debug/product-accessary-browser', page: () => ProductBrowserDemo }),
  pageRoute({ path: '/debug/tooltip-demo', page: () => TooltipDemo }),
  pageRoute({ path: '/debug/modal-demo', page: () => ModalDemo }),
  pageRoute({ path: '/debug/top-nav-v2', page: () => TopNavDemo }),
  pageRoute({ path: '/debug/profile-image', page: () => ProfileImageDemo }),
  pageRoute({ path: '/debug/navigation-bar', page: () => NavigationBarDemo }),
];
