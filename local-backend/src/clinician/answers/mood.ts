import type { Topic } from './topic';

/** For somebody who came because of how they feel. */
export const moodTopics: Topic[] = [
  {
    about: /\b(pills?|medic\w+|antidepress\w+|prescri\w+|pastillas?|antidepresiv\w+|recet\w+)\b/,
    answer:
      'I don’t start medicine for the mood in a chat. Your regular doctor can, usually within days, and a therapist helps without any: tell me if you’d like a referral.',
  },
  {
    about: /\b(why|normal|serious|worr(y|ied)|crazy|wrong with|por que|grave|preocup\w+|loc[oa]|malo)\b/,
    answer:
      'Many people go through this, and it can be treated. If thoughts of self-harm come up, call or text 988 at any hour.',
  },
  {
    about: /\b(how long|(get|feel) better|go away|ever end|cuanto (tiempo|dura)|mejor(ar|e|o)?|se (me )?pasa(ra)?)\b/,
    answer: 'With help, most people feel better within some weeks. Without any it often takes much longer.',
  },
  {
    about: /\b(what|anything|how|que|como|algo)\b.*\b(do|helps?|cope|stop|hacer|hago|ayuda\w*)\b/,
    answer:
      'Daylight, moving every day, a steady bedtime and somebody to talk to help most people. If it has lasted more than two weeks, see a therapist as well: tell me if you’d like a referral.',
  },
];
