interface ToastOptions {
  /** In milliseconds. */
  duration?: number;
  actionText?: string;
  action?: () => void;
}

export interface ToastMessage extends ToastOptions {
  kind: 'normal' | 'success' | 'error';
  text: string;
  /** Whether the closing animation is playing. */
  leaving?: boolean;
}

const DEFAULT_DURATION = 3000;
export const MOTION_DURATION = 220;

let message: ToastMessage | null = null;
let nextStep: ReturnType<typeof setTimeout> | undefined;
const watchers = new Set<() => void>();

/** The mounted containers; the last is the one that the user sees. */
const containers: object[] = [];

function changed(): void {
  for (const watcher of watchers) watcher();
}

function show(next: ToastMessage | null): void {
  clearTimeout(nextStep);
  message = next;
  if (next?.leaving) nextStep = setTimeout(() => show(null), MOTION_DURATION);
  else if (next) nextStep = setTimeout(toastStore.hide, next.duration ?? DEFAULT_DURATION);
  changed();
}

/** The toast belongs to no container: when a page shows "Saved" and closes, the page below keeps showing it. */
export const toastStore = {
  /** Registers a container, in front when it is the active one. Returns a function that unregisters it. */
  enter(container: object, active: boolean): () => void {
    if (active) containers.push(container);
    else containers.unshift(container);
    changed();
    return () => {
      containers.splice(containers.indexOf(container), 1);
      changed();
    };
  },
  messageFor: (container: object): ToastMessage | null => (containers.at(-1) === container ? message : null),
  hide(): void {
    if (message) show({ ...message, leaving: true });
  },
  watch(watcher: () => void): () => void {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  },
};

/** Short messages rendered over the page. Each replaces the one before. */
export const NivoToast = {
  normal: (text: string, options?: ToastOptions): void => show({ ...options, kind: 'normal', text }),
  success: (text: string, options?: ToastOptions): void => show({ ...options, kind: 'success', text }),
  error: (text: string, options?: ToastOptions): void => show({ ...options, kind: 'error', text }),
};
