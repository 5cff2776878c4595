import type { registrySwitches } from '../../backend/registry.ts';
import { defaultSettings, type HostSettings } from '../modules/StandInHost.ts';

/** The choices are kept in the browser's URL, so that a reload or a link restores the page. */
export interface Choices extends HostSettings {
  url: string;
  registry: 'inUse' | keyof typeof registrySwitches;
}

export const defaults: Choices = { ...defaultSettings, url: '/community/topic/5003', registry: 'inUse' };

/** The labels of the choices. */
export const PHONES: Record<HostSettings['phone'], string> = { ios: 'iOS', android: 'Android' };
export const APPS: Record<HostSettings['app'], string> = {
  osma: 'nivo',
  tarvo: 'ilo',
  brinet: 'cavelin',
  pelk: 'tollan',
};

export function readChoices(search: string): Choices {
  const given = new URLSearchParams(search);
  const entries = Object.entries(defaults).map(([name, value]) => [name, given.get(name) ?? value]);
  return Object.fromEntries(entries) as Choices;
}

export function writeChoices(choices: Choices): string {
  return `?${new URLSearchParams({ ...choices })}`;
}
