import { createElement, Fragment, type ReactNode } from 'react';

/** Renders parts whose order never changes, and which therefore need no keys. */
export const inOrder = <Part>(parts: readonly Part[], render: (part: Part, index: number) => ReactNode): ReactNode =>
  createElement(Fragment, null, ...parts.map(render));
