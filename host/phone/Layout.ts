import Yoga, { Errata, MeasureMode, type Node } from 'yoga-layout';
import type { PhoneSystem } from '../modules/StandInHost.ts';
import { measureText } from './measureText.ts';
import { isInput, isText, type NativeView, type Props } from './NativeView.ts';
import { applyStyle } from './yogaStyle.ts';

export interface Screen {
  width: number;
  height: number;
  keyboardHeight: number;
  /** How far below the top of the screen an iPhone's sheets begin. */
  sheetTop: number;
}

export const SCREEN: Screen = { width: 414, height: 896, keyboardHeight: 336, sheetTop: 54 };

/** The smallest screens in common use. */
export const SMALL_SCREENS: Record<PhoneSystem, Screen> = {
  ios: { width: 375, height: 667, keyboardHeight: 260, sheetTop: 30 },
  android: { width: 360, height: 640, keyboardHeight: 260, sheetTop: 0 },
};

export const PIXEL_RATIO = 3;

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A view with its frame inside its parent. */
export interface Box {
  view: NativeView;
  frame: Frame;
  parent?: Box;
  children: Box[];
  node: Node;
}

const config = Yoga.Config.create();
config.setErrata(Errata.All);
config.setPointScaleFactor(PIXEL_RATIO);

/** Views that the phone sizes itself. */
const OWN_SIZES: Record<string, Props> = {
  RCTSwitch: { width: 51, height: 31 },
  AndroidSwitch: { width: 47, height: 27 },
  RNDateTimePicker: { minWidth: 120, minHeight: 36 },
};

const isMeasured = (view: NativeView) => isText(view) || isInput(view);
const isLeaf = (view: NativeView) => isMeasured(view) || view.type.startsWith('RNSVGSvgView');

/** The offset by which a view's `transform` moves it, if it has one on this axis. */
export function translation({ props }: NativeView, axis: 'X' | 'Y'): number | undefined {
  const moves = (props.transform ?? []).filter((step: Props) => `translate${axis}` in step);
  return moves.length
    ? moves.reduce((sum: number, step: Props) => sum + (+step[`translate${axis}`] || 0), 0)
    : undefined;
}

/** Whether a view has a window of its own, over the whole screen. */
export const isWindow = ({ type }: NativeView): boolean => type === 'RCTModalHostView';

/** The container or the window of its own in which a box lies. */
export const rootOf = (box: Box): Box => (box.parent && !isWindow(box.view) ? rootOf(box.parent) : box);

/** A box's frame on the screen, with every scroller at its start. */
export function frameOnScreen({ view, frame, parent }: Box): Frame {
  const origin = parent && !isWindow(view) ? frameOnScreen(parent) : { x: 0, y: 0 };
  return {
    ...frame,
    x: origin.x + frame.x + (translation(view, 'X') ?? 0),
    y: origin.y + frame.y + (translation(view, 'Y') ?? 0),
  };
}

/** The layout of one container by Yoga, the phones' own engine. Only what has changed is computed again. */
export class Layout {
  /** The boxes by view tag. */
  readonly boxes = new Map<number, Box>();
  /** The container itself: its frame is its part of the screen, whether or not a keyboard takes some of it. */
  readonly container: Box;

  constructor(
    private readonly screen: Screen,
    top: number,
  ) {
    this.container = {
      view: {
        tag: 0,
        type: 'RootView',
        props: {},
        instance: { type: null, return: null, stateNode: null },
        children: [],
      },
      frame: { x: 0, y: top, width: screen.width, height: screen.height - top },
      children: [],
      node: Yoga.Node.create(config),
    };
  }

  /** Lays the views out above the keyboard, and returns the boxes that are new or have a new frame. */
  update(views: NativeView[], keyboardHeight: number): Box[] {
    const { container } = this;
    container.children = this.syncChildren(container, views);
    container.node.calculateLayout(container.frame.width, container.frame.height - keyboardHeight);
    const changed: Box[] = [];
    const read = (box: Box) => {
      if (!box.node.hasNewLayout()) return;
      box.node.markLayoutSeen();
      const { left: x, top: y, width, height } = box.node.getComputedLayout();
      const old = box.frame;
      box.frame = { x, y, width, height };
      if (x !== old.x || y !== old.y || width !== old.width || height !== old.height) changed.push(box);
      box.children.forEach(read);
    };
    container.children.forEach(read);
    return changed;
  }

  /** Yoga's nodes live outside the garbage-collected heap. */
  free(): void {
    this.container.node.freeRecursive();
  }

  private syncChildren(parent: Box, views: NativeView[]): Box[] {
    const { node, children: old } = parent;
    const boxes = views.map((view) => this.sync(view, parent));
    if (boxes.length === old.length && boxes.every((box, at) => box === old[at])) return old;
    for (const box of old) {
      node.removeChild(box.node);
      if (!boxes.includes(box)) this.remove(box);
    }
    for (const [at, box] of boxes.entries()) node.insertChild(box.node, at);
    return boxes;
  }

  private sync(view: NativeView, parent: Box): Box {
    const known = this.boxes.get(view.tag);
    if (known?.view === view) return known;
    const box = known ?? this.create(view, parent);
    if (known && known.view.props !== view.props) {
      // Styles are copied from a fresh node, so that removed ones return to their defaults.
      const styled = this.styledNode(view);
      box.node.copyStyle(styled);
      styled.free();
    }
    box.view = view;
    if (isMeasured(view)) box.node.markDirty();
    if (!isLeaf(view)) box.children = this.syncChildren(box, view.children);
    return box;
  }

  private create(view: NativeView, parent: Box): Box {
    const box: Box = {
      view,
      parent,
      children: [],
      node: this.styledNode(view),
      frame: { x: NaN, y: 0, width: 0, height: 0 },
    };
    if (isMeasured(view)) {
      box.node.setMeasureFunc((width, widthMode, height, heightMode) => {
        const size = measureText(box.view, widthMode === MeasureMode.Undefined ? Infinity : width);
        return heightMode === MeasureMode.Undefined ? size : { ...size, height: Math.min(size.height, height) };
      });
    }
    this.boxes.set(view.tag, box);
    return box;
  }

  private remove(box: Box): void {
    for (const child of box.children) this.remove(child);
    this.boxes.delete(box.view.tag);
    box.node.free();
  }

  private styledNode(view: NativeView): Node {
    const { width, height } = this.screen;
    const node = Yoga.Node.create(config);
    applyStyle(node, isWindow(view) ? { width, height } : (OWN_SIZES[view.type] ?? {}));
    applyStyle(node, view.props);
    return node;
  }
}
