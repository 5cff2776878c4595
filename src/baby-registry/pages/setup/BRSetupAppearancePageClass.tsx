/*
 * Edits the registry's title, URL, search visibility, passcode and profile link in one form.
 * usePrefDraft supplies the stored answers and a draft of them; each field writes to the draft
 * through setAnswer, and the errors and the save button are worked out again from it on every
 * render. Saving sends the edited answers together as a single updateBrPrefs step. Whether the
 * passcode field is open is kept apart from the draft, because an open field may still be empty.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RegistryLink } from '#baby-registry/data/brConstants.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import type { BRPrefForm } from '#baby-registry/data/records.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { updateBrPrefs } from '#baby-registry/data/registryThunks.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { ErrorMessage, formStyles, Hint, Label, PLAIN_INPUT } from './formParts.tsx';
import { QXTextSwitch } from './QXTextSwitch.tsx';
import { SetupFrame } from './SetupFrame.tsx';
import { usePrefDraft } from './usePrefDraft.ts';
import { useSetupForm } from './useSetupForm.ts';
import { ValidateTextInput } from './ValidateTextInput.tsx';

const {
  ID_BR_TITLE: TITLE,
  ID_BR_ALIAS: ALIAS,
  ID_BR_SEARCHABLE: SEARCHABLE,
  ID_SHOW_BRLINK_IN_PROFILE: IN_PROFILE,
  ID_PASSCODE: PASSCODE,
  ID_APPEARANCE_VERIFIED: VERIFIED,
} = PrefQuestionId;

/**
 * VERIFIED is loaded with these but left out here, since no field edits it and it must not count
 * as a change by the user.
 */
const EDITED = [TITLE, ALIAS, SEARCHABLE, IN_PROFILE, PASSCODE];
const YES_OR_NO: string[] = [SEARCHABLE, IN_PROFILE, VERIFIED];

/**
 * Gives a missing or empty yes-or-no answer as 'no' and any other as an empty string. Both stored
 * and draft answers are read through it, so an absent answer and an explicit 'no' compare as
 * equal.
 */
const answerIn = (prefs: Record<string, BRPrefForm | undefined>, id: string) =>
  prefs[id]?.answer || (YES_OR_NO.includes(id) ? 'no' : '');

/**
 * Returns an empty string when the text is fine, which the callers treat as no error. The limit
 * itself is allowed: a title of 50 passes and one of 51 does not. The length is in UTF-16 units,
 * so many emoji count as two or more.
 */
function lengthMessage(text: string, maxLength: number, whenEmpty: string, whenLong: string): string {
  if (!text) return whenEmpty;
  return text.length > maxLength ? whenLong : '';
}

