import { type Sendable, words } from '../../../clinician/sendable';

const REQUEST =
  'A photo would help me. Please take one in good light with the camera button below, or choose one that you already have.';

/** The photo comes as any other message of the member's, and she answers every one. */
export const photoRequest: Sendable = {
  name: 'photo-request',
  label: 'Ask for a photo',
  say: () => [words(REQUEST)],
};
