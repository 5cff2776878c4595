/*
 * Collects the address for gifts, or the wish not to share one. The address is edited in local
 * state seeded from the store, the sharing answer in a pref draft. Save sends the answer first and
 * then the address, provided it is complete or a stored one has been cleared. Error messages are
 * worked out from the address at each render, with requiresAll deciding whether empty fields
 * count. A single overlay value drives the state list and both cards, so at most one of them is
 * open.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { useAppSelector } from '#app/store.ts';
import { getBrShippingInfo, getBrUuid } from '#baby-registry/data/brSelectors.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import type { BRShippingInfo } from '#baby-registry/data/records.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { updateBrPrefs, updateBrShippingInfo } from '#baby-registry/data/registryThunks.ts';
import { J6CheckBox } from '#components/j6/J6CheckBox.tsx';
import { SemiboldText } from '#components/j6/Text.tsx';
import { PickListModal } from '#components/overlay/PickListModal.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { formatUSPhone, unFormatUSPhone } from '#utils/common/StringUtil.ts';
import { ShippingPicture } from './img/setupPictures.tsx';
import { NoticeCard } from './NoticeCard.tsx';
import { SetupFrame } from './SetupFrame.tsx';
import { type AddressField, EMPTY_ADDRESS, isCleared, messageOf, passes } from './shippingRules.ts';
import { STATE_NAMES } from './stateNames.ts';
import { usePrefDraft } from './usePrefDraft.ts';
import { useSetupForm } from './useSetupForm.ts';
import { ValidateButton } from './ValidateButton.tsx';
import { ValidateTextInput } from './ValidateTextInput.tsx';

const SHOW_ADDRESS = PrefQuestionId.ID_SHOW_SHIPPING_INFO;
const ADVICE = 'We recommend sharing your address so Nivo knows where to send your presents. ';
const PRIVACY = `${ADVICE}\nYour shipping information will not be shared or used for other purposes. It will only be used for your gift shipping.`;
/**
 * A function, so the word for the registry is read when the card is shown and not when the module
 * loads.
 */
const notSharingText = () =>
  `Please be aware that if you decide not to share your shipping address with your gift givers, the gift givers will simply need to have your information themselves. \nYou can either share your shipping address individually, or through us here. Your gift shipping information will not be used for other purpose. Your address will be only visible through your private ${RegistryStr.registry} link.`;

