/*
 * Keeps the uuid of the chosen product and loads the product whenever that uuid changes. A
 * selection in the search sheet closes the sheet and sets the uuid, which starts the next load.
 */
import { useState } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { GoodsSearchSheet } from '#community/components/goods/GoodsSearchSheet.tsx';
import { loadProduct } from '#recommendations/data/loadProduct.ts';
import { useAPI } from '#recommendations/data/useAPI.ts';
import { apiStates } from '#utils/hooks/useAsync.ts';

interface Options {
  initialUuid?: string;
  startsSearching?: boolean;
  pageSource?: string;
  sheetStyle?: StyleProp<ViewStyle>;
}

/** The product of a review. It is missing while it loads and after a failure. The page renders `sheet`. */
export function useProductChoice({ initialUuid = '', startsSearching = false, pageSource, sheetStyle }: Options) {
  const [chosenUuid, setChosenUuid] = useState(initialUuid);
  const [isSearching, setSearching] = useState(startsSearching);
  // A sheet that is open from the start appears without animation; once it has been closed, later
  // ones slide in.
  const [slidesIn, setSlidesIn] = useState(false);
  // An empty uuid means that no product is chosen, so nothing is loaded.
  const { result, status, loading, retry } = useAPI(loadProduct, [chosenUuid], ([uuid]) => uuid !== '');
  const failed = status === apiStates.ERROR;

  const closeSheet = () => {
    setSearching(false);
    setSlidesIn(true);
  };
  const choose = (goodsUuid: string) => {
    closeSheet();
    // Choosing the same product leaves the uuid unchanged and starts no load, so after a failure
    // it has to retry explicitly.
    if (goodsUuid !== chosenUuid) setChosenUuid(goodsUuid);
    else if (failed) retry();
  };
  return {
    product: result,
    loading,
    failed,
    retry,
    search(): void {
      Keyboard.dismiss();
      setSearching(true);
    },
    sheet: isSearching && (
      <GoodsSearchSheet
        pageSource={pageSource}
        shouldPlayAnimation={slidesIn}
        style={sheetStyle}
        onGoodsSelect={choose}
        onPressClose={closeSheet}
      />
    ),
  };
}
