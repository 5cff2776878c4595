/*
 * Lets the user write a question, pick two products and post them as a poll. Picking opens a
 * search sheet for one side, and the chosen id is loaded into a full product before it counts.
 * Posting validates the input, saves through `useSave`, then closes the page, announces the new
 * topic on the bus and opens it. While saving, a spinner covers the page in place of the sheet.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { createProductPoll } from '#api/posting.ts';
import type { GoodsRecord } from '#api/records.ts';
import { MaskActivityIndicator } from '#common/MaskActivityIndicator.tsx';
import { ComposerFrame } from '#community/components/composer/ComposerFrame.tsx';
import { savedRecord } from '#community/components/composer/savedRecord.ts';
import { useSave } from '#community/components/composer/useSave.ts';
import { GoodsSearchSheet } from '#community/components/goods/GoodsSearchSheet.tsx';
import { ProductPollOptions } from '#community/components/poll/ProductPollOptions.tsx';
import { fontFace } from '#components/base/fonts.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { TextInput } from '#components/j6/TextInput.tsx';
import { NavigationBarVSimple } from '#components/NavigationBars/NavigationBarVSimple.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { Toast } from '#native-modules/Toast.ts';
import { loadProduct } from '#recommendations/data/loadProduct.ts';
import { captureException } from '#utils/captureException.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';

/**
 * The names double as prop names: the products are spread straight into `ProductPollOptions`.
 */
type Side = 'leftProduct' | 'rightProduct';

/**
 * Measured after trimming, so nine letters and a space are too short.
 */
const MIN_TITLE_LENGTH = 10;

/** The two products. A side keeps its old product until the product last chosen for it has loaded. */
function usePollProducts() {
  const [products, setProducts] = useState<Partial<Record<Side, GoodsRecord>>>({});
  // A ref, because a load that finishes later must compare with the newest choice and not with the
  // one from its own render.
  const chosen = useRef<Partial<Record<Side, string>>>({});
  const choose = (side: Side, goodsUuid: string) => {
    chosen.current[side] = goodsUuid;
    loadProduct(goodsUuid).then((product) => {
      // If A and then B are chosen for one side and A loads last, the ref holds B and A is
      // dropped. Merging into the current state keeps a product that the other side received
      // meanwhile. After a failed load the error is reported and the side stays as it was.
      if (chosen.current[side] === goodsUuid) setProducts((shown) => ({ ...shown, [side]: product }));
    }, captureException);
  };
  return [products, choose] as const;
}

/** Asks the community to choose between two products. */
export function CreateProductPoll({ pageSource }: { pageSource?: string }) {
  const [question, setQuestion] = useState('');
  const [products, choose] = usePollProducts();
  // The side the open sheet is searching for; undefined means that no sheet is open.
  const [searchingFor, setSearchingFor] = useState<Side>();
  useOnMount(() => AppInfo.log(LoggingData.PAGE_IMPRESSION_BABY_REGISTRY_POLL_CREATE, { page_source: pageSource }));

  // The trimmed text is used for the length check as well as for the request.
  const title = question.trim();
  const [save, saving] = useSave(
    async (options: { goods_uuid: string }[], close) => {
      Keyboard.dismiss();
      const request = createProductPoll(title, options, '', false, false);
      const topic = await savedRecord(request, 'topic', 'Failed to post the topic.');
      // Without a saved topic the steps below are skipped, so the page stays open with its input
      // and no event is published.
      if (!topic) return;
      // Closing returns a function that takes the next navigation. It is called last, after the
      // message and the event, to open the new topic.
      const openNext = close();
      Toast.showSuccessMessage('Your topic is successfully posted!');
      J6PubSub.publish(J6PubSubEvents.TOPIC_CREATED, { topic });
      openNext(() => PageNav.openTopic(topic, 'create-topic'));
    },
    { closePage: NativeNavigator.popOrDismiss },
  );
  const saveTopic = () => {
    // These are the loaded products, not the chosen ids: an empty side whose product is still
    // loading counts as missing.
    const [left, right] = [products.leftProduct?.goods_uuid, products.rightProduct?.goods_uuid];
    // Both the Post button and the keyboard's done key lead here, so a repeated press during a
    // save is ignored.
    if (saving) return;
    // The checks run in order and stop at the first problem, so one message is shown at a time.
    // The same product on both sides is refused last, once both are known to exist.
    if (title.length < MIN_TITLE_LENGTH) Toast.showErrorMessage('Sorry, the title is too short.');
    else if (!left || !right) Toast.showErrorMessage('Please add both products for the poll.');
    else if (left === right) Toast.showErrorMessage('Please select a different item.');
    else save([{ goods_uuid: left }, { goods_uuid: right }]);
  };

  const sheet = searchingFor && (
    <GoodsSearchSheet
      shouldPlayAnimation
      pageSource="create_product_poll"
      onGoodsSelect={(goodsUuid) => {
        // Clearing the state closes the sheet, but `searchingFor` in this closure still holds the
        // side for the next line.
        setSearchingFor(undefined);
        choose(searchingFor, goodsUuid);
      }}
      onPressClose={() => setSearchingFor(undefined)}
    />
  );
  return (
    <ComposerFrame
      saving={saving}
      renderBar={(close) => (
        <NavigationBarVSimple
          title="Create a Poll"
          backBtnMode="close"
          rightBtnIconOrText="Post"
          onPressClose={close}
          onPressRightBtn={saveTopic}
        />
      )}
      overlay={saving ? <MaskActivityIndicator /> : sheet}
    >
      <TextInput
        autoFocus
        multiline
        scrollEnabled={false}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        placeholder={'Tap here to enter your question\n(e.g. Which one should I go for?)'}
        placeholderTextColor={J6Colors.grey}
        value={question}
        style={[styles.question, fontFace('semibold')]}
        onChangeText={setQuestion}
        onSubmitEditing={saveTopic}
      />
      <ProductPollOptions
        {...products}
        pageSource="create_product_poll_page"
        style={styles.options}
        onSelectProduct={(isLeft) => setSearchingFor(isLeft ? 'leftProduct' : 'rightProduct')}
      />
    </ComposerFrame>
  );
}

const styles = StyleSheet.create({
  question: {
    minHeight: 48,
    marginTop: 60,
    marginHorizontal: 16,
    padding: 0,
    fontSize: 20,
    lineHeight: 24,
    color: J6Colors.darkText,
    textAlign: 'center',
  },
  options: { marginHorizontal: 16, marginVertical: 24 },
});
