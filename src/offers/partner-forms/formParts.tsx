/*
 * Provides the text styles, links, pictures and folding sections from which the partner forms
 * build their content. The text parts share `textStyles` and let a caller's style override it,
 * except that a link keeps its own colour because that style is applied last.
 */
import { type ReactNode, useState } from 'react';
import { Image, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import type { SizedPicture } from '#img/picture.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { SemiboldText, Text } from '#nivo-ui/Text.tsx';
import { followLinkOutside } from '#utils/contentLinks.ts';
import { STEP_PICTURES } from './img/sharedPictures.tsx';

interface TextProps {
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

export const Paragraph = ({ style, children }: TextProps) => (
  <Text style={[textStyles.paragraph, style]}>{children}</Text>
);
export const SmallPrint = ({ style, children }: TextProps) => <Text style={[textStyles.small, style]}>{children}</Text>;

/** A link inside `SmallPrint`, or inside a text of the size that `style` gives. */
export const OutsideLink = ({ url, style, children }: TextProps & { url: string }) => (
  <Text accessibilityRole="link" style={[textStyles.small, style, styles.link]} onPress={() => followLinkOutside(url)}>
    {children}
  </Text>
);

/** Fills the width at the artwork's aspect ratio. The image at `uri` replaces the artwork. */
export function FullWidthPicture(props: { picture: SizedPicture; uri?: string; style?: ViewStyle }) {
  // Renamed with a capital because JSX treats a lowercase tag as a built-in element. The box takes
  // its proportions from the artwork even when `uri` is set: a 414 by 200 picture at a width of
  // 207 is 100 high, and a remote image of another shape is cropped to that.
  const { picture: Artwork, uri, style } = props;
  return (
    <View style={style}>
      <View style={{ width: '100%', aspectRatio: Artwork.size.width / Artwork.size.height }}>
        {uri ? <Image source={{ uri }} style={StyleSheet.absoluteFill} /> : <Artwork width="100%" height="100%" />}
      </View>
    </View>
  );
}

export function FoldingSection({ title, children }: { title: string; children: ReactNode }) {
  // Sections start folded. Folding one again unmounts its children, so any state inside them is
  // lost.
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.section}>
      <Touchable
        accessibilityRole="button"
        aria-expanded={isOpen}
        style={styles.header}
        onPress={() => setOpen(!isOpen)}
      >
        <SemiboldText style={styles.title}>{title.toUpperCase()}</SemiboldText>
        <View style={isOpen && styles.turned}>
          <Icon name="chevron-down" size={20} color={Color.Purple} />
        </View>
      </Touchable>
      {isOpen && <View style={styles.sectionBody}>{children}</View>}
    </View>
  );
}

/** Up to four numbered lines. */
export function Steps({ lines }: { lines: string[] }) {
  // The pictures set the limit: three lines get numbers 1 to 3, while a fifth line would have no
  // picture and would not be shown. The lines also serve as keys, so they must differ from each
  // other.
  return STEP_PICTURES.slice(0, lines.length).map((StepPicture, index) => (
    <View key={lines[index]} style={styles.step}>
      <StepPicture />
      <Paragraph style={styles.stepText}>{lines[index]}</Paragraph>
    </View>
  ));
}

/**
 * Exported so that text outside these components, such as a link within a paragraph, can match
 * their size.
 */
export const textStyles = StyleSheet.create({
  paragraph: { fontSize: 15, lineHeight: 21 },
  small: { fontSize: 12, lineHeight: 17, color: Color.Steel },
});

/**
 * `turned` flips the chevron to point up while a section is open.
 */
const styles = StyleSheet.create({
  link: { color: Color.Purple },
  section: { borderBottomWidth: 1, borderBottomColor: Color.Border },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingBottom: 12 },
  title: { flex: 1, fontSize: 14, color: Color.Purple },
  turned: { transform: [{ rotate: '180deg' }] },
  sectionBody: { gap: 12, paddingBottom: 16 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  stepText: { flex: 1 },
});