export function BRSetupAppearancePageClass() {
  const save = useSetupForm(
    LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_VERIFY_BR_DETAIL,
    LoggingData.BUTTON_CLICK_NIVO_REGISTRY_VERIFY_BR_DETAIL,
  );
  const { stored, draft, withAnswer, setAnswer } = usePrefDraft([...EDITED, VERIFIED]);
  const [title, alias, passcode] = [answerIn(draft, TITLE), answerIn(draft, ALIAS), answerIn(draft, PASSCODE)];
  // Takes its start from the draft on the first render only. Were it derived from the passcode
  // each time, clearing the field would close it while the user is still typing.
  const [usePasscode, setUsePasscode] = useState(Boolean(passcode));
  const { registry, Registry } = RegistryStr;

  const titleError = lengthMessage(
    title,
    50,
    `Please enter your ${registry} name.`,
    `Whoops, ${registry} name is too long!`,
  );
  const aliasError = lengthMessage(alias, 40, `Please enter your ${registry} url.`, 'Whoops, URL is too long!');
  const passcodeError = usePasscode && !passcode ? 'Please enter a passcode, or turn off passcode protection.' : '';
  // Compares values, not edits, so typing a change and then undoing it disables saving again.
  const isChanged = EDITED.some((id) => answerIn(draft, id) !== answerIn(stored, id));

  const onSave = () => {
    // Unchanged answers are sent too, with their defaults filled in.
    const prefs = EDITED.map((id) => withAnswer(id, answerIn(draft, id)));
    // A first save also marks the details as verified; a missing stored answer counts as 'no'
    // here.
    if (answerIn(stored, VERIFIED) === 'no') prefs.push(withAnswer(VERIFIED, 'yes'));
    save({ type: 'save', steps: [updateBrPrefs(prefs)] });
  };
  // Switching off empties the draft, so a stored "1234" becomes a change to '' that can be saved.
  // Switching on again opens an empty field, and passcodeError blocks saving until it is filled.
  const switchPasscode = (isOn: boolean) => {
    setUsePasscode(isOn);
    if (!isOn) setAnswer(PASSCODE, '');
  };

  // The search switch is the reverse of its answer: "Restricted from search" is on when SEARCHABLE
  // is 'no', so it also shows as on when there is no answer yet. In the URL each character other
  // than an ASCII letter or digit turns into a dash, so "Our Baby!" becomes "Our-Baby-".
  return (
    <SetupFrame
      title="Detail & Privacy"
      canSave={isChanged && !titleError && !aliasError && !passcodeError}
      onSave={onSave}
      banner={`Your friends & family need this info for your ${registry}`}
    >
      <Label text={`Your ${Registry} Title`} />
      <ValidateTextInput
        accessibilityLabel={`Your ${Registry} Title`}
        autoCapitalize="sentences"
        value={title}
        errorMsg={titleError}
        onChangeText={(text) => setAnswer(TITLE, text)}
      />

      <Label text={`Your ${Registry} URL`} />
      <View>
        <View style={[styles.urlRow, aliasError ? formStyles.invalid : null]}>
          <Text style={styles.domain}>{`${RegistryLink.BR_URL_DOMAIN}/`}</Text>
          <TextInput
            {...PLAIN_INPUT}
            accessibilityLabel={`Your ${Registry} URL`}
            value={alias}
            style={styles.alias}
            onChangeText={(text) => setAnswer(ALIAS, text.replace(/[^a-zA-Z\d]/gu, '-'))}
          />
        </View>
        <ErrorMessage text={aliasError} />
      </View>

      <Label text={`Your ${Registry} Privacy`} />
      <QXTextSwitch
        text="Restricted from search"
        hintText={`Guests can only visit your ${registry} through direct link or shared ${registry} card`}
        value={answerIn(draft, SEARCHABLE) === 'no'}
        onValChanged={(isOn) => setAnswer(SEARCHABLE, isOn ? 'no' : 'yes')}
      />
      <View style={styles.group}>
        <QXTextSwitch text="Add passcode protection" value={usePasscode} onValChanged={switchPasscode} />
        {usePasscode && (
          <>
            <Label text="Access Passcode" />
            <ValidateTextInput
              accessibilityLabel="Access Passcode"
              autoFocus={!passcode}
              value={passcode}
              errorMsg={passcodeError}
              onChangeText={(text) => setAnswer(PASSCODE, text.trim())}
            />
          </>
        )}
        <Hint
          text={`Only guests with your ${registry} passcode will be able to see your full ${registry} and shipping details`}
        />
      </View>
      <QXTextSwitch
        text={`Show your ${registry} link on Community Profile`}
        hintText={`Your ${registry} link will visible on your community profile`}
        value={answerIn(draft, IN_PROFILE) === 'yes'}
        onValChanged={(isOn) => setAnswer(IN_PROFILE, isOn ? 'yes' : 'no')}
      />
    </SetupFrame>
  );
}

const styles = StyleSheet.create({
  urlRow: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderColor: J6Colors.border },
  domain: { fontSize: 16, color: J6Colors.lightText },
  alias: { flex: 1, minWidth: 0, height: 44, padding: 0, fontSize: 16 },
  group: { gap: 8, marginVertical: 8 },
});
