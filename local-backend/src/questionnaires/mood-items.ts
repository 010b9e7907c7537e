import { type Answers, options, page, picture, type Step } from './questionnaire';

/** An answer's place in this list is its points. */
const HOW_OFTEN = options({ never: 'Never', some: 'On a few days', most: 'On most days', daily: 'Almost daily' });

const item = ([id, content]: [string, string]): Step => ({
  id,
  subtype: 'single-choice',
  pre_messages: ['In the past two weeks, how often have you…'],
  content,
  options: HOW_OFTEN,
});

export const depressionItems = Object.entries({
  joy: 'found no joy in things that you usually like?',
  mood: 'felt low, or seen no way ahead?',
  sleep: 'slept badly, or far more than usual?',
  energy: 'felt worn out?',
  appetite: 'eaten much less or much more than usual?',
  worth: 'been hard on yourself, or felt that you let others down?',
  focus: 'found it hard to keep your mind on something?',
  pace: 'been noticeably slower than usual, or unable to keep still?',
  harm: 'thought of harming yourself, or of not wanting to live?',
}).map(item);

export const anxietyItems = Object.entries({
  tense: 'felt tense or jittery?',
  control: 'been unable to put a worry aside?',
  worries: 'worried about many things at once?',
  unwind: 'found it hard to unwind?',
  restless: 'felt too uneasy to stay seated?',
  temper: 'lost your patience quickly?',
  dread: 'feared that something bad was about to happen?',
}).map(item);

export const crisisPage = page(
  'crisis',
  {
    subtype: 'transition',
    layout: 'bullets',
    image: picture('care'),
    content: 'Thank you for telling us. You don’t have to wait for help.',
    bullets: [
      'Call or text **988** at any hour to talk to a counselor.',
      'If you are in danger now, call **911**.',
      'Ask somebody you trust to stay with you.',
    ],
  },
  { askIf: ({ harm }) => harm !== 'never' },
);

export function pointsOf(items: Step[], answers: Answers): number {
  const points = items.map(({ id }) => HOW_OFTEN.findIndex(({ option_id }) => option_id === answers[id]));
  return points.reduce((sum, one) => sum + Math.max(0, one), 0);
}
