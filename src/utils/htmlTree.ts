import { type DefaultTreeAdapterTypes, defaultTreeAdapter, parseFragment } from 'parse5';
import { decodeHtmlTags } from './html.ts';

export type HtmlNode = DefaultTreeAdapterTypes.Node;
export type HtmlText = DefaultTreeAdapterTypes.TextNode;

const MAX_DEPTH = 100;
const MAX_ELEMENTS = 3000;

class TooComplex extends Error {}

/** Counts what the parser builds, not the tags of the text: it reopens every unclosed `<b>` in every later paragraph. */
function limitedTreeAdapter(): typeof defaultTreeAdapter {
  let depth = 0;
  let elements = 0;
  return {
    ...defaultTreeAdapter,
    createElement(...args) {
      if (++elements > MAX_ELEMENTS) throw new TooComplex();
      return defaultTreeAdapter.createElement(...args);
    },
    onItemPush() {
      if (++depth > MAX_DEPTH) throw new TooComplex();
    },
    onItemPop() {
      depth -= 1;
    },
  };
}

/**
 * The tree of a fragment, as browsers build it. One that is too deep or too large becomes its plain text. `sourceOf`
 * needs `withSource`.
 */
export function parseHtml(html: string, { withSource = false } = {}): HtmlNode {
  try {
    return parseFragment(html, { treeAdapter: limitedTreeAdapter(), sourceCodeLocationInfo: withSource });
  } catch (error) {
    if (!(error instanceof TooComplex)) throw error;
    const fragment = defaultTreeAdapter.createDocumentFragment();
    defaultTreeAdapter.insertText(fragment, decodeHtmlTags(html));
    return fragment;
  }
}

/** An element's source text in `html`: the whole element, and its start tag. */
export function sourceOf(node: HtmlNode, html: string): { whole: string; startTag: string } {
  const place = 'tagName' in node ? node.sourceCodeLocation : undefined;
  return {
    whole: place ? html.slice(place.startOffset, place.endOffset) : '',
    startTag: place?.startTag ? html.slice(place.startOffset, place.startTag.endOffset) : '',
  };
}

export const isText = (node: HtmlNode): node is HtmlText => 'value' in node;
export const childrenOf = (node: HtmlNode): HtmlNode[] => ('childNodes' in node ? node.childNodes : []);

export const attributesOf = (node: HtmlNode): Record<string, string> =>
  'attrs' in node ? Object.fromEntries(node.attrs.map(({ name, value }) => [name, value])) : {};
