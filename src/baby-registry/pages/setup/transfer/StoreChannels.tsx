/*
 * Lists the stores a registry can be transferred from and reports the one tapped. The rows are
 * drawn from a constant table, in its order, and the whole entry goes to `onPress`. The component
 * keeps no state and opens nothing itself, so what happens with the link is up to the caller.
 */
import { Image, ScrollView, StyleSheet } from 'react-native';
import { imageHost, storeSites } from '#app/settings.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { ICChevron } from '#components/system-icons/systemIcons.tsx';

export interface StoreChannel {
  title: string;
  icon: string;
  /** The store's page for finding a registry. */
  link: string;
  /**
   * Serves as the row's React key and as the `target_type` of the click event. It must therefore
   * be unique in the table, and changing one also changes what is logged.
   */
  unilog_code: string;
}

const IMAGES = `${imageHost}/assets/registry/transfer`;

/**
 * A new entry here is enough to add a row. The hosts come from the settings and only the paths are
 * fixed here, so a link follows whatever site is configured for its store.
 */
const CHANNELS: StoreChannel[] = [
  {
    title: 'Amazon',
    icon: `${IMAGES}/circle_amazon.png`,
    link: `${storeSites.amazon}/baby-reg/mobile-search-results`,
    unilog_code: 'amazon',
  },
  {
    title: 'Target',
    icon: `${IMAGES}/circle_target.png`,
    link: `${storeSites.target}/gift-registry/search-results`,
    unilog_code: 'target',
  },
  {
    title: 'buybuy BABY',
    icon: `${IMAGES}/circle_buybuybaby.png`,
    link: `${storeSites.buybuybaby}/store/giftregistry/registry-search-guest?q=&fq=&scrollTop=false&rows=10&start=0&searchMode=byName`,
    unilog_code: 'buybuybaby',
  },
];

/**
 * The caller gets the full channel because it needs both the link to open and the code to log.
 */
export function StoreChannels({ onPress }: { onPress(channel: StoreChannel): void }) {
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Image source={{ uri: `${IMAGES}/intro.png` }} style={styles.intro} />
      <SemiboldText accessibilityRole="header" style={styles.heading}>
        Which registry would you like to transfer from?
      </SemiboldText>
      {CHANNELS.map((channel) => (
        <Touchable
          key={channel.unilog_code}
          accessibilityRole="button"
          style={styles.row}
          onPress={() => onPress(channel)}
        >
          <Image source={{ uri: channel.icon }} style={styles.logo} />
          <SemiboldText style={styles.title}>{channel.title}</SemiboldText>
          <ICChevron direction="right" tintColor={J6Colors.grey} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

/**
 * `content` styles the scrolled content rather than the scroll view, so the padding scrolls along
 * with the rows. In a row, the title's `flex: 1` takes up the free width and pushes the chevron to
 * the right edge.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 24 },
  intro: { alignSelf: 'center', width: 200, height: 136, borderRadius: 12 },
  heading: { marginVertical: 12, fontSize: 22, lineHeight: 28, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: J6Colors.grayBg,
  },
  logo: { width: 32, height: 32 },
  title: { flex: 1, fontSize: 17 },
});
