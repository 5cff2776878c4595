import { cloneElement, type ReactElement } from 'react';
import { camelCase, mapKeyToCamelCase } from '#utils/collections.ts';
import { parseJson } from '#utils/parseJson.ts';
import type { RouteParams } from './routes.ts';

/** Names that a link never sets on any page: the framework's own, and those of callbacks. */
const RESERVED = /^(?:ref|key|children|style|on_?[A-Z].*|on_.*|callback)$/;

/** The parameters of a link that may become props of a page. */
export function linkParams(params: RouteParams, launchOnly: readonly string[] = []): RouteParams {
  const isDropped = (name: string) => RESERVED.test(name) || launchOnly.includes(name);
  return Object.fromEntries(Object.entries(params).filter(([name]) => !isDropped(name) && !isDropped(camelCase(name))));
}

/** A link's `is_root`: any integer but 0 is true, any other text false, and none gives the route's default. */
export const rootFlag = (isRoot: string | undefined, byDefault: boolean): boolean =>
  isRoot ? Boolean(Number.parseInt(isRoot, 10)) : byDefault;

/** A link's flag, read as JSON in any letter case: "true" and "1" are true; "0" and "yes" are not. */
export const jsonFlag = (text: string | undefined): boolean => Boolean(parseJson(text?.toLowerCase()));

/**
 * Merges a page's props. The route's own override the link's camel-cased parameters, and the router's override both.
 */
export function withLinkProps(
  page: ReactElement,
  params: RouteParams,
  routerProps: object,
  launchOnly?: readonly string[],
): ReactElement {
  return cloneElement(page, {
    ...mapKeyToCamelCase(linkParams(params, launchOnly)),
    ...(page.props as object),
    ...routerProps,
  });
}
