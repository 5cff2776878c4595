import { PageErrorPrompt } from '../../../../src/common/PageErrorPrompt';
import { SectionSeparator } from '../../../../src/components/SectionSeparator';
import { Specimen } from '../Specimen';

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
