import { type ComponentType, createElement } from 'react';
import { linkParams } from './linkParams.ts';
import type { RouteParams, RouteRecord, RouterProps } from './routes.ts';

/** The type of a prop that holds the path of a file on the phone. Any string is assignable; no link may set it. */
export type LocalPath = string & { readonly isLocalPath?: true };

type IsText<Value> = [Value] extends [string | number | boolean]
  ? 'isLocalPath' extends keyof Value
    ? false
    : true
  : false;

/** The props that a link's strings cannot supply. */
type LaunchOnly<Props> = Exclude<
  { [Name in keyof Props]-?: IsText<NonNullable<Props[Name]>> extends true ? never : Name }[keyof Props] & string,
  'ref' | 'key' | 'children' | 'style'
>;

type RequiredProps<Props> = { [Name in keyof Props]-?: undefined extends Props[Name] ? never : Name }[keyof Props];

/** Requires the list `Key`, and names its missing entries in the type error. */
type Lists<Key extends string, Wanted, Named> = [Exclude<Wanted, Named>] extends [never]
  ? unknown
  : Record<`${Key} lacks`, Exclude<Wanted, Named>>;

interface PageRouteFields<Props, Named, Needed> {
  path: string;
  pageName?: string;
  /** A function, so that a page's code loads when it is opened and not at start-up. */
  page: () => ComponentType<Props>;
  /** The props that the route sets itself. `unfiltered` still has the `launchOnly` names, to compute such a prop from. */
  props?(params: RouteParams, unfiltered: RouteParams, routerProps: RouterProps): NoInfer<Partial<Props>>;
  /** Every prop that holds a record, a list, a function or a local path. */
  launchOnly?: readonly Named[];
  /** The `launchOnly` props that the page requires. Without one, the router does not mount the page. */
  needs?: readonly Needed[];
  /** For pages that hold what the user is writing: they stay mounted when a guest signs up. */
  keepsWriting?: boolean;
}

type PageRoute<Props, Named, Needed> = PageRouteFields<Props, Named, Needed> &
  NoInfer<
    Lists<'launchOnly', LaunchOnly<Props>, Named> & Lists<'needs', LaunchOnly<Props> & RequiredProps<Props>, Needed>
  >;

/** One row of a route table. */
export function pageRoute<Props extends object, Named extends string = never, Needed extends string = never>(
  route: PageRoute<Props, Named, Needed>,
): RouteRecord {
  const { path, pageName, page, props, launchOnly = [], needs, keepsWriting } = route;
  return {
    path,
    pageName,
    launchOnly,
    needs,
    keepsWriting,
    render: (_url, params, routerProps) =>
      createElement(page(), props?.(linkParams(params, launchOnly), params, routerProps) as Props),
  };
}
