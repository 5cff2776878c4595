export interface Breadcrumb {
  category: string;
  message: string;
  level: 'log';
  /** Seconds since 1970. */
  timestamp: number;
}

export interface CrashScope {
  breadcrumbs: Breadcrumb[];
  tags: Record<string, string>;
  user: { id: unknown } | null;
}

const MAX_BREADCRUMBS = 100;

const scope: CrashScope = { breadcrumbs: [], tags: {}, user: null };

/** Collects what a report needs from the first moment on; what sends a report loads when there is one to send. */
export const crashReporter = {
  scope: scope as Readonly<CrashScope>,

  addBreadcrumb(category: string, message: string): void {
    scope.breadcrumbs.push({ category, message, level: 'log', timestamp: Date.now() / 1000 });
    if (scope.breadcrumbs.length > MAX_BREADCRUMBS) scope.breadcrumbs.shift();
  },

  setTags(tags: Record<string, string>): void {
    Object.assign(scope.tags, tags);
  },

  setUser(user: { id: unknown } | null): void {
    scope.user = user;
  },

  captureException(_error: unknown, _context?: { extra?: Record<string, unknown> }): void {},
};
