/**
 * Routes that the app asks for but has no screen for yet, with what today's callers pass. A request for one is reported
 * and opens nothing. Its screen can't be registered until the line has moved to the feature's own `RouteParams`.
 */
export type PlannedRouteParams = Record<never, never>;
