import { Platform, StyleSheet } from 'react-native';
import { AppInfo } from '#native-modules/AppInfo.ts';

/**
 * Styles that depend on the phone or on the app, which the host tells only at run time: built at the first draw, and
 * kept for each phone and app.
 */
export function appStyles<Styles extends StyleSheet.NamedStyles<Styles>>(build: () => Styles): () => Styles {
  const built = new Map<string, Styles>();
  return () => {
    const key = `${Platform.OS} ${AppInfo.getCodeName()}`;
    const styles = built.get(key) ?? StyleSheet.create(build());
    built.set(key, styles);
    return styles;
  };
}
