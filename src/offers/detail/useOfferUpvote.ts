import { useState } from 'react';
import { likeOffer, type OfferRecord } from '#api/DorxAPIClient.ts';
import { captureException } from '#utils/captureException.ts';

/** Allows one upvote per visit. It cannot be undone, and stays on screen even when the request fails. */
export function useOfferUpvote({ id, likes = 0 }: OfferRecord) {
  const [liked, setLiked] = useState(false);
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
