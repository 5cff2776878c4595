/**
 * Declares types for three packages that come without their own, limited to the members named
 * here.
 */
declare module 'react-native-web' {
  export * from 'react-native';
}

declare module 'styleq' {
  export const styleq: { factory(options: object): (styles: unknown) => unknown };
}

declare module 'scheduler' {
  export const unstable_IdlePriority: number;
  export function unstable_scheduleCallback(priority: number, callback: () => void): void;
}
