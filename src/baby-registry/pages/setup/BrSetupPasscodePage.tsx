/*
 * Lets the user copy the registry link and set, change or clear its passcode. Typing goes through
 * change, which updates the draft and also records what kind of edit it was; saving sends the
 * passcode alone, and the recorded kind selects the toast. The alias is read only to build the
 * link.
 */
import { useState } from 'react';
import { CopyLinkRow } from '#baby-registry/components/share/CopyLinkRow.tsx';
import { RegistryLink } from '#baby-registry/data/brConstants.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { updateBrPrefs } from '#baby-registry/data/registryThunks.ts';
import { NivoToast } from '#components/toast/NivoToast.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { updateQuery } from '#utils/url.ts';
import { Label } from './formParts.tsx';
import { PasscodePicture } from './img/setupPictures.tsx';
import { SetupFrame } from './SetupFrame.tsx';
import { usePrefDraft } from './usePrefDraft.ts';
import { useSetupForm } from './useSetupForm.ts';
import { ValidateTextInput } from './ValidateTextInput.tsx';

const { ID_PASSCODE: PASSCODE, ID_BR_ALIAS: ALIAS } = PrefQuestionId;

/**
 * The keys double as the type of editMode, so a new kind of edit needs its message here. Each text
 * continues a sentence that starts with "Your" and the registry word.
 */
const OUTCOMES = {
  changed: 'passcode is being changed. Make sure to re-share.',
  created: "URL is now being protected. Don't forget to share!",
  deleted: 'passcode is disabled.',
};

export function BrSetupPasscodePage() {
  const save = useSetupForm(
    LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_PRIVACY,
    LoggingData.BUTTON_CLICK_NIVO_REGISTRY_PRIVACY,
  );
  const { draft, withAnswer, setAnswer } = usePrefDraft([PASSCODE, ALIAS]);
  const passcode = draft[PASSCODE]?.answer ?? '';
  // Frozen at the first render, because the draft changes with each key press: after the first
  // typed character it could no longer tell a new passcode from a changed one.
  const [hadPasscode] = useState(Boolean(passcode));
  const [editMode, setEditMode] = useState<keyof typeof OUTCOMES>();
  const link = RegistryLink.BR_URL_PREFIX + (draft[ALIAS]?.answer ?? '');

  const change = (text: string) => {
    // A report of the same text must not count as an edit, or saving would show a toast for
    // nothing.
    if (text === passcode) return;
    const whenFilled = hadPasscode ? 'changed' : 'created';
    setEditMode(text ? whenFilled : 'deleted');
    setAnswer(PASSCODE, text);
  };
  // Saving is possible without an edit; editMode is then undefined and no toast appears. When the
  // draft has no passcode entry, one with an empty answer is sent.
  const onSave = () =>
    save({
      type: 'save_complete',
      steps: [updateBrPrefs([draft[PASSCODE] ?? withAnswer(PASSCODE, '')])],
      onSaved() {
        if (editMode) NivoToast.success(`Your ${RegistryStr.registry} ${OUTCOMES[editMode]}`);
      },
    });

  // The row displays the plain link, while the one passed for copying carries
  // page_source=self-share.
  return (
    <SetupFrame
      title="Visibility & Privacy"
      canSave
      onSave={onSave}
      banner={`For your privacy, friends & family will need a passcode to access your ${RegistryStr.registry}.`}
      picture={PasscodePicture}
    >
      <Label text={`Your ${RegistryStr.Registry} URL`} />
      <CopyLinkRow displayLink={link} link={updateQuery(link, 'page_source', 'self-share')} pageSource="passcode" />
      <Label text=" Access Passcode " />
      <ValidateTextInput accessibilityLabel="Access Passcode" value={passcode} onChangeText={change} />
    </SetupFrame>
  );
}
