import { waitXSecond } from '#utils/promises.ts';
import { sendCrashReport } from './sendCrashReport.ts';

/** The public key of the crash-report server, from the environment of the build. */
declare const __CRASH_REPORT_KEY__: string | undefined;

interface Breadcrumb {
  category: string;
  message: string;
  level: 'log';
  /** Seconds since 1970. */
  timestamp: number;
}

/**
 * The part of `AppInfo` that the reporter reads. It is passed in, because `AppInfo` imports the reporter for
 * breadcrumbs.
 */
interface AppFacts {
  isProduction(): boolean;
  getDeviceModel(): string;
  getAppVersion(): string;
  getBundleId(): string;
}

export interface CrashScope {
  environment: 'production' | 'sandbox';
  breadcrumbs: Breadcrumb[];
  tags: Record<string, string>;
  user: { id: unknown } | null;
}

export interface ReportContext {
  extra?: Record<string, unknown>;
  /** Whether the error ends the app. */
  fatal?: boolean;
  /** Whether our own code caught the error. */
  handled?: boolean;
}

const MAX_BREADCRUMBS = 100;
/** How long a crashing app waits for its last report. */
const LAST_REPORT_SECONDS = 2;

const scope: CrashScope = { environment: 'production', breadcrumbs: [], tags: {}, user: null };

const key = () => (typeof __CRASH_REPORT_KEY__ === 'string' ? __CRASH_REPORT_KEY__ : '');

/** Resolves when the report is sent or has failed. Without a key nothing is sent. */
async function report(error: unknown, context?: ReportContext): Promise<void> {
  // A failure to send the report is ignored.
  if (key()) await sendCrashReport(key(), error, scope, context).catch(() => {});
}

/** Collects breadcrumbs from start-up on. The sending code loads only when there is a report. */
export const crashReporter = {
  scope: scope as Readonly<CrashScope>,

  /** Reports uncaught errors before the platform handles them. */
  install(app: AppFacts): void {
    scope.environment = app.isProduction() ? 'production' : 'sandbox';
    crashReporter.setTags({
      device_model: app.getDeviceModel(),
      app_version: app.getAppVersion(),
      bundle_id: app.getBundleId(),
    });
    if (!key()) return;
    const handle = ErrorUtils.getGlobalHandler();
    ErrorUtils.setGlobalHandler(async (error, fatal) => {
      const reported = report(error, { fatal, handled: false });
      if (fatal) await Promise.race([reported, waitXSecond(LAST_REPORT_SECONDS)]);
      handle(error, fatal);
    });
  },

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

  captureException(error: unknown, context?: ReportContext): void {
    report(error, context);
  },
};
