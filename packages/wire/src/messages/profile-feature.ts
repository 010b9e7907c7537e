import type { ServerMessage } from '../chat';

/** Asks for one feature of a profile; the gender is the one that the app has an input area for. */
export interface ProfileFeatureMessage extends ServerMessage<ProfileFeatureData> {
  feature?: { type?: string };
  /** "saveGender": the answer also becomes the user's. */
  sideEffect?: string;
}

export type ProfileFeatureData = {
  /** Of the family member who is asked about. */
  name?: string;
  /** Content key of the explanation, and the explanation itself. */
  expanded?: string;
  resolved_expanded?: string;
};
