/** The operating system's permission to track the person across apps. */
export interface ATT {
  isGranted(): Promise<boolean>;
  /** May show the system's prompt. */
  requestPermission(): Promise<boolean>;
}
