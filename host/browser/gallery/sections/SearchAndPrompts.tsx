/*
 * Shows search fields, prompt rows, a dialog and an alert, with two ways to drive what pops up.
 * The dialog is opened through a ref, by a call on its handle, while the alert follows a boolean
 * in state that its button flips. The search fields and prompt rows get fixed props and depend on
 * neither.
 */
import { useRef, useState } from 'react';
import { J6Alert } from '#components/j6/J6Alert.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Dialog, type J6DialogHandle } from '#components/j6/J6Dialog.tsx';
import { J6PromptRow } from '#components/j6/J6PromptRow.tsx';
import { J6Search } from '#components/j6/J6Search.tsx';
import { Text } from '#components/j6/Text.tsx';
import { IconGift2 } from '#img/icon_gift2.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Search, prompts and dialogs';

export function Section() {
  // Null until the dialog has mounted, hence the optional call in the button's handler.
  const dialog = useRef<J6DialogHandle>(null);
  // One flag feeds both the alert and the button's label, so the two can't disagree. The alert
  // gets no callback, so the flag goes back to false only by a second press.
  const [copied, setCopied] = useState(false);
  return (
    <>
      <Specimen name="J6Search: empty, with a handed-in text" wide>
        <J6Search />
        <J6Search text="baby names" />
      </Specimen>
      <Specimen name="J6PromptRow: with and without a main button" wide>
        <J6PromptRow
          body={'Make your voice heard!\nChime in on conversations that are important to you!'}
          buttonTitle="Add a comment"
          onMainButtonPress={() => {}}
        />
        <J6PromptRow
          body={"Upvote to make someone's day!"}
          backgroundImage={IconGift2}
          iconStyle={{ width: 72, height: 72, tintColor: '#8c99ff' }}
        />
      </Specimen>
      <Specimen name="J6Dialog, J6Alert">
        <J6Button text="Ask" onPress={() => dialog.current?.show()} />
        <J6Dialog ref={dialog} title="Please tell us why you are flagging this post?" height={145} strYes="Flag">
          <Text>Optional (Max 200 chars)</Text>
        </J6Dialog>
        <J6Button text={copied ? 'Hide the notice' : 'Copy'} onPress={() => setCopied(!copied)} />
        <div style={{ position: 'fixed', top: 0, left: 0, zIndex: 10, pointerEvents: 'none' }}>
          <J6Alert showAlert={copied} iconUrl="check" copyCodeText="Copied" />
        </div>
      </Specimen>
    </>
  );
}
