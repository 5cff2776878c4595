/*
 * Translates React Native style props into calls on a Yoga layout node. `SETTERS` maps each style
 * name to the call that applies it: the plain names are listed, and the loops below add the names
 * that differ only by side while the module loads. `applyStyle` then looks up each prop of a view
 * in that table.
 */
import {
  Align,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout';
import type { Props } from './NativeView.ts';

/**
 * `never` lets setters that take numbers and setters that take strings share one table; the price
 * is a cast where they are called.
 */
type Setter = (node: Node, value: never) => void;

/** Yoga's constant for a style value: "flex-start" is `FlexStart`. */
const constant = <Constants>(constants: Constants, value: string) =>
  constants[value.replace(/(?:^|-)(\w)/g, (_, letter) => letter.toUpperCase()) as keyof Constants] as never;

const SETTERS: Record<string, Setter> = {
  alignContent: (node, value) => node.setAlignContent(constant(Align, value)),
  alignItems: (node, value) => node.setAlignItems(constant(Align, value)),
  alignSelf: (node, value) => node.setAlignSelf(constant(Align, value)),
  aspectRatio: (node, value) => node.setAspectRatio(value),
  columnGap: (node, value) => node.setGap(Gutter.Column, value),
  display: (node, value) => node.setDisplay(constant(Display, value)),
  flex: (node, value) => node.setFlex(value),
  flexBasis: (node, value) => node.setFlexBasis(value),
  flexDirection: (node, value) => node.setFlexDirection(constant(FlexDirection, value)),
  flexGrow: (node, value) => node.setFlexGrow(value),
  flexShrink: (node, value) => node.setFlexShrink(value),
  // "nowrap" has no hyphen, so `constant` would look for `Nowrap`, but Yoga spells it `NoWrap`.
  // "wrap-reverse" needs no exception.
  flexWrap: (node, value) => node.setFlexWrap(value === 'nowrap' ? Wrap.NoWrap : constant(Wrap, value)),
  gap: (node, value) => node.setGap(Gutter.All, value),
  height: (node, value) => node.setHeight(value),
  inset: (node, value) => node.setPosition(Edge.All, value),
  justifyContent: (node, value) => node.setJustifyContent(constant(Justify, value)),
  maxHeight: (node, value) => node.setMaxHeight(value),
  maxWidth: (node, value) => node.setMaxWidth(value),
  minHeight: (node, value) => node.setMinHeight(value),
  minWidth: (node, value) => node.setMinWidth(value),
  overflow: (node, value) => node.setOverflow(constant(Overflow, value)),
  position: (node, value) => node.setPositionType(constant(PositionType, value)),
  rowGap: (node, value) => node.setGap(Gutter.Row, value),
  width: (node, value) => node.setWidth(value),
};

for (const side of ['', 'Top', 'Right', 'Bottom', 'Left', 'Start', 'End', 'Horizontal', 'Vertical']) {
  // The empty side makes the names without a side, such as `margin` and `borderWidth`, which go to
  // `Edge.All`.
  const edge = constant(Edge, side || 'all');
  SETTERS[`margin${side}`] = (node, value) => node.setMargin(edge, value);
  SETTERS[`padding${side}`] = (node, value) => node.setPadding(edge, value);
  SETTERS[`border${side}Width`] = (node, value) => node.setBorder(edge, value);
}
// Offsets are bare, lower-case names; `constant` capitalises them, so "top" becomes `Edge.Top`.
for (const side of ['top', 'right', 'bottom', 'left', 'start', 'end']) {
  SETTERS[side] = (node, value) => node.setPosition(constant(Edge, side), value);
}

/** Sets the layout styles among a view's props on a Yoga node. */
export function applyStyle(node: Node, props: Props): void {
  // Props without a setter, such as colours or callbacks, are skipped, and so are null values.
  // Nothing is reset: a value set on the node earlier stays if its prop is now absent.
  for (const name in props) {
    if (props[name] != null) SETTERS[name]?.(node, props[name] as never);
  }
}
