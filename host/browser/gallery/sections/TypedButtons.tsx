import type { ComponentType } from 'react';
import { FooterButton } from '../../../../src/components/j6/FooterButton';
import { VariantButton } from '../../../../src/components/j6/VariantButton';
import { ButtonV2, type ButtonV2Props } from '../../../../src/nivo-ui/ButtonV2';
import { Specimen } from '../Specimen';

export const title = 'Buttons of four types';

const TYPES = ['contained', 'outlined', 'text', 'plain'] as const;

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
