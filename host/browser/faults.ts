/*
 * Turns the desk's fault choices into faults of a backend, and back into short names that fit in a
 * URL. Setting looks a name up in the table, and reading finds the name again from the fault that
 * the backend holds. Writing and restoring build on these two, with one entry for each endpoint.
 */
import type { Backend, Fault } from '../../backend/index.ts';

/** The faults that the desk offers, by their name in the browser's URL. */
const FAULTS: Record<string, { label: string; fault: Fault | null }> = {
  none: { label: 'responds normally', fault: null },
  empty: { label: 'has no data', fault: 'empty' },
  offline: { label: 'is offline', fault: 'offline' },
  failed: { label: 'fails (status 500)', fault: { status: 500 } },
  refused: { label: 'refuses (outer rc)', fault: { rc: 1, message: 'The service says no' } },
  refusedInside: { label: 'refuses (inner rc)', fault: { innerRc: 1, message: 'Not today' } },
  late: { label: 'responds 5 s late', fault: { delay: 5000 } },
  onceLate: { label: 'responds the next time 5 s late', fault: { delay: 5000, once: true } },
};

export const FAULT_LABELS = Object.entries(FAULTS).map(([name, { label }]) => ({ name, label }));

/**
 * An endpoint without a fault counts as null and so gives `none`. An object matches by identity,
 * so an equal one built elsewhere gives an empty name.
 */
export function faultOf(backend: Backend, endpoint: string): string {
  const given = backend.faults.get(endpoint) ?? null;
  return Object.keys(FAULTS).find((name) => FAULTS[name]?.fault === given) ?? '';
}

/**
 * An unknown name passes null, as `none` does.
 */
export function setFault(backend: Backend, endpoint: string, name: string): void {
  backend.fault(endpoint, FAULTS[name]?.fault ?? null);
}

/** All faults as one choice: "GET /forum/topic/hot offline,POST /forum/topic/:id/like late". */
export function writeFaults(backend: Backend): string {
  return [...backend.faults.keys()].map((endpoint) => `${endpoint} ${faultOf(backend, endpoint)}`).join();
}

/**
 * The endpoint holds a space itself, so the last space splits: "GET /forum/topic/hot offline" is
 * cut at index 20. An empty string has no space and sets nothing. Endpoints that are not named
 * keep their fault.
 */
export function restoreFaults(backend: Backend, faults: string): void {
  for (const each of faults.split(',')) {
    const nameAt = each.lastIndexOf(' ');
    if (nameAt > 0) setFault(backend, each.slice(0, nameAt), each.slice(nameAt + 1));
  }
}
