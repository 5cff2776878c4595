/*
 * Shows a row of partner store icons and reports which one was pressed. The whole StoreChannel
 * record goes to onPressChannel, so the receiver has the id, the name, the log type and the search
 * address at hand. No search is opened and no event logged here, and without a callback a press
 * has no effect.
 */
import { StyleSheet, View } from 'react-native';
import { storeSites } from '#app/settings.ts';
import { AmazonIcon, BuybuyBabyIcon, TargetIcon, WalmartIcon } from '#baby-registry/img/storeIcons.tsx';
import { PictureView } from '#components/base/PictureView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { LightText } from '#components/j6/Text.tsx';
import type { Picture } from '#img/picture.tsx';
import { GoodsChannelTypes } from '#utils/recordValues.ts';

export interface StoreChannel {
  /**
   * Serves as the React key in the row, so two stores must not share one.
   */
  channel_id: number;
  /**
   * Also the accessibility label of the icon, which has no text beside it.
   */
  name: string;
  icon_url: Picture;
  log_type: string;
  /** The store's search address, to which the encoded keyword is appended. */
  base_link: string;
}

/**
 * The order here is the order on screen. Each base_link ends where the keyword begins: for "crib"
 * the Target address ends in /s?searchTerm=crib. The buybuy BABY one takes it into the path,
 * giving /store/s/crib, so a slash in the keyword has to be encoded too.
 */
const STORES: StoreChannel[] = [
  {
    channel_id: GoodsChannelTypes.TYPE_AMAZON,
    name: 'Amazon',
    icon_url: AmazonIcon,
    log_type: 'amazon',
    base_link: `${storeSites.amazon}/s?k=`,
  },
  {
    channel_id: GoodsChannelTypes.TYPE_BBBABY,
    name: 'buybuy BABY',
    icon_url: BuybuyBabyIcon,
    log_type: 'buybuybaby',
    base_link: `${storeSites.buybuybaby}/store/s/`,
  },
  {
    channel_id: GoodsChannelTypes.TYPE_TARGET,
    name: 'Target',
    icon_url: TargetIcon,
    log_type: 'target',
    base_link: `${storeSites.target}/s?searchTerm=`,
  },
  {
    channel_id: GoodsChannelTypes.TYPE_WALMART,
    name: 'Walmart',
    icon_url: WalmartIcon,
    log_type: 'walmart',
    base_link: `${storeSites.walmart}/search/?query=`,
  },
];

interface Props {
  showHintText?: boolean;
  onPressChannel?: (channel: StoreChannel) => void;
}

/** The partner stores at which a product can be searched. */
export function Channels({ showHintText, onPressChannel }: Props) {
  return (
    <View style={styles.block}>
      {showHintText && <LightText style={styles.hint}>or try adding this product from:</LightText>}
      <View style={styles.row}>
        {STORES.map((store) => (
          <Touchable
            key={store.channel_id}
            accessibilityRole="button"
            accessibilityLabel={store.name}
            onPress={() => onPressChannel?.(store)}
          >
            <PictureView source={store.icon_url} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12, paddingVertical: 16 },
  hint: { fontSize: 14, textAlign: 'center' },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
});
