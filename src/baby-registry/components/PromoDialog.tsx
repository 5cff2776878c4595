import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import type { Picture } from '#img/picture.tsx';
import { ButtonV2 } from '#nivo-ui/ButtonV2.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { SemiboldText, Text } from '#nivo-ui/Text.tsx';

interface Props {
  /** The artwork, which fills the dialog's width. */
  Picture: Picture;
  buttonText: string;
  onPress: () => void;
  /** When set, the dialog shows a button to decline. */
  onNotNow?: () => void;
  title?: string;
  text?: string;
  children?: ReactNode;
}

/** The white box of the registry's invitations and notices. */
export function PromoDialog({ Picture, title, text, buttonText, onPress, onNotNow, children }: Props) {
  return (
    <View style={styles.box}>
      <View style={styles.picture}>
        <Picture width="100%" height="100%" />
      </View>
      <View style={styles.content}>
        {title && (
          <SemiboldText accessibilityRole="header" style={styles.title}>
            {title}
          </SemiboldText>
        )}
        {text && <Text style={styles.text}>{text}</Text>}
        {children}
        <ButtonV2
          type="contained"
          text={buttonText}
          upperCase={false}
          textStyle={styles.buttonText}
          onPress={onPress}
        />
        {onNotNow && (
          <Touchable accessibilityRole="button" hitSlop={touchArea(64, 28)} onPress={onNotNow}>
            <SemiboldText style={styles.notNow}>Not now</SemiboldText>
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', borderRadius: 14, backgroundColor: 'white', overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 2 },
  content: { padding: 24, gap: 16 },
  title: { fontSize: 20, lineHeight: 26, textAlign: 'center', color: Color.DarkText },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: Color.DarkText },
  buttonText: { fontSize: 17, letterSpacing: 0 },
  notNow: { paddingVertical: 4, fontSize: 16, textAlign: 'center', color: Color.Purple },
});
