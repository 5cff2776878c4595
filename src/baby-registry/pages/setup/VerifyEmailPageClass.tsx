/*
 * Lets the user confirm or change the registry's e-mail address, which is checked at each
 * keystroke. Saving updates the registry, requests the verification mail and then records the mark
 * if there is none. A failed step stops those after it, and the next press starts again from the
 * first.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useAppSelector } from '#app/store.ts';
import { selectCurrentBrInfo } from '#baby-registry/data/brSelectors.ts';
import { savePref, selectPref } from '#baby-registry/data/prefs.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { sendVerifyEmail, updateBabyRegistry } from '#baby-registry/data/registryThunks.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { formStyles, Hint, Label } from './formParts.tsx';
import { EmailPicture } from './img/setupPictures.tsx';
import { SetupFrame } from './SetupFrame.tsx';
import { useSetupForm } from './useSetupForm.ts';
import { ValidateTextInput } from './ValidateTextInput.tsx';

const EMAIL = /^[\w.+-]+@[a-z\d.-]+\.[a-z]{2,4}$/i;

export function VerifyEmailPageClass() {
  const save = useSetupForm(
    LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_VERIFY_EMAIL,
    LoggingData.BUTTON_CLICK_NIVO_REGISTRY_VERIFY_EMAIL,
  );
  const br = useAppSelector(selectCurrentBrInfo);
  // The existence of the record counts here, not its answer.
  const isVerified = useAppSelector((state) => Boolean(selectPref(state, PrefQuestionId.ID_EMAIL_VERIFIED)));
  const [email, setEmail] = useState(br?.email ?? '');
  // After a failed step the registry may hold the new address already, and the Save button must stay visible.
  const [wasAttempted, setAttempted] = useState(false);
  const isValid = EMAIL.test(email);

  const onSave = () => {
    setAttempted(true);
    // The current registry is spread into the update, so just the address differs. savePref
    // without an answer stores "yes".
    save({
      type: 'save',
      steps: [
        updateBabyRegistry({ ...br, email }),
        sendVerifyEmail(email),
        !isVerified && savePref(PrefQuestionId.ID_EMAIL_VERIFIED),
      ],
      onSaved: () => NivoToast.normal(`Welcome to Nivo ${RegistryStr.BabyRegistry}.\nPlease check your email.`),
    });
  };

  // Without the mark, the address can be saved as it stands. Once marked, an unchanged address
  // leaves nothing to save, so the button is hidden.
  return (
    <SetupFrame
      title="Update email address"
      canSave={isValid && (!isVerified || email !== br?.email || wasAttempted)}
      onSave={onSave}
      picture={EmailPicture}
      headline={`Is this the email address you want to use for all ${RegistryStr.registry} updates?`}
    >
      <Label text="Email Address" />
      <ValidateTextInput
        accessibilityLabel="Email Address"
        type="email-address"
        value={email}
        errorMsg={isValid ? '' : 'Please enter a valid email address.'}
        onChangeText={setEmail}
      />
      <View style={formStyles.row}>
        <Icon name="alert" size={18} color={J6Colors.lightText} />
        <Hint
          text={`This email will be used for Nivo ${RegistryStr.BabyRegistry} emails only. Updating your email here will not affect your Nivo app account log in.`}
        />
      </View>
    </SetupFrame>
  );
}
