/*
 * Follows the strips of a draw from rest to result, and checks how a reward's images are chosen.
 */
import { expect, test } from 'vitest';
import { rewardOf } from './builtInCoupons.ts';
import { KissCard } from './img/coupons.tsx';
import { firstStrips, spinningStrips, withResult } from './reels.ts';

test('the strips lead from three different cards to the result at 12, 14 and 21, and end as they began', () => {
  const resting = firstStrips();
  expect(new Set(resting.flat()).size).toBe(3);
  const won = { icon_name: 'won' };
  const strips = withResult(spinningStrips(resting), won);
  expect(strips.map((strip) => strip.indexOf(won))).toEqual([12, 14, 21]);
  // A strip is the shown card, as many fillers as the result's position, and the shown card again,
  // so the result replaces the last filler.
  expect(strips.map((strip) => [strip[0], ...strip.slice(-2)])).toEqual(resting.map(([card]) => [card, won, card]));
});

// Plain objects inherit a property called constructor, so that name must still yield the service's
// images.
test.each([
  ['kiss', KissCard, undefined],
  ['constructor', { uri: 'card' }, { uri: 'icon' }],
])("a reward named %s has the app's images, or else the service's", (icon_name, card, icon) => {
  const reward = rewardOf({ id: 1, icon_name, card_image_url: 'card', icon_url: 'icon' });
  expect([reward.cardImgSource, reward.iconImgSource]).toEqual([card, icon]);
});
