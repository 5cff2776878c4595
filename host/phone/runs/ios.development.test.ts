/*
 * Registers the sample tests for the iOS development bundle, in fair weather.
 */
import { openEverySample } from '../openEverySample.ts';

openEverySample('ios', 'development');
