/*
 * Checks that the error classes keep their names and their `instanceof` relations, both as Vitest
 * loads them and after the React Native Babel preset has rewritten them. Each table row supplies a
 * loader, and the same assertions run on whatever module it returns.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { expect, test } from 'vitest';
import * as ApiErrors from './ApiErrors.ts';

/** The module compiled for an older engine without native classes. */
function compiledForPhones(): typeof ApiErrors {
  // Without the Babel runtime the helpers are written into the output, which therefore needs no
  // `require` for them.
  const options = {
    filename: 'ApiErrors.ts',
    configFile: false,
    presets: [['@react-native/babel-preset', { enableBabelRuntime: false }]],
  };
  const { code } = createRequire(import.meta.url)('@babel/core').transformSync(
    readFileSync('src/utils/ApiErrors.ts', 'utf8'),
    options,
  );
  const exports = {};
  // The compiled code is in CommonJS form and fills the `exports` object that it receives as its
  // parameter.
  new Function('exports', code)(exports);
  return exports as typeof ApiErrors;
}

test.each([
  ['in TypeScript', () => ApiErrors],
  ['compiled for phones', compiledForPhones],
])('tells the errors of the service clients apart, %s', (_, load) => {
  const { FetchError, HttpError, ServerError } = load();
  const error = new HttpError('URL: /a, STATUS: 500');
  expect(error).toBeInstanceOf(HttpError);
  expect(error).toBeInstanceOf(Error);
  expect(error).not.toBeInstanceOf(ServerError);
  expect([error, new ServerError(), new FetchError()].map(({ name }) => name)).toEqual([
    'HttpError',
    'ServerError',
    'FetchError',
  ]);
  expect(error.message).toBe('URL: /a, STATUS: 500');
});
