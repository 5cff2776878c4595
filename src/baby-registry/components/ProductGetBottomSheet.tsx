import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { GoodsItemRecord, GoodsRecord } from '../../api/records';
import type { AppDispatch } from '../../app/ConfigureStore';
import type { PageContextValue } from '../../app/contexts';
import { UnilogInfoManager, useAnalyticsComponent } from '../../app/UnilogInfoManager';
import { Icon } from '../../components/Icon';
import { J6Colors } from '../../components/j6/J6Colors';
import { BoldText, LightText, SemiboldText, Text } from '../../components/j6/Text';
import { Modal } from '../../components/modal/Modal';
import { PRODUCT_GET_BOTTOM_SHEET } from '../../components/modal/ModalRegister';
import type { ModalProps } from '../../components/modal/ModalStack';
import { LoggingData } from '../../logging/LoggingData';
import { AppInfo } from '../../native-modules/AppInfo';
import { appendGoodsCountInfo, getGoodsItemPriceText } from '../../utils/prices';
import { openStoreLink } from '../data/affiliateLinks';
import { fetchUserCreatedBabyRegistryStatusIfNeed } from '../data/partnerStoreStatus';
import { ChannelIcon } from './ChannelIcon';
import { GoodsImage } from './GoodsImage';

interface Props extends ModalProps {
  goods: GoodsRecord;
  pageSource: string;
}

/** Every store's offer of one product; a tap leaves the app for the store. */
export function ProductGetBottomSheet({ goods, pageSource, ...modal }: Props) {
  const component = useAnalyticsComponent();
  const dispatch = useDispatch<AppDispatch>();

  useEffect(() => {
    dispatch(fetchUserCreatedBabyRegistryStatusIfNeed()).catch(() => {});
    AppInfo.log(LoggingData.PAGE_IMP_PRODUCT_RECOM_PLATFORM_PURCHASE_SELECT_CARD, {
      page_source: pageSource,
      tgt_uuid: goods.goods_uuid,
    });
  }, [dispatch, pageSource, goods.goods_uuid]);

  const buy = (offer: GoodsItemRecord) => {
    AppInfo.log(LoggingData.BTN_CLCK_PRODUCT_RECOM_BUY_LINK_SELECT, {
      page_source: pageSource,
      type: offer.channel_type,
      entity_uuid: offer.goods_item_uuid,
      tgt_uuid: offer.goods_uuid,
    });
    openStoreLink(offer, UnilogInfoManager.genPageSource(component, 'buy-btn'));
  };

  return (
    <View style={styles.sheet}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel="Close"
        style={styles.close}
        onPress={() => Modal.popup(modal)}
      >
        <Icon name="close" size={16} color="white" />
      </TouchableOpacity>
      <View style={styles.product}>
        <GoodsImage goods={goods} style={styles.picture} />
        <View style={styles.facts}>
          <LightText numberOfLines={1}>{goods.brand}</LightText>
          <SemiboldText numberOfLines={1} style={styles.title}>
            {goods.title}
          </SemiboldText>
          <LightText numberOfLines={1}>{appendGoodsCountInfo(goods)}</LightText>
        </View>
      </View>
      {goods.goods_items?.map((offer) => (
        <TouchableOpacity
          key={offer.goods_item_uuid}
          accessibilityRole="button"
          style={styles.offer}
          onPress={() => buy(offer)}
        >
          <ChannelIcon goodsItem={offer} />
          <Text numberOfLines={1} style={styles.callToAction}>
            {offer.cta_text}
          </Text>
          <BoldText>{getGoodsItemPriceText(offer)}</BoldText>
          <Icon name="chevron-right" size={20} color={J6Colors.grey} />
        </TouchableOpacity>
      ))}
    </View>
  );
}

/** Shows the sheet on a page; without a product there is nothing to show. */
ProductGetBottomSheet.show = (
  page: PageContextValue,
  goods: GoodsRecord | null | undefined,
  pageSource: string,
  onPopup?: () => void,
): void => {
  if (goods) Modal.showModal(page, PRODUCT_GET_BOTTOM_SHEET, { goods, pageSource }, { onPopup });
};

const styles = StyleSheet.create({
  sheet: { padding: 16 },
  close: {
    alignSelf: 'flex-end',
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgb(216, 216, 216)',
  },
  product: { flexDirection: 'row', alignItems: 'center', marginTop: 8, marginBottom: 16 },
  picture: { borderRadius: 16, borderWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  facts: { flex: 1, marginLeft: 16 },
  title: { marginVertical: 4, fontSize: 16 },
  offer: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    marginBottom: 12,
    paddingHorizontal: 8,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: J6Colors.border,
  },
  callToAction: { flex: 1, marginHorizontal: 8 },
});
