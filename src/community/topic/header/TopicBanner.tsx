/*
 * Draws a banner from the topic's configuration: an optional picture behind a centred column of
 * logo, title, disclaimer and description. A part shows only if its field is filled, and missing
 * colours fall back to local ones.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { BannerConfig } from '#api/records.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import { BoldText, Text } from '#components/j6/Text.tsx';
import { BannerLogo } from '#img/banner_logo.tsx';

/** The banner above a topic, in colours that the server chooses. */
export function TopicBanner({ config }: { config?: BannerConfig | null }) {
  if (!config) return null;
  const { backgroundImage, backgroundImageAspectRatio: aspectRatio, foregroundColor } = config;
  // The later entry wins, so the server's colour replaces `darkText`; null adds nothing.
  const text = [styles.text, foregroundColor ? { color: foregroundColor } : null];
  // The picture needs its aspect ratio, since the style gives it a width but no height: a ratio of
  // 2 makes it 200 high at a width of 400. The texts use ternaries because `&&` would leave an
  // empty string directly in a `View`, which React Native does not allow.
  return (
    <View style={[styles.banner, { backgroundColor: config.backgroundColor || '#ffffff' }]}>
      {backgroundImage && aspectRatio ? (
        <Image source={{ uri: backgroundImage }} resizeMode="cover" style={[styles.background, { aspectRatio }]} />
      ) : null}
      <View style={styles.body}>
        {config.showNivoLogo && <BannerLogo color={foregroundColor || J6Colors.nivoPurple} />}
        {config.title ? <BoldText style={[styles.title, text]}>{config.title}</BoldText> : null}
        {config.disclaimer ? <Text style={[styles.disclaimer, text]}>{config.disclaimer}</Text> : null}
        {config.description ? (
          <MarkdownText markdown={config.description} style={styles.description} textStyle={text} />
        ) : null}
      </View>
    </View>
  );
}

/**
 * The picture is positioned absolutely, so the body alone sets the banner's height, and `overflow`
 * clips a picture that is taller.
 */
const styles = StyleSheet.create({
  banner: { overflow: 'hidden' },
  background: { position: 'absolute', top: 0, width: '100%' },
  body: { alignItems: 'center', paddingTop: 100, paddingHorizontal: 25, paddingBottom: 20 },
  text: { textAlign: 'center', color: J6Colors.darkText },
  title: { fontSize: 28, lineHeight: 34 },
  disclaimer: { marginTop: 16, fontSize: 12 },
  description: { marginTop: 16 },
});
