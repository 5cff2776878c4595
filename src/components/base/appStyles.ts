import { Platform, StyleSheet } from 'react-native';
import { AppInfo } from '#native-modules/AppInfo.ts';

/**
 * Styles that depend on the platform or the app, which are known only at run time. They are built at the first render
 * and cached.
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
