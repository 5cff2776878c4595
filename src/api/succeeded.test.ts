import { expect, test } from 'vitest';
import { signUpError } from '#utils/ApiErrors.ts';
import { runOnPhone } from '../../host/testing.tsx';
import type { Outcome } from './records.ts';
import { succeeded } from './succeeded.ts';

const refusal = { rc: 3, msg: 'You can’t vote here.' };

test.each<[what: string, Outcome | Error, failure: Parameters<typeof succeeded>[1], said: string[]]>([
  ['a refusal, in the service’s words', refusal, 'Failed to vote.', ['You can’t vote here.']],
  ['a refusal that has a text of its own', refusal, { always: 'Failed to vote.' }, ['Failed to vote.']],
  ['a refusal without words', { rc: 3 }, 'Failed to vote.', ['Failed to vote.']],
  ['a failure', new Error('offline'), 'Failed to vote.', ['Failed to vote.']],
  ['a failure of which nobody need hear', new Error('offline'), undefined, []],
  ['a guest, who sees the sign-up', signUpError('No guests'), { always: 'Failed to vote.' }, []],
])('%s', async (_what, answer, failure, said) => {
  const host = runOnPhone();
  const request = answer instanceof Error ? Promise.reject(answer) : Promise.resolve(answer);
  expect([await succeeded(request, failure), host.messages]).toEqual([false, said]);
});
