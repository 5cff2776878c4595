import { Appearance, StyleSheet } from 'react-native';
import { mapValues } from '#utils/collections.ts';

/** The palette's keys, as styles name them. */
export const Colorz = {
  white: 'white',
  darkText: 'darkText',
  lightText: 'lightText',
  grey: 'grey',
  border: 'border',
  purpleLight: 'purpleLight',
} as const;

type Scheme = 'light' | 'dark';
type Palette = Readonly<Record<keyof typeof Colorz, string>>;

const PALETTES: Record<Scheme, Palette> = {
  light: {
    white: '#ffffff',
    darkText: '#333333',
    lightText: '#666666',
    grey: '#999999',
    border: '#eeeeee',
    purpleLight: '#EFEFFB',
  },
  dark: {
    white: '#000000',
    darkText: '#ffffff',
    lightText: '#FFFFFF',
    grey: '#999999',
    border: '#3A3A3D',
    purpleLight: '#1C1C1E',
  },
};

const currentScheme = (): Scheme => (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light');

/** The palette of the current appearance. Read it while rendering. */
export const Colors = new Proxy(PALETTES.light, { get: (_, key: keyof Palette) => PALETTES[currentScheme()][key] });

/** Style sheets for both appearances. "white" is a palette key, so a colour that must stay white is "#ffffff". */
export const ThemeStyleSheet = {
  create<Styles extends StyleSheet.NamedStyles<Styles>>(styles: Styles): Record<Scheme, Styles> {
    const sheet = (scheme: Scheme) => StyleSheet.create(ThemeStyleSheet.fillColorValue(styles, scheme));
    return { light: sheet('light'), dark: sheet('dark') };
  },
  fillColorValue<Styles extends object>(styles: Styles, scheme: Scheme): Styles {
    const resolve = (value: keyof Palette, property: string) =>
      /color/i.test(property) && value in Colorz ? PALETTES[scheme][value] : value;
    const sheet = styles as Record<string, Record<string, keyof Palette>>;
    return mapValues(sheet, (style) => mapValues(style, resolve)) as Styles;
  },
  selectStyle: <Styles>(sheets: Record<Scheme, Styles>): Styles => sheets[currentScheme()],
};
