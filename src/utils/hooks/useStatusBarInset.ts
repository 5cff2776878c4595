import { useContext } from 'react';
import { ContainerTopContext } from '#app/contexts.ts';
import { iosStatusBarHeight } from '../screen.ts';

/** How far an iPhone's status bar covers the page. A sheet begins below it. */
export const useStatusBarInset = (): number => Math.max(iosStatusBarHeight() - useContext(ContainerTopContext), 0);
