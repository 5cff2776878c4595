/*
 * Draws the top of a weekly report: the background picture under a dark shade, the title, the
 * week, and a white panel with the tag's icon. Colours and pictures come from the resolved report,
 * while getWeekTitle works out the week's text from the date. The close button is drawn over all
 * of this, and is exported so that it can also be shown without the header.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { BoldText, SemiboldText, Text } from '#components/j6/Text.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
import { getWeekTitle } from './getWeekTitle.ts';
import type { WeeklyReport } from './resolveReport.ts';

export function ReportHeader({ report, date }: { report: WeeklyReport; date?: string }) {
  // resolveReport falls back to a default colour, so themeColor is set even when the digest has
  // none. The picture and the tag may be missing, and are then left out.
  const { backgroundUrl, themeColor, tag } = report;
  return (
    <View style={{ backgroundColor: themeColor }}>
      {backgroundUrl ? <Image source={{ uri: backgroundUrl }} style={StyleSheet.absoluteFill} /> : null}
      <View style={[styles.shade, { paddingTop: iosStatusBarHeight() + 52 }]}>
        <BoldText accessibilityRole="header" style={[styles.text, styles.title]}>
          POPULAR RECOMMENDATIONS
        </BoldText>
        <SemiboldText style={styles.text}>{getWeekTitle(date).toUpperCase()}</SemiboldText>
        <Text style={styles.text}>The best recommendations from Nivo community curated for you, every week.</Text>
        <View style={styles.panel}>
          {tag?.icon_url ? <Image source={{ uri: tag.icon_url }} style={styles.tagIcon} /> : null}
        </View>
      </View>
      <ReportCloseButton color={themeColor} />
    </View>
  );
}

/**
 * Being absolute, the button takes no room in the layout. It ends 12 + 28 = 40 below the status
 * bar, which keeps it clear of the title, whose padding is 52.
 */
export const ReportCloseButton = ({ color }: { color: string }) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel="Close"
    hitSlop={touchArea(28)}
    style={[styles.close, { top: iosStatusBarHeight() + 12 }]}
    onPress={() => NativeNavigator.popOrDismiss()}
  >
    <Icon name="close" size={18} color={color} />
  </Touchable>
);

/**
 * Where two styles are combined, the later wins: the title is 28 high, not the 16 of text.
 */
const styles = StyleSheet.create({
  shade: { gap: 10, backgroundColor: 'rgba(0, 0, 0, 0.35)' },
  text: { marginHorizontal: 36, fontSize: 16, color: 'white', textAlign: 'center' },
  title: { marginHorizontal: 24, fontSize: 28 },
  panel: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    height: 72,
    marginTop: 24,
    borderTopLeftRadius: 36,
    borderTopRightRadius: 36,
    backgroundColor: 'white',
  },
  tagIcon: { width: 48, height: 48, borderRadius: 12 },
  close: {
    position: 'absolute',
    left: 16,
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: 14,
    backgroundColor: 'white',
  },
});
