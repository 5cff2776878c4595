import type { ReactNode } from 'react';
import { Dimensions, type StyleProp, type View, type ViewStyle } from 'react-native';
import type { PageContextValue } from '#app/contexts.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { checkPageContext, PageLists, publishForPage } from '#components/overlay/PageLists.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { waitXSecond } from '#utils/promises.ts';
import { uniqueId } from '#utils/uniqueId.ts';

/** The ref value of the view that a tooltip points at. */
export type Anchor = Pick<View, 'measure'>;

/** A rectangle on the screen. */
export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Appearance {
  width: number;
  height: number | 'auto';
  /** The bubble's vertical distance from the line at its anchor. */
  offsetY: number;
  pointerShape: 'arrow' | 'square';
  backgroundColor: string;
  textColor: string;
  contentStyle: StyleProp<ViewStyle>;
}

export interface TooltipOptions extends Partial<Appearance> {
  /** A queued tooltip with the same key is replaced, and keeps its position in the queue. */
  key?: string;
  /** Rendered instead of the text and the button. */
  contentView?: ReactNode;
  /** The button's label; without one there is no button. */
  action?: string;
  onPressAction?: () => void;
  onPressAnchorView?: () => void;
  onDismiss?: () => void;
}

export interface TooltipEntry extends Appearance, PageContextValue, Omit<TooltipOptions, keyof Appearance> {
  key: string;
  message: string;
  layout: Rectangle;
}

const defaultAppearance: Appearance = {
  width: 230,
  height: 'auto',
  offsetY: 20,
  pointerShape: 'arrow',
  backgroundColor: J6Colors.darkText,
  textColor: J6Colors.white,
  contentStyle: { padding: 16 },
};

/** The tooltips of each page; the first one is shown. */
export const DATA = new PageLists<TooltipEntry>();

/** Polls every 50 ms until there is a value, eleven times at most. */
async function poll<Value>(
  read: () => Value | null | undefined | Promise<Value | undefined>,
): Promise<Value | undefined> {
  for (let attempt = 0; attempt < 11; attempt += 1) {
    await waitXSecond(0.05);
    const value = await read();
    if (value) return value;
  }
  return undefined;
}

const measure = (anchor: Anchor): Promise<Rectangle> =>
  new Promise((resolve) =>
    anchor.measure((_x, _y, width, height, pageX, pageY) => resolve({ x: pageX, y: pageY, width, height })),
  );

function isOnScreen({ x, y, width, height }: Rectangle): boolean {
  const window = Dimensions.get('window');
  return x >= 0 && x <= window.width && y >= 0 && y <= window.height && Boolean(x || y || width || height);
}

/** Queues a page's tooltips. Callers track whether the user has seen one before. */
export const Tooltip = {
  /**
   * Waits for the anchor to mount and stop moving. Resolves to the tooltip's key, or to undefined if the wait timed
   * out.
   */
  async show(
    page: PageContextValue,
    message: string,
    getAnchor: () => Anchor | null | undefined,
    options: TooltipOptions = {},
  ): Promise<string | undefined> {
    Tooltip.checkContext(page);
    const anchor = await Tooltip.loopObtainAnchorView(getAnchor);
    const layout = anchor && (await Tooltip.measureAnchorView(anchor));
    if (!layout) return undefined;
    const key = options.key || uniqueId();
    Tooltip.pushData({ ...defaultAppearance, ...options, ...page, message, layout, key });
    publishForPage(J6PubSubEvents.SHOW_TOOLTIP, page);
    return key;
  },
  /** Removes the tooltip that the page shows. */
  dismiss(page: PageContextValue): void {
    Tooltip.dismissTooltipByKey(page);
  },
  dismissTooltipByKey(page: PageContextValue, key?: string): void {
    Tooltip.checkContext(page);
    Tooltip.popData(page, key);
    publishForPage(J6PubSubEvents.DISMISS_TOOLTIP, page);
  },

  loopObtainAnchorView: async (getAnchor: () => Anchor | null | undefined): Promise<Anchor | undefined> =>
    getAnchor() ?? poll(getAnchor),
  measureAnchorView: (anchor: Anchor): Promise<Rectangle | undefined> => Tooltip.loopMeasureAnchorView(anchor),
  loopMeasureAnchorView(anchor: Anchor): Promise<Rectangle | undefined> {
    let last = { x: 0, y: 0 };
    return poll(async () => {
      // React Native never calls back for an unmounted view.
      const place = await Promise.race([measure(anchor), waitXSecond(0.05)]);
      if (!place || !isOnScreen(place)) return undefined;
      const hasSettled = place.x === last.x && place.y === last.y;
      last = place;
      return hasSettled ? place : undefined;
    });
  },

  pushData(entry: TooltipEntry): void {
    const list = DATA.of(entry) ?? [];
    const index = list.findIndex(({ key }) => key === entry.key);
    if (index < 0) DATA.add(entry, entry);
    else list[index] = entry;
  },
  popData(page: PageContextValue, key?: string): void {
    const entry = DATA.take(page, (queued) => !key || queued.key === key);
    entry?.onDismiss?.();
  },
  checkContext: (page: PageContextValue | null | undefined): void => checkPageContext(page, 'showTooltip'),
};