export function ShippingInfoPageClass() {
  // The callback asks for the promo dialog, and it runs after the page has closed.
  const save = useSetupForm(
    LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_VERIFY_SHIPPING,
    LoggingData.BUTTON_CLICK_NIVO_REGISTRY_VERIFY_SHIPPING,
    () => J6PubSub.publish(J6PubSubEvents.SHOW_BR_PROMO_DIALOG, { reason: 'shipping_address_filled' }),
  );
  const { draft, withAnswer, setAnswer } = usePrefDraft([SHOW_ADDRESS]);
  const br_uuid = useAppSelector(getBrUuid);
  const user_id = useAppSelector((state) => state.currentUser?.id);
  const stored = useAppSelector(getBrShippingInfo);
  // Read from the store at the first render only, so later store changes do not overwrite what is
  // being typed. A new record starts with the registry and user ids, which are then sent along
  // with the typed fields.
  const [address, setAddress] = useState<Partial<BRShippingInfo>>(stored ?? { ...EMPTY_ADDRESS, br_uuid, user_id });
  // While this is false, empty fields pass, so an untouched form still offers Save. Pressing it
  // turns the required messages on.
  const [requiresAll, setRequiresAll] = useState(false);
  const [overlay, setOverlay] = useState<'states' | 'privacy' | 'not-sharing'>();
  // Native inputs by field name, for moving the focus. Filling a ref object causes no render.
  const inputs = useRef<Partial<Record<AddressField, TextInput | null>>>({}).current;
  // A missing answer counts as sharing.
  const declines = draft[SHOW_ADDRESS]?.answer === 'no';

  // Builds on the latest state, so two changes in one batch both survive.
  const change = (name: AddressField, text: string) => setAddress((old) => ({ ...old, [name]: text }));
  const field = (name: AddressField) => ({
    value: address[name] ?? '',
    errorMsg: messageOf(address, name, requiresAll),
  });
  // Builds the props of a typed field. With a next field the return key moves the focus there and
  // the keyboard stays up; without one it closes the keyboard. City leads straight to the ZIP
  // code, because the state is a button with nothing to type into.
  const input = (name: AddressField, next?: AddressField) =>
    ({
      ...field(name),
      autoCapitalize: 'words',
      // React passes null when the input unmounts, and the optional call to focus then does
      // nothing.
      ref: (element: TextInput | null) => {
        inputs[name] = element;
      },
      returnKeyType: next ? 'next' : 'done',
      submitBehavior: next ? 'submit' : 'blurAndSubmit',
      onSubmitEditing: () => next && inputs[next]?.focus(),
      onChangeText: (text: string) => change(name, text),
    }) as const;

  // The keyboard would otherwise stay up in front of the card. The state list is opened without
  // this helper, since ValidateButton dismisses the keyboard itself.
  const openCard = (card: typeof overlay) => {
    Keyboard.dismiss();
    setOverlay(card);
  };
  const closeOverlay = () => setOverlay(undefined);
  const pickState = (name: string) => {
    change('state', name);
    closeOverlay();
  };
  // Runs when the card is confirmed, so tapping the box alone does not tick it. Resetting
  // requiresAll takes the required messages away, as the address is no longer asked for. Unticking
  // needs no card and sets the answer straight back to "yes".
  const decline = () => {
    closeOverlay();
    setRequiresAll(false);
    setAnswer(SHOW_ADDRESS, 'no');
  };

  const onSave = () => {
    // Passes true directly, because a requiresAll set below is not visible until the next render.
    const isComplete = passes(address, true);
    if (!declines) setRequiresAll(true);
    // Declining gets past this gate: an incomplete address then does not block the save, it is
    // just left out of it.
    if (!declines && !isComplete) return;
    // A uuid marks a record that is already stored. Clearing its fields and declining sends the
    // cleared address, which replaces the stored one. If just the city is removed, the address is
    // neither complete nor cleared, so it is not sent.
    const erasesStored = Boolean(address.uuid) && isCleared(address);
    // With no sharing answer yet, the first complete save records "yes". A step that is false is
    // skipped.
    save({
      type: declines ? 'save_not_to_share' : 'save_complete',
      steps: [
        updateBrPrefs([draft[SHOW_ADDRESS] ?? withAnswer(SHOW_ADDRESS, 'yes')]),
        (isComplete || erasesStored) && updateBrShippingInfo(address),
      ],
    });
  };

  // Order matters for the phone field: its own value and onChangeText come after the spread and
  // replace the general ones. The state thus holds 5550101234 while the field shows (555)
  // 010-1234, and the maximum of 14 counts the formatted characters.
  return (
    <SetupFrame
      title="Your shipping info"
      canSave={declines || passes(address, requiresAll)}
      onSave={onSave}
      banner={
        <>
          {ADVICE}
          <SemiboldText style={styles.more}>{'View more >'}</SemiboldText>
        </>
      }
      onPressBanner={() => openCard('privacy')}
      picture={ShippingPicture}
      headline="Where would you like your gifts sent?"
      overlay={
        <>
          {overlay === 'states' && <PickListModal names={STATE_NAMES} onPick={pickState} onClose={closeOverlay} />}
          {overlay === 'privacy' && <NoticeCard title="Address Privacy" text={PRIVACY} onConfirm={closeOverlay} />}
          {overlay === 'not-sharing' && <NoticeCard text={notSharingText()} onConfirm={decline} />}
        </>
      }
    >
      <ValidateTextInput {...input('full_name', 'address_line1')} placeholder="Full Name" />
      <ValidateTextInput {...input('address_line1', 'address_line2')} placeholder="Address Line 1" />
      <ValidateTextInput {...input('address_line2', 'city')} placeholder="Address Line 2 (Optional)" />
      <ValidateTextInput {...input('city', 'zip')} placeholder="City" />
      <View style={styles.halves}>
        <ValidateButton
          {...field('state')}
          placeholder="State"
          style={styles.half}
          onPress={() => setOverlay('states')}
        />
        <ValidateTextInput
          {...input('zip', 'phone')}
          placeholder="ZIP Code"
          type="number-pad"
          maxLength={5}
          style={styles.half}
        />
      </View>
      <ValidateTextInput
        {...input('phone')}
        placeholder="Phone Number"
        type="phone-pad"
        maxLength={14}
        value={formatUSPhone(address.phone ?? '')}
        onChangeText={(text) => change('phone', unFormatUSPhone(text))}
      />
      <J6CheckBox
        isChecked={declines}
        rightText="I prefer not to share "
        rightTextStyle={styles.declineText}
        style={styles.decline}
        onClick={() => (declines ? setAnswer(SHOW_ADDRESS, 'yes') : openCard('not-sharing'))}
      />
    </SetupFrame>
  );
}

const styles = StyleSheet.create({
  more: { fontSize: 14, textDecorationLine: 'underline' },
  halves: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  decline: { minHeight: 44 },
  declineText: { fontSize: 16 },
});
