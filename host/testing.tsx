export * from './testing/gestures.ts';
export * from './testing/phones.tsx';
export * from './testing/records.ts';
export * from './testing/waits.ts';
