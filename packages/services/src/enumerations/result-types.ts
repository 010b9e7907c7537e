/** How a chat was started: an existing one fetched, a new case created, or by a login. */
export const ResultTypes = {
  GET: 'get',
  NEW: 'new',
  LOGIN: 'login',
} as const;

export type ResultType = (typeof ResultTypes)[keyof typeof ResultTypes];
