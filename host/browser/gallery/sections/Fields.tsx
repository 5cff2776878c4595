/*
 * Shows the text field empty, filled, with a message and after a failed check. The first states
 * come from props alone, but the last needs a call on the mounted field.
 */
import { useEffect, useRef } from 'react';
import { InputLine, type InputLineHandle } from '#nivo-ui/InputLine.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Fields';

function Failed() {
  const field = useRef<InputLineHandle>(null);
  // Runs once after mounting, when the ref is set. `void` drops the result, because React would
  // take a returned value for a cleanup function.
  useEffect(() => void field.current?.validateText(false), []);
  return <InputLine ref={field} placeholder="Birth date" emptyText="Required" editable={false} icon="chevron-down" />;
}

export function Section() {
  return (
    <>
      <Specimen name="InputLine: empty, filled, with a message" wide>
        <InputLine placeholder="First name" />
        <InputLine placeholder="First name" value="Maya" />
        <InputLine placeholder="Member ID" message="You can change this later" />
      </Specimen>
      <Specimen name="InputLine: for a picker, after a failed check" wide>
        <Failed />
      </Specimen>
    </>
  );
}
