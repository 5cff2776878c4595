/*
 * Lays out the fields of a registry item: title, picture, price, quantity, must-have mark,
 * category and note. It holds no copy of the item: each edit goes to the editor's `change` as a
 * small patch, and the new value comes back through `item`. Local state covers only what the
 * editor need not know, namely the title as typed, whether the title is open for typing, and the
 * offset of the notes for scrolling. When adding, the price can be pressed; when editing, the
 * buying options and the control for removal appear instead.
 */
import { useRef, useState } from 'react';
import { type TextInput as NativeTextInput, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { GoodsImage } from '#common/GoodsImage.tsx';
import { QXKeyboardAvoidingView } from '#community/components/composer/QXKeyboardAvoidingView.tsx';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { decodeHtmlTags } from '#utils/html.ts';
import { BuyingOptions } from './BuyingOptions.tsx';
import { ItemPrice } from './ItemPrice.tsx';
import { priceEntries } from './itemPrices.ts';
import { QuantityStepper } from './QuantityStepper.tsx';
import { EDIT_PAGE_SOURCE, type ItemEditor } from './useItemEditor.ts';

/**
 * Counted in characters and enforced by the input field itself.
 */
const MAX_NOTE = 400;

export function ItemForm({ editor, onPressPrice }: { editor: ItemEditor; onPressPrice(): void }) {
  const { isAdding, item, goods, offers, categories, change } = editor;
  const component = useAnalyticsComponent();
  const scroller = useRef<ScrollView>(null);
  const note = useRef<NativeTextInput>(null);
  // A ref rather than state, because a new offset needs no render; it is read only at the moment
  // of scrolling.
  const notesTop = useRef(0);
  // Set to true only by a press on the plain text that platforms other than iOS show. On iOS it
  // therefore stays false, and the always present field does not open the keyboard by itself.
  const [editingTitle, setEditingTitle] = useState(false);
  // The typed title is kept undecoded: decoding would remove "<3" or a trailing space from the field.
  const [typedTitle, setTypedTitle] = useState<string>();
  // With `??`, a title that the user has cleared stays empty. With `||` the field would jump back
  // to the product's title as soon as its last character was deleted.
  const title = typedTitle ?? decodeHtmlTags(item.goods_title || goods?.title);

  // The page name is looked up at the press, and the picture changes only when the picker hands
  // back a `uri`.
  const pickImage = () =>
    PageNav.openImagePicker(true, { pageSource: AppInfo.currentPageName(component) }, (_, { uri }) =>
      change({ goods_image: uri }),
    );

  function toggleMustHave() {
    BrAppInfo.log(LoggingData.NIVO_REGISTRY_MUST_HAVE, {
      page_source: EDIT_PAGE_SOURCE,
      tgt_uuid: item.uuid,
      category: item.category_uuid,
    });
    // The mark is stored as 0 or 1, not as a boolean, so an unset value also becomes 1 at the
    // first press.
    change({ must_have: item.must_have ? 0 : 1 });
  }

  // Offers the categories by ascending `ordinal`. The array is copied first because `sort` works
  // in place and would reorder the editor's own list during a press. Each entry of the dialog
  // changes nothing but `category_uuid`.
  const chooseCategory = () =>
    NativeNavigator.popDialog(
      [...categories]
        .sort((a, b) => a.ordinal - b.ordinal)
        .map(({ uuid, name }) => ({ title: name, action: () => change({ category_uuid: uuid }) })),
    );

  // Brings the notes to the top of the view, but only while the note has the focus. It is called
  // both on focus and on each new layout of the scroll view: the keyboard may shrink the view only
  // after the focus, and a scroll made before that could stop short. The check keeps other
  // layouts, such as the first one, from moving the page.
  const scrollToNotes = () => {
    if (note.current?.isFocused()) scroller.current?.scrollTo({ y: notesTop.current, animated: true });
  };

  // With `keyboardShouldPersistTaps="handled"`, a press on a button works at the first tap while
  // the keyboard is open, instead of only closing the keyboard.
  return (
    <QXKeyboardAvoidingView style={styles.fill}>
      <ScrollView
        ref={scroller}
        onLayout={scrollToNotes}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {Platform.OS === 'ios' || editingTitle ? (
          <TextInput
            accessibilityLabel="Title"
            autoFocus={editingTitle}
            returnKeyType="done"
            value={title}
            onChangeText={(goods_title) => {
              // Both calls are needed: the local text is what the field shows, and the patch is
              // what gets saved. With the patch alone, the field would show the decoded title
              // again after every key.
              setTypedTitle(goods_title);
              change({ goods_title });
            }}
            onSubmitEditing={() => setEditingTitle(false)}
            onBlur={() => setEditingTitle(false)}
            style={styles.title}
          />
        ) : (
          <Text accessibilityRole="button" numberOfLines={1} style={styles.title} onPress={() => setEditingTitle(true)}>
            {title}
          </Text>
        )}
        <View style={styles.summary}>
          <GoodsImage brItem={item} goods={goods} containerStyle={styles.frame} imageStyle={styles.image}>
            <Touchable
              accessibilityRole="button"
              accessibilityLabel="Change picture"
              hitSlop={touchArea(36)}
              style={styles.camera}
              onPress={pickImage}
            >
              <Icon name="add-photo" size={20} color="white" />
            </Touchable>
          </GoodsImage>
          <View style={styles.details}>
            <ItemPrice
              entries={priceEntries(offers, item.init_price, isAdding)}
              onPress={isAdding ? onPressPrice : undefined}
            />
            <View style={styles.choices}>
              <View style={styles.choice}>
                <Text style={styles.label}>Want</Text>
                <QuantityStepper quantity={item.quantity ?? 1} onChange={(quantity) => change({ quantity })} />
              </View>
              <View style={styles.divider} />
              <Touchable
                accessibilityRole="checkbox"
                aria-checked={Boolean(item.must_have)}
                style={styles.choice}
                onPress={toggleMustHave}
              >
                <Text style={styles.label}>Must Have</Text>
                <Icon name="heart-filled" color={item.must_have ? '#ff538d' : J6Colors.border} />
              </Touchable>
            </View>
          </View>
        </View>
        {categories.length > 0 && (
          <Touchable accessibilityRole="button" style={styles.category} onPress={chooseCategory}>
            <SemiboldText style={styles.heading}>Category</SemiboldText>
            <Text numberOfLines={1} style={styles.categoryName}>
              {editor.category?.name}
            </Text>
            <Icon name="chevron-down" size={18} color={J6Colors.grey} />
          </Touchable>
        )}
        <View
          style={styles.notes}
          onLayout={({ nativeEvent }) => {
            // The offset is relative to the scroll content, since this view is its direct child,
            // so it can serve as a scroll position unchanged. A wrapper around this view would
            // break that.
            notesTop.current = nativeEvent.layout.y;
          }}
        >
          <SemiboldText style={styles.heading}>Notes to friends and families:</SemiboldText>
          <TextInput
            ref={note}
            multiline
            scrollEnabled={false}
            maxLength={MAX_NOTE}
            placeholder="Optional. Let your gift givers know what size or color you would like."
            value={item.note ?? ''}
            onChangeText={(note) => change({ note })}
            onFocus={() => {
              // This may be too early when the keyboard is not up yet; the scroll view's
              // `onLayout` then repeats the scroll.
              scrollToNotes();
              setEditingTitle(false);
            }}
            style={styles.note}
          />
        </View>
        {!isAdding && goods && <BuyingOptions goods={goods} offers={offers} />}
        {!isAdding && (
          <Text accessibilityRole="button" style={styles.remove} onPress={editor.askToRemove}>
            {`Remove from ${RegistryStr.registry}`}
          </Text>
        )}
      </ScrollView>
    </QXKeyboardAvoidingView>
  );
}

/**
 * `alignSelf` on the frame keeps it from stretching to the height of the details beside it, which
 * would move the camera button away from the picture's corner.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 48 },
  title: { paddingVertical: 16, paddingHorizontal: 0, fontSize: 18 },
  summary: { flexDirection: 'row', gap: 16, marginBottom: 20 },
  frame: { alignSelf: 'flex-start' },
  image: { width: 120, height: 120 },
  camera: {
    position: 'absolute',
    right: 2,
    bottom: 2,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000066',
  },
  details: { flex: 1, justifyContent: 'space-between' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  choice: { alignItems: 'center', gap: 8 },
  label: { fontSize: 14, color: J6Colors.lightText },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: J6Colors.border },
  heading: { fontSize: 16 },
  category: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 52,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: J6Colors.border,
  },
  categoryName: { flex: 1, fontSize: 16, textAlign: 'right' },
  notes: { gap: 10, paddingVertical: 16, borderTopWidth: StyleSheet.hairlineWidth, borderColor: J6Colors.border },
  note: {
    minHeight: 100,
    padding: 12,
    fontSize: 15,
    textAlignVertical: 'top',
    borderRadius: 8,
    backgroundColor: J6Colors.grayBg,
  },
  remove: {
    marginTop: 16,
    padding: 12,
    fontSize: 16,
    textAlign: 'center',
    color: J6Colors.highlightRed,
    textDecorationLine: 'underline',
  },
});
