import { createElement, Fragment, type ReactNode } from 'react';

/** Renders parts that never change places among themselves, and so need no keys. */
export const inOrder = <Part>(parts: readonly Part[], render: (part: Part, place: number) => ReactNode): ReactNode =>
  createElement(Fragment, null, ...parts.map(render));
