/*
 * Checks that images passed through `staticImage` end up as the same native views as ordinary
 * ones. A script evaluated inside the phone registers a page with both sets, each under a view
 * with the test ID `images`. The test opens that page, picks the two sets out of the native view
 * tree and compares them.
 */
import { expect, test } from 'vitest';
import type { NativeView } from './NativeView.ts';
import { startPhone } from './startPhone.ts';

/** Registers a page that shows images twice: first as React mounts them, then as `staticImage` does. */
const ADD_PAGE = `{
  const load = (path) => __r([...__r.getModules()].find(([, { verboseName }]) => verboseName === path)[0]);
  const { Fragment, jsx, jsxs } = load('node_modules/react/jsx-runtime.js');
  const h = (type, { key, ...props } = {}, ...children) =>
    children.length > 1 ? jsxs(type, { ...props, children }, key) : jsx(type, { ...props, children: children[0] }, key);
  const { default: Svg, Circle, G, Path, Rect, Text } = load('node_modules/react-native-svg/src/index.ts');
  const { View } = load('node_modules/react-native/index.js');
  const { staticImage } = load('src/components/base/staticImage.ts');

  const Dot = ({ x }) => h(Circle, { cx: x, cy: 4, r: 2, fill: '#5b62d2' });
  const images = [
    ({ style }) => h(Svg, { width: 24, height: 24, viewBox: '0 0 24 24', style },
      h(Path, { d: 'M4 4h9', fill: 'none', stroke: 'red', strokeWidth: 2, strokeLinecap: 'round' })),
    () => h(Svg, { width: '100%', height: '50%', viewBox: '0 0 9 9', preserveAspectRatio: 'xMidYMid slice' },
      h(Fragment, {}, h(Rect, { width: 9, height: 9, rx: 2 }), [1, 5].map((x) => h(Dot, { key: x, x }))),
      h(G, { transform: 'rotate(20 4 4)', opacity: 0.5 }, h(Text, { x: 1, y: 8, fontSize: 6 }, 'A', 1))),
  ];
  const style = [{ margin: 2 }, { opacity: 0.8, transform: [{ rotate: '90deg' }] }];
  const show = (components) => h(View, { testID: 'images' }, components.map((Image, key) => h(Image, { key, style })));
  const page = () => h(Fragment, {}, show(images), show(images.map(staticImage)));
  load('src/app/routes.ts').registerRouters([{ path: '/images', render: page }]);
}`;

/**
 * Reduces a view to its type, props and children, so that nothing else it carries affects the
 * comparison.
 */
const plain = ({ type, props, children }: NativeView): unknown => [type, props, children.map(plain)];
/**
 * Gives one entry for each view marked `images`, in tree order, and does not search inside a
 * match.
 */
const imagesIn = (views: NativeView[]): unknown[] =>
  views.flatMap(({ props, children }) => (props.testID === 'images' ? [children.map(plain)] : imagesIn(children)));

// Only a development bundle can load its modules by path.
test.for(['ios', 'android'] as const)(
  'a static image has the native views of an ordinary one on %s',
  async (system) => {
    const phone = startPhone({ phone: system }, 'development');
    // Opening a page runs the modules that the images need.
    await phone.open('/community/topic/5003');
    // Must run before `/images` is opened, since it adds that route. The script is a block, which
    // keeps its constants out of the global scope.
    phone.evaluate(ADD_PAGE);
    await phone.open('/images');
    // The page shows the ordinary images first, so the first entry is theirs.
    const [ordinary, fixed] = imagesIn([...phone.views.roots.values()].flat());
    // Two missing sets would also be equal, so this proves first that the SVG text was rendered.
    expect(JSON.stringify(ordinary)).toContain('RNSVGTSpan');
    expect(fixed).toEqual(ordinary);
  },
);
