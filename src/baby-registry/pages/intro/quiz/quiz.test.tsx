/*
 * Runs the quiz on a simulated phone and backend, and checks what the user sees, what is sent and
 * what is logged. `openQuiz` prepares stored answers and backend behaviour before the page opens.
 * The tests then press texts, move the fake timers over the congratulations and compare the
 * recorded requests, events and navigation calls. The last table checks the image size calculation
 * on its own.
 */
import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { setPref } from '../../../../../backend/data/registry.ts';
import { registrySwitches } from '../../../../../backend/registry.ts';
import type { HostSettings } from '../../../../../host/modules/StandInHost.ts';
import {
  advance,
  bodiesTo,
  eventsMatching,
  type Phone,
  recordNavigation,
  startPhone,
} from '../../../../../host/testing.tsx';
import { fittedSize } from './RImage.tsx';

const PREFS = 'PUT /baby_registry/prefs';
const QUESTIONS = 'GET /baby_registry/onboarding_question';
const LAST_QUESTION = 'How do you plan to feed?';
/**
 * The keys stand in the order in which the questions are asked; the first test derives the
 * expected event indexes from it.
 */
const ANSWERED = { first_child: 'yes', space: 'plenty', feeding: 'breast' };

async function openQuiz(
  query: string,
  answers: Record<string, string> = {},
  prepare?: (phone: Phone) => unknown,
  settings?: Partial<HostSettings>,
) {
  const phone = await startPhone(settings);
  // The answers go into the registries before the page opens, because the quiz picks its first
  // step from the loaded answers.
  for (const tables of phone.backend.community.registries.values()) {
    for (const [question_id, answer] of Object.entries(answers)) setPref(tables, { question_id, answer });
  }
  // Faults, holds and replaced functions must be in place before the page sends its first request.
  prepare?.(phone);
  // Just the timeouts are faked, and they also advance with real time, so waiting for a text still
  // works while `advance` can skip the three seconds.
  vi.useFakeTimers({ shouldAdvanceTime: true, toFake: ['setTimeout', 'clearTimeout'] });
  await phone.open(`/baby-registry/onboarding?${query}`);
  return phone;
}

const congratsPass = () => advance(3000);
/**
 * One list for each save request, with entries such as "space=plenty", so the outer length also
 * shows how often a save was sent.
 */
const saved = (phone: Phone) =>
  bodiesTo(phone, PREFS).map(({ br_prefs }) =>
    (br_prefs as Record<string, string>[]).map(({ question_id, answer }) => `${question_id}=${answer}`),
  );
/**
 * The presses run one after another, since each may bring up the text that the next one needs.
 */
const pressAll = async (phone: Phone, ...texts: string[]) => {
  for (const text of texts) await phone.press(text);
};

test('saves the answers with the onboarded mark, then leads through the landing stage to quick add', async () => {
  const phone = await openQuiz('page_source=home&show_landing_page=TRUE', {}, ({ backend }) =>
    registrySwitches.notOnboarded(backend.community),
  );
  await pressAll(phone, 'No', 'Very little');
  // The two single-choice answers moved the quiz on by themselves, and the third question has no
  // answer yet, so there is no button.
  expect(phone.top().queryByText('Next')).toBeNull();
  // The second "Breast" takes the first one back: "breast", "breast,bottle", "breast,bottle,pump",
  // then "bottle,pump".
  await pressAll(phone, 'Breast', 'Bottle', 'Pump', 'Breast', 'Next');
  expect(phone.top().queryByText('Skip all')).toBeNull();
  // Reaching the congratulations sends nothing; the request waits for their end.
  expect(saved(phone)).toEqual([]);
  await congratsPass();
  await phone.press(/^Start Nivo/);
  await phone.top().findByText('QUICK START');
  expect(saved(phone)).toEqual([['first_child=no', 'space=very_little', 'feeding=bottle,pump', 'onboarded=yes']]);
  expect(phone.eventsNamed('page_impression_nivo_registry_onboarding_preference')).toMatchObject(
    Object.keys(ANSWERED).map((question, at) => ({ page_source: 'home', question, index: at + 1 })),
  );
  expect(phone.eventsNamed('button_click_nivo_registry_onboarding_preference_answer')[1]).toMatchObject({
    page_source: 'home',
    question: 'space',
    answer: 'very_little',
    text: 'Very little',
    index: 2,
  });
  expect(phone.eventsNamed('page_impression_nivo_registry_onboarding_congrats')).toMatchObject([
    { page_source: 'home' },
  ]);
  expect(phone.eventsNamed('page_impression_nivo_registry_intro')).toMatchObject([{ page_type: 2 }]);
});

test('from the checklist, with nothing changed, stays on the last question and closes without a request', async () => {
  const phone = await openQuiz('page_source=preference_update&show_landing_page=yes', ANSWERED, ({ backend }) => {
    // The function is taken out before it is replaced, so that the wrapper calls the earlier one
    // and not itself.
    const { fetch } = backend;
    backend.fetch = async (...request) =>
      new Response((await (await fetch(...request)).text()).replace('multi_options', 'single_option'));
  });
  const calls = recordNavigation(phone.host);
  // Each answer equals the stored one. The rewritten last question takes a single option, which
  // would normally lead on, but with nothing to save the quiz stays there.
  await pressAll(phone, 'Yes', 'Plenty', 'Breast');
  phone.top().getByText('The last one');
  await phone.press('Next');
  expect(calls).toEqual([['popOrDismiss']]);
  expect(saved(phone)).toEqual([]);
  expect(phone.host.events.filter(({ name }) => name.includes('onboarding'))).toEqual([]);
  expect(phone.eventsNamed('page_impression_nivo_registry_update_preference')[0]).not.toHaveProperty('page_source');
});

