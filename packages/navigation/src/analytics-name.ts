/** The name under which a screen is reported: the one its opener gave it, else its route's. */
export function analyticsName(route: { name: string; params?: object } | undefined): string {
  const { params } = route ?? {};
  if (params && 'analyticsScreenName' in params && typeof params.analyticsScreenName === 'string') {
    return params.analyticsScreenName;
  }
  return route?.name ?? '';
}
