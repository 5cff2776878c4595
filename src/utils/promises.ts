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

const RESEND_SECONDS = 10;

/**
 * For a load that several pages share: sends it again every ten seconds until a response comes, because a lost one would
 * hold up all of them.
 */
export async function loadUntilAnswered<Result>(load: () => Promise<Result>): Promise<Result> {
  const late = Symbol('late');
  const responses: Promise<Result>[] = [];
  for (;;) {
    responses.push(load());
    const first = await Promise.race([...responses, waitXSecond(RESEND_SECONDS).then(() => late)]);
    if (first !== late) return first as Result;
  }
}
