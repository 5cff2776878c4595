export { NavBackBtn } from './NavBackBtn';
export { NavigationBarContainer } from './NavigationBarContainer';
export { NavigationBarVSimple } from './NavigationBarVSimple';
export { NAV_THEME, navStyles, ROOT_NAV_THEME } from './theme';
