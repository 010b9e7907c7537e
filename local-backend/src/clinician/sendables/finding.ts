import { say } from '../../chats/say';
import { matterOf } from '../answers/matter-of';
import { askedIn, CANT_TELL, IN_PERSON, profileOf, SEEN_TODAY } from '../answers/topic';
import { advice, type Sendable, words } from '../sendable';

/** What she makes of the interview. */
export const finding: Sendable = {
  name: 'finding',
  label: 'What it most likely is',
  say(chat) {
    const matter = matterOf(chat);
    if (matter === 'mood') {
      return [advice('It’s good that you ask for help. If it gets too much, **call or text 988** at any hour.')];
    }
    if (matter !== 'illness') return [];
    const { condition } = askedIn(chat);
    if (!condition) return [words([CANT_TELL, IN_PERSON].join('\n\n'))];
    return [
      words('From your answers, this is the most likely cause.'),
      say({ type: 'doctor_diagnosis', data: { value: [{ id: condition }], subtitle: 'Most likely' } }),
      ...(profileOf(condition).isUrgent ? [advice(SEEN_TODAY)] : []),
    ];
  },
};
