/*
 * Starts the app when the bundle loads, through the shell's `start`.
 */
import { start } from './src/app/shell/start.ts';

start();
