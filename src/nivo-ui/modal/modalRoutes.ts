/*
 * Links code that opens modals to the container that shows them, so an opener needs no reference
 * to the container. Components are kept by type name and one listener receives the routes, both
 * stored on `globalThis` under symbol keys.
 */
import { type ComponentType, createContext } from 'react';
import { uniqueId } from '#utils/uniqueId.ts';

export interface ModalRoute {
  modalType: string;
  props: object;
  /**
   * Tells apart two open modals of the same type: removal compares it, and it serves as the React
   * key.
   */
  modalId: string;
}

export const ROUTES_ADDRESS = Symbol('nivo-morva-modal-routes');
export const LISTENER_ADDRESS = Symbol('nivo-morva-modal-nav-listener');

type Listener = (route: ModalRoute, show: boolean) => void;

const storage = globalThis as {
  [ROUTES_ADDRESS]?: Map<string, ComponentType<object>>;
  [LISTENER_ADDRESS]?: Listener;
};

function routes() {
  storage[ROUTES_ADDRESS] ??= new Map();
  return storage[ROUTES_ADDRESS];
}

export const BuiltInModal = {
  DatePicker: 'DatePicker',
  DropdownListMenu: 'DropdownListMenu',
  SelectModal: 'SelectModal',
} as const;

/** A routed modal calls `onClosed` to remove itself from its container. */
export const ModalRouteContext = createContext<{ onClosed(): void } | null>({ onClosed() {} });

/**
 * A second call for the same type replaces the first component.
 */
export function registerModal<Props>(type: string, component: ComponentType<Props>): void {
  routes().set(type, component as ComponentType<object>);
}

export const registeredModal = (type: string) => routes().get(type);

/**
 * There is one slot: a new listener replaces the last, and undefined empties it.
 */
export function setModalListener(listener: Listener | undefined): void {
  storage[LISTENER_ADDRESS] = listener;
}

/** Does nothing unless the kit's `ModalContainer` is mounted. */
export function openModal(type: string, props: object = {}): void {
  storage[LISTENER_ADDRESS]?.({ modalType: type, props, modalId: uniqueId() }, true);
}
