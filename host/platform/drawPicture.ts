/**
 * Draws placeholder pictures as SVG text from a kind and a seed. `drawPicture` finds the kind in
 * `DRAWINGS`, hashes kind and seed into a number, and hands the drawing a `pick` function that
 * takes colours and variants by that number. The drawings are strings joined from small helpers
 * such as `oval`, `box`, `shape` and `line`; what comes later in a string covers what came before.
 * Each `pick` moves the number on, so adding, removing or reordering picks in a drawing changes
 * the pictures that existing seeds give.
 */
const SKIN = ['#ffdcc4', '#f2bd98', '#d89b72', '#a76a45', '#7b4b31'];
const HAIR = ['#2c1e1b', '#59392a', '#8c5a36', '#c88c4e', '#b2492f', '#a3a1ad'];
const BRIGHT = ['#8f9aff', '#ff8b66', '#f9bd2f', '#5bc4ab', '#ff9dbd', '#73c1ee'];
const PALE = ['#eceeff', '#ffeee5', '#fff5d6', '#e1f5ef', '#ffe7f0', '#e4f4fe'];
/**
 * Backdrops for `gif`, dark enough for the bright symbol to stand out.
 */
const DEEP = ['#3f4479', '#4d3f73', '#2f5d62', '#7a3f5a'];
const INK = '#4a4458';

/**
 * Takes one entry of a list that must not be empty. The result depends on the calls before it as
 * well as on the seed.
 */
type Pick = <Choice>(choices: Choice[]) => Choice;
/**
 * Returns only the inner markup; `drawPicture` adds the `svg` element and the size.
 */
type Draw = (pick: Pick, seed: string) => string;

/**
 * Coordinates are in the units of the picture's own view box. An oval is placed by its centre, a
 * box by its top left corner.
 */
const oval = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
const box = (x: number, y: number, width: number, height: number, radius: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}"/>`;
const shape = (path: string, fill: string) => `<path d="${path}" fill="${fill}"/>`;
/**
 * Unlike `shape`, this strokes the path and leaves it unfilled, so an open path stays a line.
 */
