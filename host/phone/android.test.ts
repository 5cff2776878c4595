/*
 * Runs the shared page-opening suite with Android as the system.
 */
import { openEveryPage } from './openEveryPage.ts';

openEveryPage('android');
