import type { StandInHost } from '../modules/StandInHost.ts';

/** The host that this script context runs in. */
export let host: StandInHost;

export function runIn(standIn: StandInHost): void {
  host = standIn;
}
