/*
 * Checks what other tests rely on: separate phones, plain data at the host's border, style resets,
 * waits that outlast effects, and timers that end with their test. The bus is imported only after
 * `startPhone`, which resets the modules; an earlier import would be another instance.
 */
import { render, screen, waitFor } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { Dimensions, StyleSheet, Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { pause, startPhone } from './testing.tsx';

const SENT = { id: 1, gone: undefined, day: new Date(0), nested: { call() {}, list: [undefined] } };
/**
 * In launch props, `gone` is dropped, the Date becomes an empty object, and the function and the
 * undefined item become null.
 */
const ARRIVED = { id: 1, day: {}, nested: { call: null, list: [null] } };
/**
 * Over the bus, the function leaves a key set to undefined and the list loses its item.
 */
const HEARD = { id: 1, day: {}, nested: { call: undefined, list: [] } };

async function subscribe(name: string) {
  const { J6PubSub } = await import('#native-modules/J6PubSub.ts');
  const heard = vi.fn();
  J6PubSub.subscribe({}, name, heard);
  return { heard, J6PubSub };
}

test('a phone receives only the events of its own host', async () => {
  const first = await startPhone();
  const { heard: heardByFirst } = await subscribe('ping');
  const second = await startPhone();
  const { heard: heardBySecond } = await subscribe('ping');
  first.host.publish('ping', 1);
  second.host.publish('ping', 2);
  expect([heardByFirst.mock.calls, heardBySecond.mock.calls]).toEqual([[[1]], [[2]]]);
});

test('only plain data crosses the host', async () => {
  const { host } = await startPhone({ phone: 'ios' });
  const { heard, J6PubSub } = await subscribe('ping');
  J6PubSub.publish('ping', SENT);
  // Strict equality matters: `toEqual` would not tell the dropped `gone` from a key set to
  // undefined.
  await vi.waitFor(() => expect(heard.mock.calls).toStrictEqual([[HEARD]]));
  expect(host.open('/nowhere', { record: SENT }).launchProps.record).toStrictEqual(ARRIVED);
});

// The `afterEach` beside `startPhone` fails a test that has requests with status 501; `test.fails`
// turns that failure into a pass.
test.fails('a request to an endpoint that the back end lacks fails its test', async () => {
  await startPhone();
  await fetch('https://osma.nivo.example/api/no/such/endpoint');
});

test('the screen has the size of the phone, whatever the computer has', () => {
  vi.spyOn(window.screen, 'width', 'get').mockReturnValue(1920);
  window.dispatchEvent(new Event('resize'));
  expect(Dimensions.get('screen')).toEqual(Dimensions.get('window'));
});

test('a style key set to undefined removes the earlier value', () => {
  const styles = StyleSheet.create({ box: { width: 10, height: 20, top: 30 }, noTop: { top: undefined } });
  render(<View testID="box" style={[styles.box, styles.noTop, { height: undefined }]} />);
  const { width, height, top } = getComputedStyle(screen.getByTestId('box'));
  // Only the width has a fixed result. For the other two it is enough that the earlier 20px and
  // 30px are gone.
  expect([width, height === '20px', top === '30px']).toEqual(['10px', false, false]);
});

function Steps() {
  const [step, setStep] = useState(0);
  useEffect(() => {
    // A timer makes step 1, then each effect sets the next step until 9, where updates stop.
    if (!step) setTimeout(() => setStep(1));
    else if (step < 9) setStep(step + 1);
  }, [step]);
  return <Text>{`Step ${step}`}</Text>;
}

test('a wait ends only after the updates that effects make', async () => {
  render(<Steps />);
  // The pattern already matches "Step 1", so a wait that ended at its first match could read too
  // low a number.
  expect((await screen.findByText(/[1-9]/)).textContent).toBe('Step 9');
});

test('a query prints the page, but not at each check of a wait', async () => {
  render(<Text>Home</Text>);
  const query = () => screen.getByText('Away');
  expect(query).toThrow('Home');
  // The query still throws inside `waitFor`, but its message lacks the page and so "Home".
  await waitFor(() => expect(query).not.toThrow('Home'));
});

/**
 * Shared by both runs, so a timer left by the first would show up in the second, whose pause gives
 * it time to fire.
 */
const lateCalls: string[] = [];
test.each(['first', 'second'])('no timer outlives its test: the %s', async (name) => {
  await pause(10);
  expect(lateCalls).toEqual([]);
  setTimeout(() => lateCalls.push(name));
});
