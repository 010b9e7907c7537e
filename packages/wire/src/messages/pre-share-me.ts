import type { ServerMessage } from '../chat';
import type { ProfileGroup } from '../profile';

/** Asks the member to review a group of the health profile before a clinician sees it. */
export interface PreShareMeMessage extends Omit<ServerMessage, 'data'> {
  type: 'preShareMe';
  data?: ProfileGroup;
  /** By question id. */
  required_fields?: Record<string, boolean>;
}
