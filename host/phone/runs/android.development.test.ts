/*
 * Registers the sample tests for Android's development bundle, in fair weather.
 */
import { openEverySample } from '../openEverySample.ts';

openEverySample('android', 'development');
