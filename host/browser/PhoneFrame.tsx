import { type ReactNode, useSyncExternalStore } from 'react';
import type { PhoneSystem } from '../modules/StandInHost.ts';

/** The screen of 414 x 896 with its bezel. */
const FRAME = { width: 438, height: 920 };
const MARGIN = 16;

function watchWindow(changed: () => void): () => void {
  window.addEventListener('resize', changed);
  return () => window.removeEventListener('resize', changed);
}

/** The phone's body, scaled down to fit the window's height. */
export function PhoneFrame({ phone, children }: { phone: PhoneSystem; children: ReactNode }) {
  const scale = useSyncExternalStore(watchWindow, () => Math.min(1, (window.innerHeight - 2 * MARGIN) / FRAME.height));
  return (
    <div style={{ flex: 'none', width: FRAME.width * scale, height: FRAME.height * scale }}>
      <div className={`frame ${phone}`} style={{ ...FRAME, scale: String(scale) }}>
        {children}
      </div>
    </div>
  );
}
