import type { RouteRecord } from '../app/routes';
import { ModalDemo } from './ModalDemo';
import { NavigationBarDemo } from './NavigationBarDemo';
import { ProfileImageDemo } from './ProfileImageDemo';
import { TooltipDemo } from './TooltipDemo';
import { TopNavDemo } from './TopNavDemo';

/** Pages for developers, reachable in every build. */
export const debugRoutes: RouteRecord[] = [
  { path: '/debug/tooltip-demo', render: () => <TooltipDemo /> },
  { path: '/debug/modal-demo', render: () => <ModalDemo /> },
  { path: '/debug/top-nav-v2', render: () => <TopNavDemo /> },
  { path: '/debug/profile-image', render: () => <ProfileImageDemo /> },
  { path: '/debug/navigation-bar', render: () => <NavigationBarDemo /> },
];
