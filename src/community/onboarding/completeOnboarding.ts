/*
 * Turns a subscription request into a completed onboarding. Both the chosen and the default groups
 * end in `completeOnboarding`, which marks the prompt as shown and announces the event only after
 * success.
 */
import { subscribeGroups } from '#api/groups.ts';
import type { Id, Outcome } from '#api/records.ts';
import { succeeded } from '#api/succeeded.ts';
import { watchAccount } from '#app/watchAccount.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { captureException } from '#utils/captureException.ts';
import { PromptUtil } from '#utils/PromptUtil.ts';

/** Awaits a subscription. If it succeeds, the community home refreshes and never offers the onboarding again. */
export async function completeOnboarding(subscription: Promise<Outcome>, failure?: string): Promise<boolean> {
  // Started before the wait, to notice a change of account during the request. The mark and the
  // event are then left out, though the result is still true.
  const isSameAccount = watchAccount();
  if (!(await succeeded(subscription, failure && { always: failure }))) return false;
  if (isSameAccount()) {
    PromptUtil.promptShown(PromptUtil.PickYourInterests).catch(captureException);
    J6PubSub.publish(J6PubSubEvents.ONBOARDING_INTERESTS_DONE, {});
  }
  return true;
}

export function joinChosenGroups(groupIds: Id[], interests: Id[], failure: string): Promise<boolean> {
  const subscription = subscribeGroups(groupIds, interests);
  LoggingEvent.BTN_CLK_FORUM_ONBOARDING_GROUPS_DONE();
  return completeOnboarding(subscription, failure);
}
