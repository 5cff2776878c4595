/*
 * Registers the sample tests for Android's release bundle in `refused` weather.
 */
import { openEverySample } from '../openEverySample.ts';

openEverySample('android', 'release', 'refused');
