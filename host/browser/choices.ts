import type { registrySwitches } from '../../backend/registry.ts';
import { defaultSettings, type HostSettings } from '../modules/StandInHost.ts';

/** What the browser's address remembers, so that a reload or a link brings the same page back. */
export interface Choices extends HostSettings {
  url: string;
  registry: 'inUse' | keyof typeof registrySwitches;
}

export const defaults: Choices = { ...defaultSettings, url: '/community', registry: 'inUse' };

export function readChoices(search: string): Choices {
  const given = new URLSearchParams(search);
  const entries = Object.entries(defaults).map(([name, value]) => [name, given.get(name) ?? value]);
  return Object.fromEntries(entries) as Choices;
}

export function writeChoices(choices: Choices): string {
  return `?${new URLSearchParams({ ...choices })}`;
}
