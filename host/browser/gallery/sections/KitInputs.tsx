/*
 * Shows the kit's text, password and number inputs, with a small form on top. The form hands its
 * values to the submit handler, which keeps the nickname in state, and the greeting below then
 * appears. The other inputs manage their own values or show a fixed one.
 */
import { useState } from 'react';
import { Input, InputNumberView, MultiLineInput, PasswordInput, SingleLineInput, Text } from '#nivo-ui/index.ts';
import { SampleForm } from '../SampleForm.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Kit inputs';

export function Section() {
  // Undefined until the first submit, so no greeting is drawn; an empty nickname hides it too,
  // because the test is for a truthy value.
  const [member, setMember] = useState<string>();
  return (
    <>
      <Specimen name="QXValidTextInput: in a form" wide>
        <SampleForm onSubmit={({ nickname }) => setMember(nickname)} />
        {member && <Text>Welcome, {member}</Text>}
      </Specimen>
      <Specimen name="Input: validated on blur, with an icon, with a forced error, several lines" wide>
        <SingleLineInput
          label="Email"
          placeholder="you@example.com"
          validate={(text) => text.includes('@')}
          invalidMessage="Invalid email"
        />
        <Input value="Strollers" icon="search" iconLabel="Search" />
        <Input placeholder="Zip code" enforceShowError />
        <MultiLineInput defaultValue={'Dear Maya,\nthank you!'} />
      </Specimen>
      <Specimen name="PasswordInput" wide>
        <PasswordInput placeholder="Your password" />
      </Specimen>
      <Specimen name="InputNumberView: at each limit">
        <InputNumberView />
        <InputNumberView defaultCount={3} maxCount={3} />
      </Specimen>
    </>
  );
}
