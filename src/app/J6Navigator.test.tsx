/*
 * Opens two unmatched URLs, so the not-found page is still on top after "Go Back" has closed the
 * second container.
 */
import { expect, test } from 'vitest';
import { openPage } from '../../host/testing';

test('an unknown URL shows "Page not found", and "Go Back" closes its container', async () => {
  const phone = await openPage('/community/nothing');
  await phone.open('/nowhere');
  expect(phone.host.containers).toHaveLength(2);
  await phone.press('Go Back');
  expect(phone.host.containers).toHaveLength(1);
  phone.top().getByText('Page not found');
});
