/**
 * Types react-native-web as `react-native`, and `styleq` by `factory` alone.
 */
declare module 'react-native-web' {
  export * from 'react-native';
}

declare module 'styleq' {
  export const styleq: { factory(options: object): (styles: unknown) => unknown };
}
