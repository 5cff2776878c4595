/*
 * Supplies the rows of a photo form: a thumbnail with its caption, a switch, and a pressable
 * section with a value. They hold no state of their own; values come in through props and changes
 * go back through callbacks, so the caller has to feed a changed caption or switch back in.
 */
import type { ReactNode, Ref } from 'react';
import { type TextInput as Input, StyleSheet, View } from 'react-native';
import { RoundCheckBox } from '#community/components/composer/RoundCheckBox.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon, type IconName } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { ResizeImage } from '#components/j6/J6Image.tsx';
import { Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { ComposerConstants } from '#utils/ElementUtils.ts';

interface CaptionRowProps {
  /**
   * Without it the thumbnail shows an icon for adding a photo.
   */
  imageUri?: string;
  /**
   * Changes the thumbnail's label and adds the Preview strip; a press calls onPressImage either
   * way.
   */
  isVideo: boolean;
  onPressImage: () => void;
  inputRef: Ref<Input>;
  caption: string;
  autoFocus: boolean;
  onChangeCaption: (text: string) => void;
}

export function CaptionRow(props: CaptionRowProps) {
  const { imageUri, isVideo, onPressImage, inputRef, caption, autoFocus, onChangeCaption } = props;
  // The caption wraps over several lines, but blurAndSubmit makes the return key close the
  // keyboard instead of starting a new line.
  return (
    <View style={[styles.captionRow, styles.line]}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={isVideo ? 'Preview' : 'Choose a photo'}
        activeOpacity={0.7}
        style={styles.thumbnail}
        onPress={onPressImage}
      >
        {imageUri ? (
          <ResizeImage source={{ uri: imageUri }} style={StyleSheet.absoluteFill} />
        ) : (
          <Icon name="add-photo" size={32} color={J6Colors.grey} />
        )}
        {isVideo && <Text style={styles.preview}>Preview</Text>}
      </Touchable>
      <TextInput
        ref={inputRef}
        value={caption}
        placeholder="Write a caption..."
        placeholderTextColor="#BDBDBD"
        maxLength={ComposerConstants.TITLE_MAX_LENGTH}
        multiline
        autoFocus={autoFocus}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        underlineColorAndroid="transparent"
        style={styles.caption}
        onChangeText={onChangeCaption}
      />
    </View>
  );
}

export function SwitchRow(props: { text: string; isChecked: boolean; onClick: (isChecked: boolean) => void }) {
  // The styles come after the spread props, so they apply whatever the props hold.
  return <RoundCheckBox {...props} style={styles.switch} textStyle={styles.switchText} />;
}

interface SectionRowProps {
  icon: IconName;
  title: string;
  value?: string;
  hasArrow?: boolean;
  /** A line under the row. */
  details?: string;
  onPress: () => void;
}

/**
 * The value's text is rendered even without a value, because its flex of 1 fills the row and keeps
 * the arrow at the right edge. An empty details string gives null, as React Native does not allow
 * a bare string outside a Text.
 */
export function SectionRow({ icon, title, value, hasArrow, details, onPress }: SectionRowProps): ReactNode {
  return (
    <Touchable accessibilityRole="button" activeOpacity={0.6} style={styles.section} onPress={onPress}>
      <View style={styles.sectionRow}>
        <Icon name={icon} size={20} />
        <Text style={styles.sectionTitle}>{title}</Text>
        <Text numberOfLines={1} style={styles.value}>
          {value}
        </Text>
        {hasArrow && <Icon name="chevron-right" size={20} color={J6Colors.grey} />}
      </View>
      {details ? <Text style={styles.details}>{details}</Text> : null}
    </Touchable>
  );
}

/**
 * Some sizes depend on each other. The details are indented by 30, the icon's 20 plus the title's
 * margin of 10, which lines them up with the title. The caption is as tall as the thumbnail, 100,
 * and the thumbnail's hidden overflow clips the photo and the Preview strip to its rounded
 * corners.
 */
const styles = StyleSheet.create({
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: J6Colors.border },
  captionRow: { flexDirection: 'row', gap: 12, padding: 16 },
  thumbnail: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 100,
    height: 100,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: J6Colors.gray,
  },
  preview: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: 13,
    lineHeight: 24,
    color: 'white',
    textAlign: 'center',
    backgroundColor: '#00000088',
  },
  caption: { flex: 1, height: 100, padding: 0, fontSize: 16, textAlignVertical: 'top' },
  switch: { height: 48, paddingHorizontal: 14 },
  switchText: { marginLeft: 8, fontSize: 16 },
  section: { paddingHorizontal: 16, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: J6Colors.border },
  sectionRow: { flexDirection: 'row', alignItems: 'center', height: 52 },
  sectionTitle: { marginHorizontal: 10, fontSize: 16 },
  value: { flex: 1, fontSize: 16, color: J6Colors.nivoPurple, textAlign: 'right' },
  details: { marginLeft: 30, marginBottom: 14, fontSize: 14, color: J6Colors.lightText },
});
