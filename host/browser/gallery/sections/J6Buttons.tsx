/*
 * Lines up the J6 buttons in the variants a page can ask for, each set by plain props. No press
 * handler is passed, so the specimens show looks rather than behaviour. The disabled pill gets its
 * faded look from the opacity passed beside the flag, and the second back button passes an empty
 * text to drop its label.
 */
import { BackButton, BarButton, CloseButton, J6Button, PillButton } from '#components/j6/J6Button.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'J6 buttons';

export function Section() {
  return (
    <>
      <Specimen name="J6Button: text, picture, tinted">
        <J6Button text="Reply" />
        <J6Button text="Comment" image="comment" imageStyle={{ width: 18, height: 18, marginRight: 4 }} />
        <J6Button text="Delete" image="delete" tintColor="#dd4b39" imageStyle={{ width: 18, height: 18 }} />
      </Specimen>
      <Specimen name="PillButton: plain, highlighted, disabled">
        <PillButton text="Follow" style={{ borderWidth: 1, borderColor: '#dfdfe1' }} />
        <PillButton text="Join" highlighted />
        <PillButton text="Joined" highlighted disabled style={{ opacity: 0.4 }} />
      </Specimen>
      <Specimen name="BarButton" wide>
        <BarButton text="Continue" />
      </Specimen>
      <Specimen name="BackButton, without a label, CloseButton">
        <BackButton />
        <BackButton text="" />
        <CloseButton />
      </Specimen>
    </>
  );
}
