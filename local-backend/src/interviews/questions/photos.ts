/*
 * Builds a question with three buttons, two of which open a screen of the app while the third
 * skips, and reads the two kinds of reply that can follow.
 */
import type { ServerOption } from '#/wire/src/messages/question';
import { say } from '../../chats/say';
import { type Answer, type Question, text, type Wording } from '../script';
import { answer } from './choices';

/**
 * Labels both the button and the sample reply, so that they stay alike.
 */
const WITHOUT = 'Go on without a photo';

/** The value is "sent" or "skipped". The app takes the photo, has it reviewed and uploads it before it answers. */
export function optionalPhoto(prompt: Wording, picturePrefix: string): Question {
  const opens = (subtype: string) => ({ type: 'value-override-wizard', data: { subtype, picturePrefix } }) as const;
  const options: ServerOption[] = [
    { display: 'Take a photo', valueHandler: opens('open-camera') },
    { display: 'Choose a photo', valueHandler: opens('open-gallery') },
    { value: 'skipped', display: WITHOUT },
  ];
  const sent: Answer = { type: 'photo', data: { signedUrl: '/assets/medical-history.png' } };
  return {
    ask: (interview) => [text(prompt, interview), say({ type: 'question', subtype: 'button', data: { options } })],
    read({ type, data }) {
      // A photo counts only with its URL. For a reply of another type, "skipped" is the one value
      // accepted.
      if (type === 'photo') return data?.signedUrl ? ['sent'] : undefined;
      return data?.value === 'skipped' ? ['skipped'] : undefined;
    },
    samples: () => [answer('skipped', WITHOUT), sent],
  };
}
