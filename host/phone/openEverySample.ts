import { describe, expect, test } from 'vitest';
import type { PhoneSystem } from '../modules/StandInHost.ts';
import { sampleRoutes } from '../sampleRoutes.ts';
import type { Build } from './bundle.ts';
import { startPhone } from './startPhone.ts';
import type { Weather } from './weather.ts';

/** Long enough for delayed prompts and for the client's back-off. */
const STAY_MS = 5000;

/** Each sample gets a fresh phone, so it cannot depend on a page that was opened before it. */
export function openEverySample(system: PhoneSystem, build: Build, weather: Weather = 'fair'): void {
  describe.each(Object.entries(sampleRoutes))('%s', (_feature, samples) => {
    for (const { name, url, props, shows, settings } of samples) {
      if ((settings?.phone ?? system) !== system) continue;
      test(name, async () => {
        const phone = startPhone({ ...settings, phone: system }, build);
        phone.setWeather(weather);
        await phone.open(url, props);
        if (weather === 'fair') await phone.waitFor(shows);
        await phone.wait(STAY_MS);

        expect(phone.texts()).not.toContain('Render this page failed.');
        expect(phone.texts()).not.toContain('Page not found');
        expect(phone.spinners(), 'the spinners that are left').toEqual([]);
      });
    }
  });
}
