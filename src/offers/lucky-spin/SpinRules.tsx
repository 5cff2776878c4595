/*
 * Shows the rules below the machine: a prompt, a heading set into a dashed line, and three
 * numbered rules. The last of them ends in the support address, which opens a mail.
 */
import { Platform, StyleSheet, View } from 'react-native';
import { supportEmail } from '#app/settings.ts';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { DashLine } from './img/scenery.tsx';

export function SpinRules() {
  // A platform other than iOS gets the Google wording.
  const store = Platform.OS === 'ios' ? 'Apple App Store' : 'Google play';
  return (
    <View style={styles.rules}>
      <SemiboldText style={styles.prompt}>1 FREE spin a day! So come back daily!</SemiboldText>
      <View style={styles.divider}>
        <DashLine style={styles.dashes} />
        <BoldText accessibilityRole="header" style={styles.heading}>
          RULE
        </BoldText>
      </View>
      <Rule number={1} text="Each user gets 1 lucky spin per day." />
      <Rule number={2} text={`${store} is not a sponsor or involved in this lucky spin in any manner.`} />
      <Rule number={3} text="Have questions? Contact us at " email={supportEmail} />
    </View>
  );
}

/**
 * The number has a column of its own, so wrapped lines align with the text and not with the
 * number. The address is a Text nested in the rule's Text, which lets it flow on in the same line
 * while taking its own presses.
 */
function Rule({ number, text, email }: { number: number; text: string; email?: string }) {
  return (
    <View style={styles.rule}>
      <Text style={[styles.faint, styles.number]}>{`${number}. `}</Text>
      <Text style={[styles.faint, styles.text]}>
        {text}
        {email && (
          <Text
            accessibilityRole="link"
            style={[styles.faint, styles.link]}
            onPress={() => NativeNavigator.openURL(`mailto:${email}`)}
          >
            {email}
          </Text>
        )}
      </Text>
    </View>
  );
}

/**
 * The dashes are taken out of the layout, and the divider centres them behind the heading. The
 * picture is 280 wide with a gap from 105 to 175, so the word has 70 points.
 */
const styles = StyleSheet.create({
  rules: { gap: 6, paddingHorizontal: 32 },
  prompt: { fontSize: 16, textAlign: 'center', color: '#ffe27a' },
  divider: { alignItems: 'center', justifyContent: 'center', marginVertical: 8 },
  dashes: { position: 'absolute' },
  heading: { fontSize: 16, color: 'white' },
  rule: { flexDirection: 'row' },
  faint: { fontSize: 14, color: 'rgba(255,255,255,0.7)' },
  number: { minWidth: 20 },
  text: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
