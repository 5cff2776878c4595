/*
 * Provides the picture, text and switch rows of a settings form. The rows hold no value
 * themselves: they show what the props give them and report changes through callbacks, so the
 * caller owns the state. Text and switch rows also use their label as the accessibility label,
 * which is how the controls can be found by name.
 */
import { Platform, StyleSheet, Switch, type SwitchProps, type TextInputProps, View } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { ProfilePhoto } from '#common/avatar/ProfilePhoto.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useIsMounted } from '#utils/hooks/useIsMounted.ts';

interface PhotoRowProps {
  label: string;
  uri?: string;
  round?: boolean;
  onPicked(uri: string): void;
}

export function PhotoRow({ label, uri, round, onPicked }: PhotoRowProps) {
  const component = useAnalyticsComponent();
  const isMounted = useIsMounted();
  // A round photo of 46 gets a radius of 23 and becomes a circle. The other kind is a square of 45
  // with corners of 5.
  const size = round ? 46 : 45;
  // The page name is read at the press, not while rendering.
  const pick = () =>
    PageNav.openImagePicker(true, { pageSource: AppInfo.currentPageName(component) }, (_images, image) => {
      // The picker may answer after the row is gone. Passing the image on then would put it into
      // the edit buffer after the form had cleared it.
      if (isMounted()) onPicked(image.uri);
    });
  return (
    <Touchable accessibilityRole="button" style={[styles.row, styles.photoRow]} onPress={pick}>
      <Text style={[styles.text, styles.fill]}>{label}</Text>
      <View style={[styles.photo, { width: size, height: size, borderRadius: round ? size / 2 : 5 }]}>
        <ProfilePhoto uri={uri} size={size} />
      </View>
    </Touchable>
  );
}

/** The label is beside the field on iOS, and above it on Android. */
export function TextRow({
  label,
  showLabel = true,
  ...input
}: TextInputProps & { label: string; showLabel?: boolean }) {
  const isIos = Platform.OS === 'ios';
  // The caller's props are spread after the defaults, so a placeholder of its own replaces the
  // label, while a style would be overridden by the one that follows. With showLabel off the field
  // still keeps its accessibility label. Multiline fields turn on correction and sentence
  // capitals, and turn off inner scrolling.
  return (
    <View style={isIos ? styles.row : styles.stack}>
      {showLabel && <Text style={isIos ? [styles.text, styles.labelBeside] : styles.labelAbove}>{label}</Text>}
      <TextInput
        accessibilityLabel={label}
        placeholder={label}
        placeholderTextColor={J6Colors.grey}
        autoCorrect={Boolean(input.multiline)}
        autoCapitalize={input.multiline ? 'sentences' : 'none'}
        scrollEnabled={!input.multiline}
        {...input}
        style={[styles.text, styles.input, isIos && styles.fill, input.multiline && styles.threeLines]}
      />
    </View>
  );
}

/**
 * The remaining switch props, such as value and onValueChange, go straight to the control.
 */
export const SwitchRow = ({ label, ...control }: SwitchProps & { label: string }) => (
  <View style={styles.row}>
    <Text style={[styles.text, styles.fill]}>{label}</Text>
    <Switch accessibilityLabel={label} {...control} />
  </View>
);

/**
 * threeLines comes to 3 * 22 + 20 = 86: three lines of 22 plus the input's vertical padding of 10
 * above and below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 15 },
  stack: { paddingTop: 10, paddingHorizontal: 15 },
  photoRow: { height: 62 },
  photo: { overflow: 'hidden' },
  fill: { flex: 1 },
  text: { fontSize: 16, color: J6Colors.darkText },
  labelBeside: { width: 110 },
  labelAbove: { fontSize: 13, color: J6Colors.lightText },
  input: { paddingVertical: 10, paddingHorizontal: 0 },
  threeLines: { minHeight: 3 * 22 + 20, lineHeight: 22, textAlignVertical: 'top' },
});
