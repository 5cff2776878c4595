import type { registrySwitches } from '../../backend/registry.ts';
import { defaultSettings, type HostSettings } from '../modules/StandInHost.ts';
import { allSamples } from '../sampleRoutes.ts';
import type { Sample } from '../samples/Sample.ts';

/** The choices are kept in the browser's URL, so that a reload or a link restores the page. */
export interface Choices extends HostSettings {
  url: string;
  /**
   * A sample's name, since several may share a URL. Its URL and settings apply unless the browser's URL overrides them.
   */
  sample: string;
  /** Whether a focused text field brings up a keyboard. */
  keyboard: 'on' | 'off';
  registry: 'inUse' | keyof typeof registrySwitches;
  /** The endpoints' faults, as `writeFaults` writes them. */
  faults: string;
}

export const defaults: Choices = {
  ...defaultSettings,
  url: '/community',
  sample: '',
  keyboard: 'off',
  registry: 'inUse',
  faults: '',
};

export const PHONES: Record<HostSettings['phone'], string> = { ios: 'iOS', android: 'Android' };
export const BUILDS: Record<HostSettings['build'], string> = { development: 'Development', production: 'Production' };
export const APPS: Record<HostSettings['app'], string> = {
  osma: 'nivo',
  tarvo: 'ilo',
  brinet: 'cavelin',
  pelk: 'tollan',
};

export function sampleOf({ sample, url }: { sample: string | null; url: string | null }): Sample | undefined {
  return allSamples.find((each) => each.name === sample && (!url || each.url === url));
}

export function readChoices(search: string): Choices {
  const given = new URLSearchParams(search);
  const sample = sampleOf({ sample: given.get('sample'), url: given.get('url') });
  const fallbacks = { ...defaults, ...(sample && { url: sample.url, ...sample.settings }) };
  const entries = Object.entries(fallbacks).map(([name, value]) => [name, given.get(name) ?? value]);
  return Object.fromEntries(entries) as Choices;
}

export function writeChoices(choices: Choices): string {
  return `?${new URLSearchParams(Object.entries(choices).filter(([, value]) => value))}`;
}
