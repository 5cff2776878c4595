import { createContext } from 'react';
import type { J6PopupData } from '#common/J6Popup.tsx';

export interface PageContextValue {
  pageName: string;
  pageId: number;
}

/** The routed page that a component belongs to; page id -1 outside every page. */
export const PageContext = createContext<PageContextValue>({ pageName: '', pageId: -1 });

/** How the host opened the container. */
export const PageRouteContext = createContext({ isRootViewController: false, isPresented: false });

/**
 * How far below the top of the window the page's container begins. An iPhone's sheets do, and a `KeyboardAvoidingView`
 * needs it as its offset.
 */
export const ContainerTopContext = createContext(0);

export interface GlobalPopup {
  show(data: J6PopupData): Promise<void>;
  hide(): void;
}

export interface GlobalVars {
  popup?: GlobalPopup | null;
}

export const GlobalContext = createContext<{ globalVars: GlobalVars }>({ globalVars: {} });

/** Whether the container is the one that the user sees. */
export const LifecycleContext = createContext<{ active: boolean; rootTag?: number } | undefined>(undefined);

export interface AccountSwitches {
  count: number;
  /** Those from a member to another user. */
  overMember: number;
}

/**
 * How often another user has signed in since the page opened. If there is a switch when a component mounts, the user
 * did not open the page herself.
 */
export const AccountSwitchesContext = createContext<AccountSwitches>({ count: 0, overMember: 0 });
