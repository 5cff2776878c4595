/*
 * Draws the onboarding's banner, a picture with centered hints over it, and a variant with a
 * question as heading below. The picture comes first and is positioned absolutely, so the hints
 * paint over it and the purple background shows until it has loaded.
 */
import { Image, StyleSheet, View } from 'react-native';
import { imageHost } from '#app/settings.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';

/**
 * The hint's text is also its React key, so the hints of one banner must differ.
 */
export function OnboardingBanner({ hints }: { hints: string[] }) {
  const uri = `${imageHost}/assets/rn/prodrecomm/onboarding/onboarding-banner.png`;
  return (
    <View style={styles.banner}>
      <Image source={{ uri }} style={StyleSheet.absoluteFill} />
      {hints.map((hint) => (
        <Text key={hint} style={styles.hint}>
          {hint}
        </Text>
      ))}
    </View>
  );
}

/** The banner of the two recommendation steps, with the question under it. */
export function QuestionHeading({ title }: { title?: string }) {
  // Without a title the heading stays empty and the banner still shows.
  return (
    <>
      <OnboardingBanner hints={['Based on your interest, recommend products that would benefit the community!']} />
      <SemiboldText accessibilityRole="header" numberOfLines={3} style={styles.question}>
        {title}
      </SemiboldText>
    </>
  );
}

const styles = StyleSheet.create({
  banner: { height: 100, justifyContent: 'center', gap: 4, backgroundColor: J6Colors.nivoPurple3 },
  hint: { marginHorizontal: 32, fontSize: 16, lineHeight: 19, color: J6Colors.darkText, textAlign: 'center' },
  question: { margin: 24, fontSize: 20, lineHeight: 26, color: 'black', textAlign: 'center' },
});
