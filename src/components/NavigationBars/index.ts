export { NavBackBtn } from './NavBackBtn.tsx';
export { NavigationBarContainer } from './NavigationBarContainer.tsx';
export { NavigationBarVSimple } from './NavigationBarVSimple.tsx';
export { NAV_THEME, navStyles, ROOT_NAV_THEME } from './theme.ts';
