/**
 * The operating system's permission to track the person across apps.
 * Implemented in `app/src/services/device/att-impl`.
 */
export interface ATT {
  isGranted(): Promise<boolean>;
  /** May show the system's prompt. */
  requestPermission(): Promise<boolean>;
}
