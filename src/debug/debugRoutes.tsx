import type { RouteRecord } from '../app/routes';
import { ModalDemo } from './ModalDemo';

/** Pages for developers, reachable in every build. */
export const debugRoutes: RouteRecord[] = [{ path: '/debug/modal-demo', render: () => <ModalDemo /> }];
