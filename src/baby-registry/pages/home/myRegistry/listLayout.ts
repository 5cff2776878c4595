import { PixelRatio, Platform } from 'react-native';
import { iosStatusBarHeight } from '#utils/screen.ts';

export const COUNT_BAR_HEIGHT = 44;
export const HEADER_HEIGHT = 58;
export const FIRST_ROW_HEIGHT = 114;
export const ROW_HEIGHT = 132;
export const FOOTER_HEIGHT = 10;
export const separatorHeight = (): number => 1 / PixelRatio.get();

/** The list's distance from the top of the screen, below the title bar and the tabs. */
export const topLine = (): number => 80 + iosStatusBarHeight();

/**
 * A y position inside a header that sticks to the top. `topLine` lacks the bars' borders and Android's taller title
 * bar.
 */
export const stickingLine = (): number => topLine() + 2 + (Platform.OS === 'android' ? 12 : 0);

/** The offset of a row from the bottom of its section's header. */
const rowStart = (row: number) => row && FIRST_ROW_HEIGHT + (row - 1) * ROW_HEIGHT + row * separatorHeight();

/** Places a cell of a section list, which counts each section's header, rows and footer. The filler follows the sections. */
export function getItemLayout(sections: readonly { data: readonly unknown[] }[], index: number, fillerHeight: number) {
  let offset = COUNT_BAR_HEIGHT;
  let cell = index;
  for (const { data } of sections) {
    if (cell === 0) return { length: HEADER_HEIGHT, offset, index };
    offset += HEADER_HEIGHT;
    if (cell <= data.length) {
      return { length: cell === 1 ? FIRST_ROW_HEIGHT : ROW_HEIGHT, offset: offset + rowStart(cell - 1), index };
    }
    offset += data.length && rowStart(data.length) - separatorHeight();
    if (cell === data.length + 1) return { length: FOOTER_HEIGHT, offset, index };
    offset += FOOTER_HEIGHT;
    cell -= data.length + 2;
  }
  return { length: fillerHeight, offset, index };
}
