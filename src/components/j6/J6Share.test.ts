/*
 * Shares one topic three times, changing the simulated phone and the methods its bridge offers,
 * and checks which call each combination reaches.
 */
import { expect, test, vi } from 'vitest';
import { runOnPhone } from '../../../host/testing.tsx';
import { J6Share } from './J6Share.ts';

const url = 'https://osma.nivo.example/community/topic/12';
const message = `See the rest of this post here: ${url}`;

test('a topic goes to the host that can share, else to the phone', () => {
  const topic = { id: 12, title: 'Names' };
  const android = runOnPhone({ phone: 'android' });
  const share = vi.fn();
  // Without `shareTo`, Android falls back to the bridge's `share`, which has no separate link
  // argument, so the text must carry title and link.
  Object.assign(android.modules.ForumBridge, { share, shareTo: undefined });
  J6Share.shareTopic(topic);
  expect(share).toHaveBeenCalledWith('Share with', '', `${message}: Names ${url}`);

  const shareTo = vi.fn();
  android.modules.ForumBridge.shareTo = shareTo;
  J6Share.shareTopic(topic);
  const picture = 'https://osma.nivo.example/share/topic/12/imagify?code_name=osma';
  expect(shareTo).toHaveBeenCalledWith('more', picture, message, url);

  const ios = runOnPhone({ phone: 'ios' });
  // iOS without `shareTo` uses the system's sheet instead.
  ios.modules.ForumBridge.shareTo = undefined;
  J6Share.shareTopic(topic);
  expect(ios.opened).toEqual([`Share: ${url}`]);
});
