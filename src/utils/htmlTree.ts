import { type DefaultTreeAdapterTypes, parseFragment } from 'parse5';

export type HtmlNode = DefaultTreeAdapterTypes.Node;
export type HtmlText = DefaultTreeAdapterTypes.TextNode;

/** The tree of a fragment, as browsers build it. */
export const parseHtml = (html: string): HtmlNode => parseFragment(html);

export const isText = (node: HtmlNode): node is HtmlText => 'value' in node;
export const childrenOf = (node: HtmlNode): HtmlNode[] => ('childNodes' in node ? node.childNodes : []);

export const attributesOf = (node: HtmlNode): Record<string, string> =>
  'attrs' in node ? Object.fromEntries(node.attrs.map(({ name, value }) => [name, value])) : {};
