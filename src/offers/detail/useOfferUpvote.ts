import { useState } from 'react';
import { likeOffer, type OfferRecord } from '#api/DorxAPIClient.ts';
import { captureException } from '#utils/captureException.ts';
import { useOnAccountSwitch } from '#utils/hooks/useOnAccountSwitch.ts';

/** Allows one upvote per visit. It cannot be undone, and stays on screen even when the request fails. */
export function useOfferUpvote({ id, likes = 0 }: OfferRecord) {
  const [liked, setLiked] = useState(false);
  // The offer that is reloaded after a sign-up includes the guest's upvote.
  useOnAccountSwitch(() => setLiked(false));
  return {
    liked,
    count: likes + Number(liked),
    upvote(): void {
      if (liked) return;
      likeOffer(id).catch(captureException);
      setLiked(true);
    },
  };
}
