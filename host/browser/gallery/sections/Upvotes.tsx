/*
 * Shows upvote buttons that can be toggled, and the upvote animation at rest and playing. A small
 * wrapper holds each button's state, so pressing one leaves the others alone.
 */
import { useState } from 'react';
import { UpvoteButton } from '#community/components/UpvoteButton.tsx';
import { AnimatedUpvote } from '#components/AnimatedUpvote.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Upvotes';

function Pressed({ highlighted: first = false, text }: { highlighted?: boolean; text?: string }) {
  // The prop gives only the starting value; later changes to it would not reach the state.
  const [highlighted, setHighlighted] = useState(first);
  return <UpvoteButton highlighted={highlighted} text={text} onPress={() => setHighlighted(!highlighted)} />;
}

export function Section() {
  return (
    <>
      <Specimen name="UpvoteButton: plain, upvoted before, with a count, without a text">
        <Pressed />
        <Pressed highlighted />
        <Pressed text="1.23k" />
        <Pressed text="" highlighted />
      </Specimen>
      <Specimen name="AnimatedUpvote: at rest, playing">
        <AnimatedUpvote />
        <AnimatedUpvote animated />
      </Specimen>
    </>
  );
}
