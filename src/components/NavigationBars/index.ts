export { NavBackBtn } from './NavBackBtn';
export { NavigationBarContainer } from './NavigationBarContainer';
export { NavigationBarVSimple } from './NavigationBarVSimple';
export { NAV_THEME, navStyles } from './theme';
