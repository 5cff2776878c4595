/*
 * Shows the page on which a registry item is added or edited, and decides what stands in its place
 * when there is nothing to edit. The state of the item lives in the editor hook: the bar's
 * controls call its `save` and `leave`, and the form reads and changes the item through the same
 * object. Only the visibility of the price sheet is kept here. The form asks for the sheet, and
 * the sheet's result goes back into the editor as `init_price`.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { MaskActivityIndicator } from '#common/MaskActivityIndicator.tsx';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { PageErrorPrompt } from '#common/PageErrorPrompt.tsx';
import { TitledPage } from '#common/TitledPage.tsx';
import { PageErrorBoundary } from '#community/PageErrorBoundary.tsx';
import { AndroidSoftInputMode } from '#components/j6/AndroidSoftInputMode.ts';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { ItemForm } from './ItemForm.tsx';
import { RemovedItem } from './img/removed_item.tsx';
import { openingPrice } from './itemPrices.ts';
import { PriceInputSheet } from './PriceInputSheet.tsx';
import { type EditItemProps, useItemEditor } from './useItemEditor.ts';

/** Adds a product to the registry with its details, or changes an item. Leaving by the bar saves too. */
export function EditRegistryItemPage(props: EditItemProps) {
  // Runs once for each opening of the page, outside the editor, so a reload of the item does not
  // log a second impression. The resize mode lets the window shrink above the Android keyboard,
  // which gives the form a new layout to scroll by.
  useOnMount(() => {
    AppInfo.setAndroidInputSoftMode(AndroidSoftInputMode.SOFT_INPUT_ADJUST_RESIZE);
    BrAppInfo.log(LoggingData.PAGE_IMPRESSION_NIVO_REGISTRY_EDIT_ITEM, { page_source: props.pageSource });
  });
  return (
    <PageErrorBoundary>
      <Editor {...props} />
    </PageErrorBoundary>
  );
}

/**
 * Kept apart from the page component so that the error boundary is its parent: a boundary catches
 * errors from its children, not from the component that renders it.
 */
function Editor(props: EditItemProps) {
  const editor = useItemEditor(props);
  const { isAdding, stored, item, goods, offers, loading } = editor;
  const [editingPrice, setEditingPrice] = useState(false);

  if (isAdding && !goods?.uuid) return <PageErrorPrompt />;
  // While the item is still loading, the form is shown under the activity indicator; the error
  // view comes only once loading has ended without a stored item.
  if (!isAdding && !stored && !loading) return <NetworkErrorView showClose onRefresh={editor.reload} />;
  if (stored?.time_removed) return <Removed />;

  const action = isAdding ? 'Add' : 'Save';
  const isAndroid = Platform.OS === 'android';
  return (
    <TitledPage
      title={isAdding ? `Add to ${RegistryStr.registry}` : 'Edit Item'}
      rightBtnIconOrText={action}
      onPressRightBtn={editor.save}
      onPressClose={editor.leave}
    >
      {isAndroid && (
        <J6Button text={action} style={styles.raised} textStyle={styles.raisedText} onPress={editor.save} />
      )}
      <ItemForm editor={editor} onPressPrice={() => setEditingPrice(true)} />
      {loading && <MaskActivityIndicator />}
      {editingPrice && (
        <PriceInputSheet
          show
          initPrice={openingPrice(offers, item.init_price)}
          onDismiss={() => setEditingPrice(false)}
          onDone={(init_price) => {
            // The sheet is unmounted here rather than hidden, so its next opening starts from the
            // price of that moment.
            setEditingPrice(false);
            editor.change({ init_price });
          }}
        />
      )}
    </TitledPage>
  );
}

function Removed() {
  return (
    <View style={styles.removed}>
      <SemiboldText style={styles.removedTitle}>This item has been removed!</SemiboldText>
      <RemovedItem />
      <Text accessibilityRole="button" style={styles.goBack} onPress={() => NativeNavigator.popOrDismiss()}>
        Go back
      </Text>
    </View>
  );
}

/**
 * The raised button is rendered before the form, so it needs `zIndex` and `elevation` to stay
 * above it.
 */
const styles = StyleSheet.create({
  raised: {
    position: 'absolute',
    top: 10,
    right: 8,
    width: 72,
    height: 36,
    zIndex: 1,
    elevation: 8,
    borderRadius: 4,
    backgroundColor: 'white',
  },
  raisedText: { fontSize: 16 },
  removed: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, backgroundColor: 'white' },
  removedTitle: { fontSize: 18 },
  goBack: { padding: 12, fontSize: 16, color: J6Colors.nivoPurple, textDecorationLine: 'underline' },
});
