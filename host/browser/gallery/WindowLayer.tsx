import type { ReactNode } from 'react';
import { ModalContainer } from '#nivo-ui/modal/ModalContainer.tsx';

/** The kit's modal container over the whole window, as a screen mounts it. */
export function WindowLayer({ children }: { children?: ReactNode }) {
  return (
    <div className="window-layer">
      {children}
      <ModalContainer />
    </div>
  );
}
