/*
 * Shows two button components through the same grid of types and states, then a footer button in
 * three states. States takes the component as a prop, so both are drawn with identical props and
 * can be compared one to one.
 */
import type { ComponentType } from 'react';
import { FooterButton } from '#components/j6/FooterButton.tsx';
import { VariantButton } from '#components/j6/VariantButton.tsx';
import { ButtonV2, type ButtonV2Props } from '#nivo-ui/ButtonV2.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Buttons of four types';

/**
 * `as const` keeps the entries literal, so that they fit the buttons' `type` prop.
 */
const TYPES = ['contained', 'outlined', 'text', 'plain'] as const;

/**
 * Any component passed in must accept ButtonV2Props. The icon specimen leaves out `type` and so
 * shows the component's default.
 */
function States({ name, Button }: { name: string; Button: ComponentType<ButtonV2Props> }) {
  return (
    <>
      {TYPES.map((type) => (
        <Specimen key={type} name={`${name}: ${type}`}>
          <Button type={type} text="Send" style={{ width: 112 }} />
          <Button type={type} text="Send" disabled style={{ width: 112 }} />
          <Button type={type} text="Send" loading loadingText="Wait" style={{ width: 112 }} />
        </Specimen>
      ))}
      <Specimen name={`${name}: with icons and shadow`} wide>
        <Button text="Gift" startIcon="gift" endIcon="arrow-right" iconStyle={{ tintColor: 'white' }} showShadow />
      </Specimen>
    </>
  );
}

export function Section() {
  // The disabled footer button alone leaves safeArea at its default.
  return (
    <>
      <States name="VariantButton" Button={VariantButton} />
      <States name="ButtonV2" Button={ButtonV2} />
      <Specimen name="FooterButton: ready, loading, disabled" wide>
        <FooterButton text="Save" safeArea={false} />
        <FooterButton text="Save" safeArea={false} loading />
        <FooterButton text="Save" disabled />
      </Specimen>
    </>
  );
}