test('from the checklist, an answer and "Save & Exit" are logged as updates', async () => {
  const phone = await openQuiz('page_source=preference_update');
  await pressAll(phone, 'No', 'Skip all', 'Save & Exit');
  const br_uuid = expect.any(String);
  // The answer was the only one in the registry, hence a count of 1. The exact comparison would
  // also fail if a page source were logged with these updates.
  expect(eventsMatching(phone, /^button_click_.*preference/)).toEqual([
    [
      'button_click_nivo_registry_update_preference_answer',
      { br_uuid, question: 'first_child', answer: 'no', text: 'No', index: 1 },
    ],
    ['button_click_nivo_registry_update_preference_skip_all', { br_uuid, count_answered_questions: 1 }],
  ]);
});

test('Android’s back key goes back one step, and closes the page on the first question', async () => {
  // Two stored answers make the quiz open on the third question, so one answer and "Next" reach
  // the congratulations.
  const phone = await openQuiz('', { first_child: 'yes', space: 'plenty' }, undefined, { phone: 'android' });
  const calls = recordNavigation(phone.host);
  await pressAll(phone, 'Pump', 'Next');
  // The first press leaves the congratulations for the last question, and the next two walk back
  // to the first. Just the fourth press closes the page.
  for (const question of [LAST_QUESTION, 'How much room do you have?', 'Is this your first child?']) {
    await phone.pressBack();
    phone.top().getByText(question);
  }
  expect(calls).toEqual([]);
  await phone.pressBack();
  expect(calls).toEqual([['popOrDismiss']]);
});

test('leaving the congratulations drops the save; a failed save returns to the last question', async () => {
  const phone = await openQuiz('', { first_child: 'yes', space: 'plenty' });
  await pressAll(phone, 'Pump', 'Next');
  // On the congratulations the bar shows "Close", yet this leads back to the last question, and
  // unmounting the screen stops its timer.
  fireEvent.click(phone.top().getByLabelText('Close'));
  await congratsPass();
  expect(saved(phone)).toEqual([]);

  // The answer survives the failure, so "Next" is offered again and the same save can be repeated
  // once the fault is lifted.
  phone.backend.fault(PREFS, { rc: 1, message: 'Try later' });
  await phone.press('Next');
  await congratsPass();
  await phone.top().findByText('Try later');
  await phone.top().findByText(LAST_QUESTION);
  phone.backend.fault(PREFS, null);
  await phone.press('Next');
  await congratsPass();
  await phone.top().findByText('QUICK START');
  // Looks at the last request alone, as the failed attempt may have been recorded before it.
  expect(saved(phone).at(-1)).toEqual(['first_child=yes', 'space=plenty', 'feeding=pump']);
});

test('"Save & Exit" saves once, however often it is chosen', async () => {
  const phone = await openQuiz('page_source=home');
  // Holding the request keeps the first save running while the second is chosen; that one must
  // neither send nor log anything.
  const release = phone.backend.hold(PREFS);
  await pressAll(phone, 'Yes', 'Skip all', 'Save & Exit', 'Skip all', 'Save & Exit');
  release();
  await phone.top().findByText('QUICK START');
  expect(saved(phone)).toEqual([['first_child=yes']]);
  expect(phone.eventsNamed('button_click_nivo_registry_onboarding_preference_skip_all')).toMatchObject([
    { page_source: 'home', count_answered_questions: 1 },
  ]);
});

test.each([
  ['closes the page', [], [['popOrDismiss']]],
  ['does not close the step that has followed', ['Skip all', 'Save & Exit'], []],
])('a failed load %s', async (_name, presses, expected) => {
  // Replaced inside the preparation below, which runs before the page opens; the empty function
  // merely gives the variable a value until then.
  let release = () => {};
  const phone = await openQuiz('', {}, ({ backend }) => {
    backend.fault(QUESTIONS, 'offline');
    release = backend.hold(QUESTIONS);
  });
  await phone.top().findByText('Skip all');
  await pressAll(phone, ...presses);
  // Recording starts after the presses, so that it holds just the navigation caused by the failed
  // load.
  const calls = recordNavigation(phone.host);
  release();
  await advance(100);
  expect(calls).toEqual(expected);
  expect(saved(phone)).toEqual([]);
});

// For 40 by 20, a width of 100 gives 20 / 40 * 100 = 50 in height. `resizeBy` counts only when
// both sizes are given: a height of 100 alone gives a width of 200 even with "width" named. With
// both sizes and no `resizeBy` the ratio is not kept.
test.each([
  [{ width: 100 }, [100, 50]],
  [{ height: 100, resizeBy: 'width' }, [200, 100]],
  [{ width: 10, height: 100, resizeBy: 'height' }, [200, 100]],
  [{ width: 10, height: 100 }, [10, 100]],
  [{}, [40, 20]],
] as const)('an image of 40 by 20 given %j is %j', (given, [width, height]) => {
  expect(fittedSize({ width: 40, height: 20 }, given)).toEqual({ width, height });
});
