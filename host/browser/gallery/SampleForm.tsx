/*
 * Shows two validated text fields and a button in one small sign-up form. The form's `control`
 * ties both fields to the same state, and the failed rules flow back to each field through
 * `errors`.
 */
import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { QXValidTextInput } from '#nivo-ui/fields/QXValidTextInput.tsx';
import { ActionButton } from '#nivo-ui/PillButton.tsx';

interface Values {
  nickname: string;
  password: string;
}

/**
 * Gives true if `describe` is left out and the text holds a digit, otherwise the wording of the
 * rule: `abc1` gives true, but the wording when `describe` is set.
 */
const hasDigit = (text: string, describe?: boolean) => (!describe && /\d/.test(text)) || 'Contains a digit';

export function SampleForm({ onSubmit }: { onSubmit: (values: Values) => void }) {
  // `all` collects every failed rule of a field in `types`, which both fields read. By default the
  // form stops at the first failed rule and leaves `types` out.
  const { control, handleSubmit, formState } = useForm<Values>({ mode: 'onChange', criteriaMode: 'all' });
  return (
    <View style={{ gap: 12 }}>
      <QXValidTextInput
        control={control}
        name="nickname"
        label="Nickname"
        prefix="@"
        defaultValue=""
        rules={{ required: 'Choose a nickname', maxLength: { value: 12, message: 'Too long' } }}
        errors={formState.errors.nickname?.types}
      />
      <QXValidTextInput
        control={control}
        name="password"
        label="Password"
        defaultValue=""
        secureTextEntry
        displayAllValidateResult
        rules={{ required: true, minLength: 8, validate: { hasDigit } }}
        errors={formState.errors.password?.types}
      />
      <ActionButton text="Sign up" onPress={() => handleSubmit((values) => onSubmit(values))()} />
    </View>
  );
}
