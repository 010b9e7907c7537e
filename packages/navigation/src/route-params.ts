/**
 * Every route with its parameters; `undefined` where it has none. A feature adds its own beside its list of screens:
 *
 *     declare module '#/navigation/src/route-params' {
 *       interface RouteParams {
 *         [Routes.Offer]: OfferParams;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: features add to it.
export interface RouteParams {}

export type RouteName = keyof RouteParams;

/** What any route takes. */
interface CommonParams {
  /** The screen is reported under this name in place of its route's. */
  analyticsScreenName?: string;
  /** Says which wizard is meant where two have a screen of this name. */
  wizardName?: RouteName;
}

export type ParamsOf<Name extends RouteName> = Name extends unknown
  ? (RouteParams[Name] extends undefined ? unknown : RouteParams[Name]) & CommonParams
  : never;

/** What follows a route's name in a call. The parameters may be left out only where none of them is required. */
export type ParamsArgument<Name extends RouteName, Rest extends unknown[] = []> =
  Record<never, never> extends ParamsOf<Name>
    ? [params?: ParamsOf<Name>, ...Partial<Rest>]
    : [params: ParamsOf<Name>, ...Partial<Rest>];

/** A route with parameters that fit it, for tables of destinations. */
export type Destination = { [Name in RouteName]: [name: Name, params: ParamsOf<Name>] }[RouteName];

/** A route that can be opened by its name alone. */
export type RouteWithoutParams = { [Name in RouteName]: [] extends ParamsArgument<Name> ? Name : never }[RouteName];
