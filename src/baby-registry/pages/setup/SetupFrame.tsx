/*
 * Lays out a setup form: a navigation bar, then a scroll view with an optional banner, picture and
 * headline above the fields passed as children. It has no state; the page decides when saving is
 * possible and what lies over the form. The overlay is drawn after the keyboard-avoiding part and
 * outside it, so it can cover the title bar too.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { QXKeyboardAvoidingView } from '#community/components/composer/QXKeyboardAvoidingView.tsx';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import type { Picture } from '#img/picture.tsx';
import { Color } from '#nivo-ui/Color.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';

interface Props {
  title: string;
  /**
   * False removes the Save button instead of greying it out, so the page itself has to tell the
   * user what is missing.
   */
  canSave: boolean;
  onSave: () => void;
  banner?: ReactNode;
  /**
   * Turns the banner into a button.
   */
  onPressBanner?: () => void;
  /**
   * A component, not an element, because the frame sets its size. It is destructured under a
   * capitalised name, which JSX needs to treat it as a component.
   */
  picture?: Picture;
  headline?: string;
  /** Rendered over the whole page. */
  overlay?: ReactNode;
  children: ReactNode;
}

/** The title bar, header and scrolling form of a setup page. */
export function SetupFrame({ banner, onPressBanner, picture: HeaderPicture, headline, ...props }: Props) {
  const bannerText = <Text style={styles.bannerText}>{banner}</Text>;
  // With keyboardShouldPersistTaps set to "handled", a tap on a control works at once while the
  // keyboard is open; otherwise the first tap would just close the keyboard.
  return (
    <View style={styles.page}>
      <QXKeyboardAvoidingView>
        <NavigationBarVSimple
          title={props.title}
          rightBtnIconOrText={props.canSave ? 'Save' : undefined}
          onPressRightBtn={props.onSave}
        />
        <ScrollView keyboardDismissMode="on-drag" keyboardShouldPersistTaps="handled">
          {onPressBanner ? (
            <Pressable accessibilityRole="button" style={styles.banner} onPress={onPressBanner}>
              {bannerText}
            </Pressable>
          ) : banner ? (
            <View style={styles.banner}>{bannerText}</View>
          ) : null}
          <View style={[styles.form, { paddingBottom: 24 + iosSafeBottomPadding() }]}>
            {HeaderPicture && <HeaderPicture width={120} height={120} style={styles.picture} />}
            {headline ? (
              <SemiboldText accessibilityRole="header" style={styles.headline}>
                {headline}
              </SemiboldText>
            ) : null}
            {props.children}
          </View>
        </ScrollView>
      </QXKeyboardAvoidingView>
      {props.overlay}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  banner: { paddingHorizontal: 20, paddingVertical: 12, backgroundColor: Color.GreenAppleBg },
  bannerText: { fontSize: 14, lineHeight: 20 },
  form: { gap: 12, paddingHorizontal: 20, paddingTop: 12 },
  picture: { alignSelf: 'center', marginTop: 12 },
  headline: { marginBottom: 8, fontSize: 20, lineHeight: 26, textAlign: 'center' },
});
