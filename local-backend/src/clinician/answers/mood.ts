import { refer } from './practical';
import type { Topic } from './topic';

/** For somebody who came because of how they feel. */
export const moodTopics: Topic[] = [
  {
    about: /\b(pills?|medic\w+|antidepress\w+|prescri\w+|pastillas?|antidepresiv\w+|recet\w+)\b/,
    answer: ({ chat }) => [
      'I don’t start medicine for the mood in a chat. Your regular doctor can, usually within days, and a therapist helps without any.',
      ...refer(chat, 'Therapist'),
    ],
  },
  {
    about:
      /\b(referral|derivacion|in person|en persona|(talk|speak|talking) (to|with) (someone|somebody)|see (someone|somebody)|hablar con alguien)\b/,
    answer: ({ chat }) => refer(chat, 'Therapist'),
  },
  {
    about:
      /\b(why|normal|serious|worr(y|ied)|crazy|wrong with|depress\w+|anxiety|por que|grave|preocup\w+|loc[oa]|malo|depresion|ansiedad)\b/,
    answer:
      'Many people go through this, and it can be treated. If thoughts of self-harm come up, call or text 988 at any hour.',
  },
  {
    about:
      /\b(how long|(get|feel) better|go away|ever end|cuanto (tiempo|dura|tarda)|mejor(ar|e|o)?|se (me )?pasa(ra)?)\b/,
    answer: 'With help, most people feel better within some weeks. Without any it often takes much longer.',
  },
  {
    about:
      /\b(what|anything|how|que|como|algo)\b.*\b(do|helps?|cope|stop|sleep|hacer|hago|ayuda\w*|dormir)\b|\bdormir\b.*\bque hago\b/,
    answer: ({ chat }) => [
      'Daylight, moving every day, a steady bedtime and somebody to talk to help most people. If it has lasted more than two weeks, see a therapist as well.',
      ...refer(chat, 'Therapist'),
    ],
  },
];
