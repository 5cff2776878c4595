interface StatefulComponent<State> {
  setState(change: State, applied: () => void): void;
}

interface StartableAnimation {
  start(ended: () => void): void;
}

/** Resolves once the component has applied the change. */
export function setStatePromise<State>(component: StatefulComponent<State>, change: State): Promise<null> {
  return new Promise((resolve) => component.setState(change, () => resolve(null)));
}

/** Starts the animation and resolves when it ends. */
export function playAnimationPromise(animation: StartableAnimation): Promise<null> {
  return new Promise((resolve) => animation.start(() => resolve(null)));
}

export function waitXSecond(seconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, seconds * 1000));
}

const PATIENCE_SECONDS = 10;

/**
 * Loads what several pages share. One lost response would hold up all of them, so a second request leaves after ten
 * seconds. The first result counts; if one of the two fails, or the second finds nothing, the other is awaited.
 */
export async function loadWithSecondLook<Result>(load: () => Promise<Result>, lookAgain = load): Promise<Result> {
  const first = load();
  const isLate = await Promise.race([first.then(() => false), waitXSecond(PATIENCE_SECONDS).then(() => true)]);
  if (!isLate) return first;
  const second = lookAgain().then((result) => result ?? first);
  return Promise.race([first.catch(() => second), second.catch(() => first)]);
}
