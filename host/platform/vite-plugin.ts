import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';

const file = (name: string) => fileURLToPath(new URL(name, import.meta.url));

/** Packages with native code that have no browser version of their own. */
const editions: Record<string, string> = {
  '@react-native-clipboard/clipboard': file('./clipboard.ts'),
  '@react-native-community/datetimepicker': file('./datetimepicker.tsx'),
  'react-native-video': file('./video.tsx'),
  'react-native-webview': file('./webview/WebView.tsx'),
};
export const replacedPackages = Object.keys(editions);

const reactNative = file('./react-native.ts');
const forPackages = file('./packages.ts');
const internals = '\0react-native-internals';

/**
 * Resolves `react-native`: our own files get the stand-in's, packages get little more than react-native-web, and
 * deep imports into React Native are empty modules.
 */
export function reactNativePlatform(): Plugin {
  return {
    name: 'stand-in-platform',
    enforce: 'pre',
    resolveId(source, importer) {
      if (source === 'react-native') return importer?.includes('/node_modules/') ? forPackages : reactNative;
      if (source === 'styleq' && importer?.includes('/react-native-web/')) return file('./styleq.ts');
      if (source in editions) return editions[source];
      return source.startsWith('react-native/') ? internals : null;
    },
    load(id) {
      return id === internals ? 'export default {}' : null;
    },
  };
}
