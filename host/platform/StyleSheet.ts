import { StyleSheet as WebStyleSheet } from 'react-native-web';

type Style = Record<string, unknown>;

const HIGHEST_ELEVATION = 12;

/** Android gives an elevated view a shadow if the view has a background. The browser ignores the elevation. */
function withElevationShadow(style: Style): Style {
  const { elevation, backgroundColor, boxShadow } = style;
  if (typeof elevation !== 'number' || !backgroundColor || boxShadow) return style;
  const height = Math.min(elevation, HIGHEST_ELEVATION);
  return { ...style, boxShadow: `0 ${height / 4}px ${height}px rgba(0, 0, 0, 0.18)` };
}

export const StyleSheet = {
  ...WebStyleSheet,
  create: (styles: Record<string, Style>) =>
    WebStyleSheet.create(
      Object.fromEntries(Object.entries(styles).map(([name, style]) => [name, withElevationShadow(style)])),
    ),
};
