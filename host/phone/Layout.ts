import Yoga, { Errata, MeasureMode, type Node } from 'yoga-layout';
import { measureText } from './measureText.ts';
import { isInput, isText, type NativeView, type Props } from './NativeView.ts';
import { applyStyle } from './yogaStyle.ts';

export const SCREEN = { width: 414, height: 896, scale: 3, fontScale: 1 };

interface Frame {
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
config.setPointScaleFactor(SCREEN.scale);

/** Views that the phone sizes itself. */
const OWN_SIZES: Record<string, Props> = {
  RCTModalHostView: { width: SCREEN.width, height: SCREEN.height },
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

/** A box's frame on the screen, with every scroller at its start. */
export function frameOnScreen({ view, frame, parent }: Box): Frame {
  const origin = parent && view.type !== 'RCTModalHostView' ? frameOnScreen(parent) : { x: 0, y: 0 };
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
  roots: Box[] = [];
  private readonly root = Yoga.Node.create(config);

  /** Lays the views out, and returns the boxes that are new or have a new frame. */
  update(views: NativeView[], height = SCREEN.height): Box[] {
    this.roots = this.syncChildren(this.root, this.roots, views);
    this.root.calculateLayout(SCREEN.width, height);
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
    this.roots.forEach(read);
    return changed;
  }

  /** Yoga's nodes live outside the garbage-collected heap. */
  free(): void {
    this.root.freeRecursive();
  }

  private syncChildren(node: Node, old: Box[], views: NativeView[], parent?: Box): Box[] {
    const boxes = views.map((view) => this.sync(view, parent));
    if (boxes.length === old.length && boxes.every((box, at) => box === old[at])) return old;
    for (const box of old) {
      node.removeChild(box.node);
      if (!boxes.includes(box)) this.remove(box);
    }
    for (const [at, box] of boxes.entries()) node.insertChild(box.node, at);
    return boxes;
  }

  private sync(view: NativeView, parent?: Box): Box {
    const known = this.boxes.get(view.tag);
    if (known?.view === view) return known;
    const box = known ?? this.create(view, parent);
    if (known && known.view.props !== view.props) {
      // Styles are copied from a fresh node, so that removed ones return to their defaults.
      const styled = styledNode(view);
      box.node.copyStyle(styled);
      styled.free();
    }
    box.view = view;
    if (isMeasured(view)) box.node.markDirty();
    if (!isLeaf(view)) box.children = this.syncChildren(box.node, box.children, view.children, box);
    return box;
  }

  private create(view: NativeView, parent?: Box): Box {
    const box: Box = {
      view,
      parent,
      children: [],
      node: styledNode(view),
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
}

function styledNode({ type, props }: NativeView): Node {
  const node = Yoga.Node.create(config);
  applyStyle(node, OWN_SIZES[type] ?? {});
  applyStyle(node, props);
  return node;
}
