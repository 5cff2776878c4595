/*
 * Shows a product search sheet on demand and puts the chosen product into a rich editor. The
 * returned handler opens the sheet by setting state, and `sheet` is `false` until then. A
 * selection closes it, inserts the product and reports to the caller, in that order.
 */
import { type RefObject, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { GoodsSearchSheet } from '#community/components/goods/GoodsSearchSheet.tsx';
import type { J6RichEditorHandle } from './editor/J6RichEditor.tsx';

interface Options {
  sheetStyle?: StyleProp<ViewStyle>;
  onInserted?(goodsUuid: string): void;
}

/** Connects the "Products" button to an editor. The page renders `sheet`. */
export function useGoodsTool(editor: RefObject<J6RichEditorHandle | null>, { sheetStyle, onInserted }: Options) {
  const [pickingGoods, setPickingGoods] = useState(false);
  const close = () => setPickingGoods(false);
  const insert = (goodsUuid: string) => {
    close();
    editor.current?.insertGoodsElement(goodsUuid);
    // Reported even if the editor's ref is empty and nothing was inserted.
    onInserted?.(goodsUuid);
  };
  return {
    onInsertGoods: () => setPickingGoods(true),
    sheet: pickingGoods && (
      <GoodsSearchSheet shouldPlayAnimation style={sheetStyle} onGoodsSelect={insert} onPressClose={close} />
    ),
  };
}
