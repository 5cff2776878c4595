import { genUUID } from '#utils/ids.ts';
import { redactUrls } from '#utils/url.ts';
import type { CrashScope, ReportContext } from './crashReporter.ts';
import { packageManifest } from './packageManifest.ts';
import { crashReportServer } from './settings.ts';

const PROJECT = 26;
const NATIVE = '[native code]';
/** Deeper values are cut off: a record may refer to its whole page, or to itself. */
const DEPTH = 4;

interface Frame {
  function?: string;
  filename?: string;
  lineno?: number;
  colno?: number;
}

/** Strips the directory from a frame's file name, since it differs from phone to phone. */
export function rewriteFrame(frame: Frame): Frame {
  const { filename } = frame;
  if (!filename || filename === NATIVE) return frame;
  return { ...frame, filename: `app:///${filename.replace(/\?.*/s, '').split('/').at(-1)}` };
}

/** Parses a Hermes stack into frames, the failing one last. */
function framesOf(stack = ''): Frame[] {
  const calls = stack.matchAll(/^ *at (?:(.*) \()?(?:address at )?(.*?)(?::(\d+):(\d+))?\)?$/gm);
  return Array.from(calls, ([, name, place, line, column]) =>
    rewriteFrame({
      function: name,
      filename: place === 'native' ? NATIVE : place,
      lineno: line ? Number(line) : undefined,
      colno: column ? Number(column) : undefined,
    }),
  ).reverse();
}

/** Converts a value to plain data, without the text that users typed into forms. */
function plain(value: unknown, depth = DEPTH): unknown {
  if (typeof value !== 'object' || value === null) return typeof value === 'bigint' ? String(value) : value;
  if (value instanceof Error) return String(value);
  if (depth === 0 || value instanceof FormData) return undefined;
  if (Array.isArray(value)) return value.map((item) => plain(item, depth - 1));
  return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, plain(item, depth - 1)]));
}

export async function sendCrashReport(
  key: string,
  thrown: unknown,
  { environment, breadcrumbs, tags, user }: CrashScope,
  { extra, fatal = false, handled = true }: ReportContext = {},
): Promise<void> {
  // Anything can be thrown. A value that is not an Error gets the stack of this call.
  const error: Error & { framesToPop?: number } = thrown instanceof Error ? thrown : new Error(String(thrown));
  const frames = framesOf(error.stack);
  const event = {
    event_id: genUUID() + genUUID(),
    timestamp: Date.now() / 1000,
    platform: 'javascript',
    level: fatal ? 'fatal' : 'error',
    release: packageManifest.release,
    environment,
    user,
    tags,
    breadcrumbs: { values: breadcrumbs },
    extra: plain(extra),
    exception: {
      values: [
        {
          type: error.name,
          value: error.message,
          mechanism: { type: 'generic', handled },
          stacktrace: { frames: frames.slice(0, frames.length - (error.framesToPop ?? 0)) },
        },
      ],
    },
  };
  const { event_id } = event;
  const dsn = crashReportServer.replace('://', `://${key}@`);
  const lines = [{ event_id, dsn: `${dsn}/${PROJECT}` }, { type: 'event' }, event];
  await fetch(`${crashReportServer}/api/${PROJECT}/envelope/`, {
    method: 'POST',
    body: redactUrls(lines.map((line) => JSON.stringify(line)).join('\n')),
  });
}
