import type { RouteRecord } from '#app/routes.ts';
import { ModalDemo } from './demos/ModalDemo.tsx';
import { NavigationBarDemo } from './demos/NavigationBarDemo.tsx';
import { ProfileImageDemo } from './demos/ProfileImageDemo.tsx';
import { TooltipDemo } from './demos/TooltipDemo.tsx';
import { TopNavDemo } from './demos/TopNavDemo.tsx';

/** Pages for developers, reachable in every build. */
export const debugRoutes: RouteRecord[] = [
  { path: '/debug/tooltip-demo', render: () => <TooltipDemo /> },
  { path: '/debug/modal-demo', render: () => <ModalDemo /> },
  { path: '/debug/top-nav-v2', render: () => <TopNavDemo /> },
  { path: '/debug/profile-image', render: () => <ProfileImageDemo /> },
  { path: '/debug/navigation-bar', render: () => <NavigationBarDemo /> },
];
