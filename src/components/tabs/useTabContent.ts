import { useDeferredValue, useState } from 'react';

/** What a tab renders: until it is opened for the first time, new content waits for everything more urgent to render. */
export function useTabContent<Content>(latest: Content, isShown = true): Content {
  const [isOpened, setOpened] = useState(isShown);
  if (isShown && !isOpened) setOpened(true);
  const waiting = useDeferredValue(isOpened ? undefined : latest);
  return isOpened ? latest : (waiting ?? latest);
}
