/*
 * Opens the quiz twice at one URL, where the account decides between the start and a result.
 */
import type { Sample } from './Sample.ts';

const url = '/baby-registry/car-seat-quize';

export const carSeatQuizSamples: Sample[] = [
  { name: 'Car-seat quiz', url, shows: 'Start Selecting' },
  { name: 'Car-seat result', url, settings: { account: 'other' }, shows: 'Haven convertible car seat' },
];
