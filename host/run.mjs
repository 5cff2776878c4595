// Runs a TypeScript file, which Node 20 can't do alone.
import { runnerImport } from 'vite';

await runnerImport(process.argv[2]);
