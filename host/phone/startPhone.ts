import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { inject, onTestFinished } from 'vitest';
import { defaultSettings, type HostSettings } from '../modules/StandInHost.ts';
import type { Build } from './bundle.ts';
import { SCREEN, SMALL_SCREENS } from './Layout.ts';
import { Phone } from './Phone.ts';

/** The compiled bundles by path. A worker compiles each once; every phone runs it in a fresh context. */
const compiled = new Map<string, vm.Script>();

/**
 * Starts a phone for the running test, which fails if the phone has problems left at its end. Development bundles run
 * on a small screen.
 */
export function startPhone(settings: Partial<HostSettings> = {}, build: Build = 'release'): Phone {
  const all = { ...defaultSettings, ...settings };
  const filename = inject('scripts')[all.phone][build];
  const script = compiled.get(filename) ?? new vm.Script(readFileSync(filename, 'utf8'), { filename });
  compiled.set(filename, script);
  const phone = new Phone(script, all, build === 'development' ? SMALL_SCREENS[all.phone] : SCREEN);
  onTestFinished(() => {
    const problems = phone.takeProblems();
    phone.switchOff();
    if (problems.length) throw new Error(problems.join('\n'));
  });
  return phone;
}