const line = (path: string, color: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`;
/**
 * Two eyes, two cheeks and a mouth, all in proportion to `size`. With x 120 and size 24, the eyes
 * are at 96 and 144, and the mouth runs from 108 to 132.
 */
const smile = (x: number, y: number, size: number) =>
  [-1, 1]
    .map(
      (side) =>
        oval(x + side * size, y, size / 6, size / 5, INK) +
        oval(x + side * size * 1.35, y + size / 2, size / 4, size / 6, '#ff6f9155'),
    )
    .join('') + line(`M${x - size / 2} ${y + size / 2}q${size / 2} ${size / 2} ${size} 0`, INK, size / 7);

/** Each hairstyle is a layer behind the face and a layer in front of it. */
const HAIRSTYLES: ((color: string) => [string, string])[] = [
  (color) => [
    shape('M48 100Q44 34 100 34t52 66l6 70q-58 16-116 0z', color),
    shape('M56 98q0-52 44-52t44 52q-16-32-50-32-26 2-38 32z', color),
  ],
  (color) => [
    shape('M48 96Q46 34 100 34t52 62l-2 34q-50 14-100 0z', color),
    shape('M56 96q2-50 44-50t44 50q-8-34-30-34-36 4-58 34z', color),
  ],
  (color) => [
    oval(100, 32, 22, 20, color) + oval(100, 84, 50, 46, color),
    shape('M56 90q4-44 44-44t44 44q-44-34-88 0z', color),
  ],
  (color) => [
    line('M50 84l12-26 20-16 22-4 24 6 18 18 8 26', color, 46),
    shape('M58 88q4-40 42-40t42 40q-20-20-42-20T58 88z', color),
  ],
];

/**
 * Layers go from back to front: background, back hair, shoulders, neck, head, front hair,
 * features. The back hair must come before the head, or it would cover the face.
 */
const face: Draw = (pick) => {
  const skin = pick(SKIN);
  // The hairstyle is picked before its colour, since JavaScript evaluates the called function
  // before its arguments.
  const [behind, before] = pick(HAIRSTYLES)(pick(HAIR));
  // The lenses are centred on x 80 and 120, close to the eyes that `smile` puts at 79 and 121. The
  // three empty choices in the last pick leave about three faces in four without glasses.
  const glasses = line('M68 88h24v18H68zM108 88h24v18h-24zM92 94h16', INK, 3);
  return (
    box(0, 0, 200, 200, 0, pick(PALE)) +
    behind +
    shape('M24 200q4-46 76-46t76 46z', pick(BRIGHT)) +
    box(86, 128, 28, 36, 14, skin) +
    oval(100, 98, 42, 46, skin) +
    before +
    smile(100, 98, 21) +
    pick(['', '', '', glasses])
  );
};

/**
 * Paths for a view box of 240 by 240, placed around x 120 so that the smile of `sticker` lands on
 * each symbol.
 */
const SYMBOLS = {
  heart: 'M120 204C20 130 40 50 88 50q24 0 32 26 8-26 32-26c48 0 68 80-32 154z',
  cloud: 'M70 180a40 40 0 0 1 0-80 52 52 0 0 1 98-12 46 46 0 0 1 6 92z',
  star: 'M120 34l24 56 60 4-46 40 16 60-54-32-54 32 16-60-46-40 60-4z',
  drop: 'M120 30q66 80 66 120a66 66 0 0 1-132 0q0-40 66-120z',
};
/**
 * Has no background, so the page shows around the symbol.
 */
const sticker: Draw = (pick) => shape(pick(Object.values(SYMBOLS)), pick(BRIGHT)) + smile(120, 130, 24);
/**
 * An animated SVG rather than a GIF file. The animation is inside the group, so the symbol rises
 * by 16 units and returns every 1.2 seconds while the backdrop stays still.
 */
const gif: Draw = (pick, seed) =>
  `${box(0, 0, 240, 240, 0, pick(DEEP))}<g>${sticker(pick, seed)}<animateTransform attributeName="transform" type="translate" values="0 0;0 -16;0 0" dur="1.2s" repeatCount="indefinite"/></g>`;
/** The colours of the store icons that the pages bring along. */
const STORE_COLORS = { amazon: '#ff9900', buybuy: '#4697e8', target: '#e32841', walmart: '#2a62c9' };
/**
 * Compares the start of the seed without regard to case, so "Target Baby" gives the colour of
 * `target`. Other seeds give `undefined`, and `logo` then picks a colour.
 */
const storeColorOf = (seed: string) =>
  Object.entries(STORE_COLORS).find(([store]) => seed.toLowerCase().startsWith(store))?.[1];
/**
 * The first letter or digit of the seed goes on a disc; the template string turns the regular
 * expression's match into its text.
 */
const logo: Draw = (pick, seed) =>
  `${oval(50, 50, 50, 50, storeColorOf(seed) ?? pick(BRIGHT))}<text x="50" y="68" font-family="sans-serif" font-weight="bold" font-size="52" text-anchor="middle" fill="#fff">${/\w/.exec(seed.toUpperCase())}</text>`;

/**
 * Long names get smaller type to fit the width of 100: five letters would give 27 and are held at
 * 24, nine letters give 15.
 */
const wordmark = (color: string, seed: string) =>
  `<text x="50" y="22" font-family="sans-serif" font-weight="bold" font-size="${Math.min(24, 135 / seed.length)}" text-anchor="middle" fill="${color}">${/\w*/.exec(seed)}</text>`;

/**
 * Builds a landscape of 600 by 400 with sky, sun and two hills, then puts `things` in front. The
 * hills are centred below the lower edge, at 420 and 430, so only their tops show.
 */
const outside =
  (sky: string[], land: string[], things: (pick: Pick) => string): Draw =>
  (pick) =>
    box(0, 0, 600, 400, 0, pick(sky)) +
    oval(pick([110, 300, 480]), 90, 44, 44, '#fffbe8') +
    oval(130, 420, 300, 130, pick(land)) +
    oval(470, 430, 330, 150, pick(land)) +
    things(pick);
/**
 * Builds a room with a window at the top left and a floor from y 310 down. `things` come last and
 * cover both, so furniture belongs mainly to the right of x 210.
 */
const inside =
  (things: (pick: Pick) => string): Draw =>
  (pick) =>
    box(0, 0, 600, 400, 0, pick(PALE)) +
    box(60, 50, 150, 130, 10, '#fff') +
    box(70, 60, 130, 110, 6, '#cfe9f7') +
    oval(150, 150, 40, 20, '#9fd3b0') +
    box(0, 310, 600, 90, 0, pick(['#e9cfb4', '#d8c3e0', '#c5dccb'])) +
    things(pick);
/**
 * The trunk runs from y 230 to 320 and is drawn first; the crown reaches down to 264 and hides its
 * top.
 */
const tree = (x: number, color: string) => box(x - 8, 230, 16, 90, 6, '#a07a5b') + oval(x, 200, 52, 64, color);
/** A wrapped box that stands with the middle of its base at x, y. */
const present = (x: number, y: number, size: number, paper: string, ribbon: string) =>
  [-1, 1]
    .map((side) =>
      line(`M${x} ${y - size}q${(side * size) / 2.4} ${-size / 2.2} ${(side * size) / 3} 0`, ribbon, size / 13),
    )
    .join('') +
  box(x - size / 2, y - size * 0.8, size, size * 0.8, size / 14, paper) +
  box(x - size / 2, y - size * 0.8, size, size / 9, 0, '#00000014') +
  box(x - size * 0.56, y - size, size * 1.12, size / 4, size / 14, paper) +
  box(x - size / 11, y - size, size / 5.5, size, 0, ribbon);
/**
 * A star with four points. Each side bends towards the centre, because the centre is the control
 * point of all four curves.
 */
const sparkle = (x: number, y: number, size: number, fill: string) =>
  shape(
    `M${x} ${y - size}Q${x} ${y} ${x + size} ${y}Q${x} ${y} ${x} ${y + size}Q${x} ${y} ${x - size} ${y}Q${x} ${y} ${x} ${y - size}z`,
    fill,
  );
/**
 * Built once, without picks, and shared by `gifts` and `prize`. The largest present is drawn last,
 * so it stands in front of its neighbours.
 */
const presents =
  present(170, 340, 104, '#5bc4ab', '#fff5d6') +
  present(434, 340, 88, '#f9bd2f', '#ff8b66') +
  present(304, 350, 164, '#ff9dbd', '#fff') +
  sparkle(150, 150, 18, '#f9bd2f') +
  sparkle(450, 130, 24, '#ff8b66') +
  sparkle(490, 200, 12, '#5bc4ab');
// biome-ignore format: one drawing in a row
const SCENES = {
  // Takes no picks, so the seed makes no difference here or in `prize`.
  gifts: () => box(0, 0, 600, 400, 0, '#8f9aff') + oval(300, 300, 250, 220, '#a9b1ff') + box(0, 330, 600, 70, 0, '#dfe2f8') + presents,
  // Has no box over the whole canvas, so the corners stay transparent, unlike in `gifts`.
  prize: () => oval(300, 210, 190, 180, '#eceeff') + oval(300, 350, 220, 16, '#dfe2f8') + presents,
  park: outside(['#d7efff', '#ffe9d6'], ['#a9dcb5', '#8fcfa5'], (pick) => tree(150, '#6fbf8b') + tree(450, pick(['#83c986', '#f4b36a']))),
  sea: outside(['#d9f1ff', '#ffdfe6'], ['#f7e3b9', '#fbeccc'], (pick) => box(0, 210, 600, 70, 0, '#8ccbe8') + shape('M300 90v120h90z', pick(BRIGHT)) + shape('M240 215h170l-28 34H268z', '#b3714f')),
  night: outside(['#3f4479', '#4d3f73'], ['#5b5f96', '#686ba6'], (pick) => box(250, 220, 130, 110, 8, pick(BRIGHT)) + shape('M230 226l85-64 85 64z', '#8a5a6b') + box(296, 250, 38, 38, 4, '#ffe59a')),
  road: outside(['#4d3f73'], ['#686ba6'], () => shape('M222 250l30-56h96l34 56z', '#ffe7f0') + box(190, 244, 220, 62, 22, '#ff8b66') + oval(244, 308, 24, 24, INK) + oval(356, 308, 24, 24, INK) + oval(398, 266, 9, 9, '#ffe59a')),
  kitchen: inside((pick) => box(250, 240, 300, 20, 6, '#b98862') + box(330, 180, 74, 62, 14, pick(BRIGHT)) + line('M404 196q26 0 26 16t-26 16', '#fff', 8) + line('M350 164q-8-14 0-28m24 28q-8-14 0-28', '#fff', 6) + oval(500, 226, 30, 16, '#f5b95f')),
  nursery: inside((pick) => line('M420 0v70m-50 0h100m-100 0v34m50-34v50m50-50v34', '#b9a7c9', 4) + oval(370, 116, 14, 14, '#f9bd2f') + oval(420, 132, 14, 14, '#ff9dbd') + oval(470, 116, 14, 14, '#73c1ee') + box(300, 210, 240, 120, 14, '#fff') + line('M330 228v84m45-84v84m45-84v84m45-84v84m45-84v84', pick(BRIGHT), 10)),
  desk: inside((pick) => box(270, 260, 280, 18, 6, '#b98862') + box(330, 170, 130, 92, 8, pick(BRIGHT)) + line('M350 200h90m-90 22h60', '#fff', 8) + box(490, 216, 36, 46, 8, '#fff') + oval(508, 196, 24, 28, '#7cc492')),
};

/**
 * Sets a product on white, above a soft shadow at y 350. Both colours are picked here, the bright
 * one first, so the product drawings are plain functions of two colours.
 */
const on =
  (thing: (main: string, second: string) => string): Draw =>
  (pick) =>
    box(0, 0, 400, 400, 0, '#fff') + oval(200, 350, 130, 14, '#0000000f') + thing(pick(BRIGHT), pick(PALE));
// biome-ignore format: one drawing in a row
const GOODS = {
  bottle: on((main, second) => box(140, 130, 120, 210, 34, second) + box(140, 220, 120, 120, 34, main) + box(150, 96, 100, 42, 12, main) + shape('M176 96q0-46 24-46t24 46z', '#f4c9a8')),
  tube: on((main, second) => shape('M130 70h140l-16 230H146z', main) + box(152, 300, 96, 44, 10, second) + box(158, 130, 84, 60, 8, '#ffffff99')),
  jar: on((main, second) => box(110, 150, 180, 190, 30, second) + box(102, 110, 196, 50, 14, main) + box(130, 210, 140, 70, 10, '#fff') + smile(200, 238, 20)),
  blanket: on((main, second) => box(80, 150, 240, 190, 26, main) + box(80, 150, 240, 60, 26, second) + line('M100 240h200m-200 40h200', '#fff', 6)),
  cot: on((main, second) => box(80, 230, 240, 56, 12, second) + line('M120 160v130m40-130v130m40-130v130m40-130v130m40-130v130', main, 8) + line('M76 120v220M324 120v220M76 160h248M76 294h248', main, 16)),
  chair: on((main, second) => line('M170 220l-50 120m110-120l50 120M142 290h116', '#b98862', 12) + box(140, 60, 120, 170, 36, main) + box(162, 84, 76, 90, 24, second) + box(108, 166, 184, 26, 13, '#f4c9a8')),
  pillow: on((main, second) => shape('M70 190q130-90 260 0 40 70 0 130-130 40-260 0-40-60 0-130z', main) + oval(200, 250, 70, 34, second)),
  stroller: on((main, second) => line('M90 110l70 150h130', INK, 12) + shape('M130 200h190a95 95 0 0 1-190 0z', main) + shape('M225 200V90a110 110 0 0 1 96 110z', second) + oval(170, 320, 28, 28, INK) + oval(280, 320, 28, 28, INK)),
  seat: on((main, second) => shape('M120 80q80-50 160 0l24 190q-104 90-208 0z', main) + shape('M150 110q50-30 100 0l14 140q-64 44-128 0z', second) + line('M172 130l28 90 28-90', INK, 8)),
  bag: on((main, second) => line('M150 150q0-80 50-80t50 80', INK, 12) + box(90, 140, 220, 200, 30, main) + box(120, 220, 160, 90, 16, second) + oval(200, 265, 9, 9, INK)),
  clothes: on((main, second) => shape('M140 80l60 26 60-26 74 56-38 52-28-18v150q-68 30-136 0V170l-28 18-38-52z', main) + oval(200, 210, 30, 30, second)),
  lamp: on((main, second) => shape('M150 80h100l46 130H104z', main) + box(190, 210, 20, 100, 8, INK) + box(140, 310, 120, 30, 14, second) + oval(200, 224, 40, 10, '#ffe59a')),
  bear: on((main, second) => oval(140, 110, 34, 34, main) + oval(260, 110, 34, 34, main) + oval(200, 270, 90, 86, main) + oval(200, 160, 84, 76, main) + oval(200, 280, 50, 50, second) + smile(200, 156, 28)),
  book: on((main, second) => box(100, 70, 200, 270, 12, main) + box(122, 70, 12, 270, 0, '#ffffff66') + box(160, 120, 110, 60, 8, second) + line('M176 140h78m-78 20h50', INK, 5)),
};

/** A pale background for text. */
const banner: Draw = () =>
  box(0, 0, 600, 150, 0, '#eef0fc') + oval(20, 140, 90, 90, '#dfe2f8') + oval(590, 10, 80, 80, '#ffe9d6');

/**
 * Each kind has its view box size and its drawing. Later entries win: the last `book` replaces the
 * square one from `GOODS`. Its shift by -60 and -25 moves the cover from x 100 to 300 and y 70 to
 * 340 into x 40 to 240 and y 45 to 315, inside 280 by 360.
 */
const DRAWINGS: Record<string, [size: string, draw: Draw]> = {
  face: ['200 200', face],
  logo: ['100 100', logo],
  wordmark: ['100 30', (_pick, seed) => wordmark('#fff', seed)],
  brand: ['100 30', (pick, seed) => wordmark(pick(BRIGHT), seed)],
  // A glyph has no background, so that a page can tint it.
  glyph: [
    '100 100',
    (pick) => line('M22 44h56v40H22zM16 30h68v14H16zM50 30v54M50 30q-22-26-22-4M50 30q22-26 22-4', pick(BRIGHT), 6),
  ],
  sticker: ['240 240', sticker],
  gif: ['240 240', gif],
  banner: ['600 150', banner],
  ...Object.fromEntries(Object.entries(SCENES).map(([kind, draw]) => [kind, ['600 400', draw]])),
  ...Object.fromEntries(Object.entries(GOODS).map(([kind, draw]) => [kind, ['400 400', draw]])),
  // Stores also send portrait pictures.
  book: ['280 360', (...choices) => `<g transform="translate(-60 -25)">${GOODS.book(...choices)}</g>`],
};

/** A flat vector image. The same kind and seed always give the same image. */
export function drawPicture(kind: string, seed: string): string | undefined {
  // An unknown kind leaves `draw` undefined, and the function then returns `undefined` instead of
  // markup.
  const [size = '', draw] = DRAWINGS[kind] ?? [];
  const [width, height] = size.split(' ');
  // The state is local and starts from the same number on each call, so pictures don't depend on
  // which ones were drawn before.
  let state = 7;
  // Mixes in each character; `Math.imul` keeps the product within 32 bits, where a normal
  // multiplication could lose the low digits. The kind is included, so one seed leads to different
  // picks for a face and a logo.
  for (const letter of `${kind} ${seed}`) state = Math.imul(state ^ letter.charCodeAt(0), 16_777_619);
  const pick: Pick = (choices) => {
    // Scrambles the state before each choice, so that successive picks differ even from the same
    // list.
    state = Math.imul(state ^ (state >>> 15), 739_982_445) + 1;
    // `>>>` makes the number non-negative, as a negative remainder would be no valid index. If the
    // shifted state is 20, a list of six gives index 2, its third entry.
    return choices[(state >>> 8) % choices.length] as (typeof choices)[number];
  };
  // The size appears twice: `width` and `height` give the picture its natural size, and `viewBox`
  // lets the drawing scale when a page shows it larger or smaller.
  return (
    draw &&
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${size}">${draw(pick, seed)}</svg>`
  );
}
