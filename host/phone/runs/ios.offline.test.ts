/*
 * Registers the sample tests for the iOS release bundle in `offline` weather.
 */
import { openEverySample } from '../openEverySample.ts';

openEverySample('ios', 'release', 'offline');
