/*
 * Lists the registry setup checklist and its steps as samples, each pairing a URL with a text
 * under `shows`. Two steps share 'maya-101', so that text alone doesn't tell them apart.
 */
import type { Sample } from './Sample.ts';

const SETUP = '/baby-registry/setup';

export const registrySetupSamples: Sample[] = [
  { name: 'Setup checklist', url: SETUP, shows: "You've finished 0 of 6" },
  { name: 'Setup: e-mail', url: `${SETUP}/email`, shows: 'maya@mail.test' },
  { name: 'Setup: shipping', url: `${SETUP}/shipping`, shows: 'Where would you like your gifts sent?' },
  { name: 'Setup: details and privacy', url: `${SETUP}/appearance`, shows: 'maya-101' },
  { name: 'Setup: shower date', url: `${SETUP}/shower-date`, shows: 'Do you plan to have a baby shower?' },
  { name: 'Setup: passcode', url: `${SETUP}/passcode`, shows: 'maya-101' },
];
