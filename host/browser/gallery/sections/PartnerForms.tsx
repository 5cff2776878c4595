/*
 * Shows the partner forms. Two of them are modals, each opened by a button over a container of its
 * own, and the third is an ordinary component placed straight on the page. The modal ids come from
 * the app's register, so the samples open the registered forms.
 */
import { View } from 'react-native';
import { J6Button } from '#components/j6/J6Button.tsx';
import { Modal } from '#components/modal/Modal.tsx';
import { ModalContainer } from '#components/modal/ModalContainer.tsx';
import { AEROFLOW_FORM, SIMILAC_FORM } from '#components/modal/ModalRegister.tsx';
import { ConsumersAdvocateForm } from '#offers/components/ConsumersAdvocateForm.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Partner forms';

const SHEETS = { AeroflowForm: AEROFLOW_FORM, SimilacForm: SIMILAC_FORM };

export function Section() {
  return (
    <>
      {Object.entries(SHEETS).map(([name, id], index) => {
        // Each sheet gets its own page id, 1 and then 2, because both containers are mounted
        // together and a form should open in its own specimen.
        const page = { pageId: index + 1, pageName: 'gallery' };
        return (
          <Specimen key={id} name={name} wide>
            <View style={{ height: 720, justifyContent: 'center', overflow: 'hidden' }}>
              <J6Button text={`Open ${name}`} onPress={() => Modal.showModal(page, id, { token: 'spring' })} />
              <ModalContainer {...page} />
            </View>
          </Specimen>
        );
      })}
      <Specimen name="ConsumersAdvocateForm" wide>
        <ConsumersAdvocateForm vertical="life-insurance" />
      </Specimen>
    </>
  );
}
