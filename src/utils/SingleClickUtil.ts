const SAME_CLICK_MS = 500;

/** Drops a second tap that follows too soon on the same button. All buttons of one guard share its state. */
export function singleClickGuard() {
  const guard = {
    lastClickTime: 0,
    lastButton: undefined as unknown,
    /** A tap handler; any value that stays the same for one button is its key. */
    singleClick(buttonKey: unknown, action: () => void): () => void {
      return () => {
        const now = Date.now();
        const since = now - guard.lastClickTime;
        if (guard.lastButton === buttonKey && since >= 0 && since <= SAME_CLICK_MS) return;
        guard.lastClickTime = now;
        guard.lastButton = buttonKey;
        action();
      };
    },
  };
  return guard;
}

export const SingleClickUtil = singleClickGuard();
