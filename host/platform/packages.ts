/** The `react-native` of packages: react-native-web, plus what it lacks. */
export * from 'react-native-web';

/** There are no native modules, so that packages fall back to the browser's means. */
export const TurboModuleRegistry = { get: () => null };
