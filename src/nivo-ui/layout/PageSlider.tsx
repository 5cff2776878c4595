/*
 * Shows one page and, when `pageIndex` changes, keeps the previous page mounted beneath it. A ref
 * holds the index last shown and the order of the layers; a render compares the new index with it,
 * and an effect then updates it. Writing to the ref causes no render, so the outgoing page stays
 * until the component next renders for some other reason.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Platform, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

/**
 * Marks that no page was shown before. The first page still counts as a change, so on the web it
 * slides in, but with nothing sliding out.
 */
const NO_PAGE = -1;

interface Props extends ViewProps {
  pageIndex: number;
  renderPage: (index: number) => ReactNode;
  slideBack?: boolean;
}

/** On the web the pages slide; on a phone the new page covers the old one at once. */
export function PageSlider({ pageIndex, renderPage, slideBack, style, ...root }: Props) {
  const last = useRef({ index: NO_PAGE, isNewFirst: false });
  const { index: oldIndex, isNewFirst } = last.current;
  const isChanging = pageIndex !== oldIndex;
  // Runs after the commit, because the render has to see the old index to draw the outgoing page.
  useEffect(() => {
    if (isChanging) last.current = { index: pageIndex, isNewFirst: !isNewFirst };
  });

  const layer = (index: number, slide: keyof typeof slides) => (
    <View
      key={index}
      aria-hidden={index !== pageIndex}
      style={[styles.page, index === pageIndex && styles.onTop, isChanging && Platform.OS === 'web' && slides[slide]]}
    >
      {renderPage(index)}
    </View>
  );
  const layers = [layer(pageIndex, slideBack ? 'left_in' : 'right_in')];
  if (isChanging && oldIndex !== NO_PAGE) layers.unshift(layer(oldIndex, slideBack ? 'right_out' : 'left_out'));
  // The order alternates, so that the page that stays keeps its position among the layers.
  if (isNewFirst) layers.reverse();
  // Going through pages 0, 1 and 2 gives the layers 1 0 and then 1 2, so page 1 is first both
  // times and isn't moved.
  return (
    <View {...root} style={[styles.root, style]}>
      {layers}
    </View>
  );
}

const IN_PLACE = { opacity: 1, transform: 'translateX(0px)' };
const shifted = (x: number) => ({ opacity: 0, transform: `translateX(${x}px)` });

/**
 * The fill mode `both` keeps an incoming page transparent during its 0.2 s delay, and an outgoing
 * one transparent after its slide.
 */
const keyframes = (from: object, to: object, timing: object) =>
  ({
    animationKeyframes: [{ from, to }],
    animationDuration: '0.5s',
    animationFillMode: 'both',
    ...timing,
  }) as ViewStyle;
const slideIn = (x: number) =>
  keyframes(shifted(x), IN_PLACE, { animationDelay: '0.2s', animationTimingFunction: 'ease-in' });
const slideOut = (x: number) => keyframes(IN_PLACE, shifted(x), { animationTimingFunction: 'ease-out' });

const slides = StyleSheet.create({
  right_in: slideIn(100),
  left_in: slideIn(-100),
  left_out: slideOut(-100),
  right_out: slideOut(100),
});

const styles = StyleSheet.create({
  root: { flex: 1 },
  page: { position: 'absolute', top: 0, left: 0, zIndex: 0, width: '100%', height: '100%' },
  onTop: { zIndex: 1 },
});
