/*
 * Runs the shared page-opening suite with iOS as the system.
 */
import { openEveryPage } from './openEveryPage.ts';

openEveryPage('ios');
