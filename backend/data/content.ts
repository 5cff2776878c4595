/*
 * Writes the markup of topics and comments as strings. The block helpers make single elements, and
 * body joins them with plain text into one string. Product cards take their id from the title
 * through goodsId, as the products themselves do, so a title must be spelled exactly alike in both
 * places.
 */
import { inAppLinkTarget, trackingPixelHost } from '#app/settings.ts';
import { goodsId } from './goods.ts';
import { picture } from './pictures.ts';

/**
 * Double quotes in a value become entities, so a quoted word in a title can't end its attribute
 * early. String() writes undefined out as a word, so leave a key out rather than pass undefined.
 */
const attributes = (values: Record<string, unknown>) =>
  Object.entries(values)
    .map(([name, value]) => ` ${name}="${String(value).replaceAll('"', '&quot;')}"`)
    .join('');
const element = (name: string, values: Record<string, unknown>, inside = '') =>
  `<${name}${attributes(values)}>${inside}</${name}>`;

/** The blocks of a `ContentHtml` body, as written by the composers, by editors and by partners. */
export const block = {
  image: (kind: string, seed: string | number) =>
    `<div><img src="${picture(kind, seed)}" data-width="600" data-height="400" /></div>`,
  pixel: () => `<div><img src="https://${trackingPixelHost}/seen?post=1" /></div>`,
  sticker: (seed: string | number) => `<div><sticker src="${picture('sticker', seed)}" /></div>`,
  goods: (title: string) => `<div><goods-card goods-uuid="${goodsId(title)}" /></div>`,
  registry: (uuid: string) => `<div><br-card br-uuid="${uuid}" /></div>`,
  gift: (title: string, flow: Record<string, string> = {}) =>
    element(
      'div',
      {},
      element('purchase-card', { 'goods-uuid': goodsId(title), 'dynamic-price': 21_500_000, ...flow }),
    ),
  heading: (text: string) => element('h2', {}, text),
  list: (kind: 'ol' | 'ul', ...items: string[]) =>
    element(kind, {}, items.map((item) => element('li', {}, item)).join('')),
  link: (text: string, href: string) => element('a', { href }, text),
  appLink: (text: string, href: string) => element('a', { href, target: inAppLinkTarget }, text),
  button: (text: string, href: string) => element('a', { href, 'data-style': 'pill-button' }, text),
  // Object.entries puts integer-like names first, in ascending order: options named 10 and 2 come
  // out as 2, 10, however they were written.
  poll: (title: string, items: Record<string, number>) =>
    element(
      'poll-result',
      { title },
      Object.entries(items)
        .map(([item, percent]) => element('poll-item', { title: item, percent }))
        .join(''),
    ),
  terms: (items: Record<string, string>) =>
    element(
      'define-list',
      {},
      Object.entries(items)
        .map(([title, description]) => element('define-item', { title, description }))
        .join(''),
    ),
  ad: (values: Record<string, unknown>) => element('ad-card', values),
  adComment: (values: Record<string, unknown>) => element('ad-card-comment', values),
  form: (vertical: string) => element('ca-form', { vertical }),
};

/**
 * Plain text, and text that opens with a strong or a link tag, gets its own paragraph; other
 * elements stay as they are. The space after the a in the pattern matters: without it, ad-card
 * would be wrapped too. An empty part would become an empty paragraph, which is why makeComments
 * filters its extras first.
 */
export const body = (...parts: string[]) =>
  parts.map((part) => (/^<(?!strong|a )/.test(part) ? part : `<p>${part}</p>`)).join('');
