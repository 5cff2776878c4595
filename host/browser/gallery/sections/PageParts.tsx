/*
 * Shows the separator and the error prompt that pages share. The prompt sits in a flex column of
 * fixed height, which stands for the page it would fill.
 */
import { PageErrorPrompt } from '#common/PageErrorPrompt.tsx';
import { SectionSeparator } from '#components/SectionSeparator.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Page parts';

export function Section() {
  return (
    <>
      <Specimen name="SectionSeparator" wide>
        <SectionSeparator />
      </Specimen>
      <Specimen name="PageErrorPrompt" wide>
        <div style={{ height: 480, display: 'flex', flexDirection: 'column' }}>
          <PageErrorPrompt />
        </div>
      </Specimen>
    </>
  );
}
