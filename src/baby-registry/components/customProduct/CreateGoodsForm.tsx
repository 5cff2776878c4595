/*
 * Collects a product name and address in a bottom sheet, checks them and has the service create
 * the product. Edits go into values; the first press on Save turns on checking at each edit, and
 * creation starts once both fields are filled and the address is valid. The button is disabled
 * while saving. The created product is handed to onGoodsCreated, and closing the sheet is left to
 * the owner.
 */
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, type TextInputProps, View } from 'react-native';
import { BottomSheet } from '#baby-registry/components/BottomSheet.tsx';
import { SheetHeader } from '#baby-registry/components/SheetHeader.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { ICXmark } from '#components/j6/ICXmark.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { validateHttpLink } from '#utils/common/RegUtil.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { Channels, type StoreChannel } from './Channels.tsx';
import { type CreatedGoods, useCreateGoods } from './useCreateGoods.ts';

export interface CreateGoodsFormProps {
  shouldShow: boolean;
  autoFocus?: boolean;
  showChannels?: boolean;
  onSelfDismissOrReqClose: () => void;
  onGoodsCreated: (created: CreatedGoods) => void;
  onPressChannel?: (channel: StoreChannel) => void;
}

const EMPTY = { title: '', link: '' };
/**
 * True marks a faulty field: an empty title gives title: true.
 */
const errorsOf = ({ title, link }: typeof EMPTY) => ({ title: !title, link: !validateHttpLink(link) });

/** The sheet that creates a product from a name and a web address. */
export function CreateGoodsForm({ onSelfDismissOrReqClose, onGoodsCreated, ...props }: CreateGoodsFormProps) {
  const [values, setValues] = useState(EMPTY);
  const [errors, setErrors] = useState({ title: false, link: false });
  const [submitted, setSubmitted] = useState(false);
  // Runs on success, and resetting submitted lets a form that stays open begin the next product
  // without errors at each edit. After a failure the callback is not called, so the values remain
  // for another try.
  const [create, saving] = useCreateGoods((created) => {
    onGoodsCreated(created);
    setSubmitted(false);
  });
  const isFilled = Boolean(values.title && values.link);

  // Values are stored trimmed, but the inputs get no value prop, so the visible text keeps its
  // spaces. " Quilt " is stored as "Quilt", and a name made of spaces counts as empty.
  const change = (field: keyof typeof EMPTY) => (text: string) => {
    const changed = { ...values, [field]: text.trim() };
    setValues(changed);
    // The check takes changed because values still holds the state from before this edit.
    if (submitted) setErrors(errorsOf(changed));
  };
  const save = () => {
    setSubmitted(true);
    // With a field empty, this press sets no error, but submitted is already true, so the next
    // edit shows what is wrong.
    if (!isFilled) return;
    const found = errorsOf(values);
    setErrors(found);
    // An empty title has been ruled out above, so the address is all that can still fail.
    if (!found.link) create(values);
  };

  // A press beside the fields dismisses the keyboard. The wrapper is marked as not accessible so
  // that screen readers reach the fields and buttons inside it one by one.
  return (
    <BottomSheet show={props.shouldShow} onDismiss={onSelfDismissOrReqClose}>
      <Pressable
        accessible={false}
        style={[styles.form, { paddingBottom: iosSafeBottomPadding() }]}
        onPress={() => Keyboard.dismiss()}
      >
        <SheetHeader
          title="Add Product"
          closeSide="left"
          closeIcon={<ICXmark size={16} tintColor={J6Colors.lightText} />}
          onClose={onSelfDismissOrReqClose}
        />
        <Field
          placeholder="Add product name"
          autoCapitalize="sentences"
          autoFocus={props.autoFocus}
          error={errors.title && 'Invalid Name'}
          onChangeText={change('title')}
        />
        <Field
          placeholder="Add product URL"
          autoCapitalize="none"
          autoCorrect={false}
          error={errors.link && 'Invalid URL'}
          onChangeText={change('link')}
        />
        <Touchable
          accessibilityRole="button"
          aria-busy={saving}
          disabled={saving}
          style={[styles.save, isFilled && !saving ? styles.ready : styles.dimmed]}
          onPress={save}
        >
          <SemiboldText style={styles.saveText}>{saving ? 'Saving' : 'Save'}</SemiboldText>
        </Touchable>
        {props.showChannels && <Channels showHintText onPressChannel={props.onPressChannel} />}
      </Pressable>
    </BottomSheet>
  );
}

/**
 * The placeholder doubles as the accessible name. Props placed after the spread win, so a caller
 * cannot turn off multiline or replace the style. error is the message itself, or false when there
 * is none.
 */
function Field({ error, ...input }: TextInputProps & { error: string | false }) {
  return (
    <View style={styles.field}>
      <TextInput
        {...input}
        multiline
        accessibilityLabel={input.placeholder}
        style={[styles.input, error && styles.invalid]}
      />
      {error && (
        <Text accessibilityRole="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 16 },
  field: { minHeight: 68, marginHorizontal: 8 },
  input: { maxHeight: 96, paddingVertical: 10, fontSize: 16, borderBottomWidth: 1, borderColor: J6Colors.border },
  invalid: { borderColor: Color.Red },
  error: { marginTop: 4, fontSize: 12, color: Color.Red },
  save: { height: 48, margin: 8, marginBottom: 16, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  ready: { backgroundColor: J6Colors.nivoPurple, elevation: 2 },
  dimmed: { backgroundColor: J6Colors.nivoPurple40 },
  saveText: { fontSize: 17, color: 'white' },
});
