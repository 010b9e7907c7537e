/*
 * Holds fixed answers that don't depend on the chat; the two about waiting both end with the
 * numbers for an emergency.
 */
import type { Topic } from './topic';

const AT_ANY_HOUR = 'If it gets too much before then, call or text 988 at any hour. In danger, call 911.';

/** For somebody who came because of how they feel. */
export const moodTopics = {
  whoHelps: {
    question: 'Who can help me?',
    refersTo: 'Therapist',
    // With refersTo set, answerOn writes the referral and adds its texts below this one, so it
    // isn't announced here.
    answer: () => ['A therapist helps most people, and your regular doctor can prescribe medicine where it is needed.'],
  },
  howSoon: {
    question: 'How soon can I get help?',
    answer: () => [
      'A regular doctor has time within days, most therapists within some weeks. Ask both for their waiting list.',
      AT_ANY_HOUR,
    ],
  },
  meanwhile: {
    question: 'What helps until then?',
    answer: () => [
      'Daylight, moving every day, a steady bedtime and somebody to talk to help most people.',
      AT_ANY_HOUR,
    ],
  },
} satisfies Record<string, Topic>;
