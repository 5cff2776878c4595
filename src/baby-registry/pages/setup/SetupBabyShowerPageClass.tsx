/*
 * Asks whether a baby shower is planned and, after a yes, on which day. Both answers live in one
 * draft, where the day is a text and an empty text stands for "not scheduled yet". The calendar
 * writes the day into the draft, the check row clears it, and Save sends the answers the draft
 * holds in one update.
 */
import dayjs, { type Dayjs } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { updateBrPrefs } from '#baby-registry/data/registryThunks.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { CalendarLayer } from '#components/calendar/CalendarLayer.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { CheckRow } from './CheckRow.tsx';
import { formStyles, Label } from './formParts.tsx';
import { ShowerPicture } from './img/setupPictures.tsx';
import { SetupFrame } from './SetupFrame.tsx';
import { usePrefDraft } from './usePrefDraft.ts';
import { useSetupForm } from './useSetupForm.ts';
import { ValidateButton } from './ValidateButton.tsx';

const { ID_BABY_SHOWER: SHOWER, ID_SHOWER_DATE: DATE } = PrefQuestionId;

/** The service stores the day as this text, in English. */
const DAY_FORMAT = 'MMM DD, YYYY';

/**
 * The answers are the stored values, and the page compares the draft with the same strings, so a
 * change here must be made there too.
 */
const CHOICES = [
  { answer: 'yes', text: 'Yes' },
  { answer: 'no', text: "No, I don't plan to have one." },
];

/**
 * Turns the stored text back into a day for the calendar. Missing, empty or unreadable text gives
 * undefined, so no day is selected then.
 */
function parseDay(text?: string | null): Dayjs | undefined {
  // Parsing by a format needs this plugin. dayjs installs a plugin once, so repeated calls have no
  // further effect.
  dayjs.extend(customParseFormat);
  // Month names are matched against the locale's list, so "Mar" needs English whatever the app's
  // language is.
  const day = dayjs(text ?? '', DAY_FORMAT, 'en');
  return day.isValid() ? day : undefined;
}

export function SetupBabyShowerPageClass() {
  const save = useSetupForm(
    LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_SHOWER_DATE,
    LoggingData.BUTTON_CLICK_NIVO_REGISTRY_SHOWER_DATE,
  );
  const { draft, setAnswer } = usePrefDraft([SHOWER, DATE]);
  const [plan, dayText] = [draft[SHOWER]?.answer, draft[DATE]?.answer];
  // An empty day text means the row was ticked on an earlier visit, so it starts ticked; a missing
  // answer leaves it unticked.
  const [isUnscheduled, setUnscheduled] = useState(dayText === '');
  const [isPicking, setPicking] = useState(false);

  const toggleUnscheduled = () => {
    // Ticking drops the chosen day, because the empty text is what records the choice. Unticking
    // leaves it empty, so Save stays hidden until a day is picked.
    if (!isUnscheduled) setAnswer(DATE, '');
    setUnscheduled(!isUnscheduled);
  };
  const pick = (day: Dayjs) => {
    // Writes the form that parseDay reads: 9 March 2022 becomes "Mar 09, 2022".
    setAnswer(DATE, day.locale('en').format(DAY_FORMAT));
    setPicking(false);
  };
  // A question without a record in the draft is dropped by flatMap, so a "no" with no date record
  // sends one pref instead of two.
  const onSave = () => {
    const planned = dayText ? 'save_complete' : 'save_not_schedule';
    save({
      type: plan === 'yes' ? planned : 'save_not_plan',
      steps: [updateBrPrefs([draft[SHOWER], draft[DATE]].flatMap((pref) => pref ?? []))],
    });
  };

  return (
    <SetupFrame
      title="Your shower date"
      canSave={plan === 'no' || (plan === 'yes' && (isUnscheduled || Boolean(dayText)))}
      onSave={onSave}
      picture={ShowerPicture}
      headline="Do you plan to have a baby shower?"
      overlay={
        isPicking && (
          <CalendarLayer
            minDate={dayjs()}
            selected={parseDay(dayText)}
            bottomInset={iosSafeBottomPadding()}
            onSelect={pick}
            onClose={() => setPicking(false)}
          />
        )
      }
    >
      <View accessibilityRole="radiogroup" style={styles.choices}>
        {CHOICES.map(({ answer, text }) => (
          <Touchable
            key={answer}
            accessibilityRole="radio"
            aria-checked={plan === answer}
            style={[formStyles.box, styles.choice, plan === answer && styles.chosen]}
            onPress={() => setAnswer(SHOWER, answer)}
          >
            <SemiboldText style={[styles.choiceText, plan === answer && styles.chosenText]}>{text}</SemiboldText>
          </Touchable>
        ))}
      </View>
      {plan === 'yes' && (
        <>
          <Label text="Shower Date" />
          <ValidateButton
            placeholder={DAY_FORMAT}
            value={dayText}
            disabled={isUnscheduled}
            onPress={() => setPicking(true)}
          />
          <CheckRow
            checked={isUnscheduled}
            text="Haven't scheduled yet, ask me another time."
            onPress={toggleUnscheduled}
          />
        </>
      )}
    </SetupFrame>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', gap: 12 },
  choice: { flex: 1, justifyContent: 'center', paddingVertical: 14, borderColor: J6Colors.border },
  chosen: { borderColor: J6Colors.nivoGreen, backgroundColor: J6Colors.nivoGreen },
  choiceText: { fontSize: 16, textAlign: 'center' },
  chosenText: { color: 'white' },
});
