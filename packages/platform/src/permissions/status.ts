/** How one of the phone's permissions stands. */
export const Status = {
  /** The phone lacks what would be asked for. */
  unavailable: 'unavailable',
  denied: 'denied',
  /** The system will not ask again. */
  blocked: 'blocked',
  granted: 'granted',
} as const;
export type Status = (typeof Status)[keyof typeof Status];
