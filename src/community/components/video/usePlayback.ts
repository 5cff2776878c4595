import { useEffect, useRef, useState } from 'react';
import { J6PubSub, useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { genUUID } from '#utils/ids.ts';

/**
 * Whether a player is paused. It follows `autoplay`, and pauses when the bus reports that a player on any page has
 * started. A player on an inactive page ignores that, and resumes with its page.
 */
export function usePlayback(autoplay: boolean, active: boolean): boolean {
  const [playerID] = useState(genUUID);
  const [paused, setPaused] = useState(!autoplay);
  const started = useRef(false);
  const awaitsOwnStart = useRef(false);

  useBusEvent(J6PubSubEvents.VIDEO_DID_START_PLAY, (event) => {
    if (event?.playerID === playerID) awaitsOwnStart.current = false;
    // iOS delivers events late: a start that arrives before our own echo is older than ours, and is ignored.
    else if (active && !awaitsOwnStart.current) setPaused(true);
  });
  useEffect(() => setPaused(!autoplay), [autoplay]);
  useEffect(() => {
    // On a covered page a start waits: it would pause the video that the user sees.
    if (started.current !== paused || !(paused || active)) return;
    started.current = !paused;
    awaitsOwnStart.current = !paused;
    const { VIDEO_DID_START_PLAY, VIDEO_DID_END_PLAY } = J6PubSubEvents;
    J6PubSub.publish(paused ? VIDEO_DID_END_PLAY : VIDEO_DID_START_PLAY, { playerID });
  }, [paused, active, playerID]);
  return paused;
}
