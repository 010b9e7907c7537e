import type { BhResults } from '#/wire/src/questionnaires';
import type { Chat } from '../chats/chat';
import { anxietyItems, depressionItems, pointsOf } from './mood-items';
import type { Answers } from './questionnaire';
import { type Run, runs } from './run';

const CARE_HELPS_FROM = 10;
/** One for every five points. */
const ANXIETY = ['Minimal', 'Mild', 'Moderate', 'Severe'];
const DEPRESSION = ['Minimal', 'Mild', 'Moderate', 'Marked', 'Severe'];

export const isAboutMood = ({ type }: Run) => type.startsWith('bh_');

/** Of the assessment that this patient has completed last. */
export function moodResultsOf({ ownerId, memberId }: Pick<Chat, 'ownerId' | 'memberId'>) {
  const isOwn = (run: Run) => run.ownerId === ownerId && run.memberId === memberId;
  const last = runs.current.findLast((run) => isAboutMood(run) && run.responseId && isOwn(run));
  return last && toResults(last.answers);
}

/** Somebody should talk with whoever answers so. */
export function needsCare(answers: Answers): boolean {
  const points = [depressionItems, anxietyItems].map((items) => pointsOf(items, answers));
  return answers.harm !== 'never' || Math.max(...points) >= CARE_HELPS_FROM;
}

function toResults(answers: Answers): BhResults {
  const phq9 = pointsOf(depressionItems, answers);
  const gad7 = pointsOf(anxietyItems, answers);
  const isInCrisis = answers.harm !== 'never';
  const isHelped = needsCare(answers);
  const plan = [
    'Your plan',
    ...(isInCrisis ? ['- Call or text 988 whenever the thoughts of harm come'] : []),
    isHelped ? '- Talk with your clinician about therapy, medication or both' : '- Keep up what does you good',
    '- Go to bed and get up at regular times, and move a little every day',
    '- Answer these questions again in four weeks',
    'You and your clinician decide on each step together.',
  ];
  const notice = 'Scores are not a diagnosis. In a crisis, call or text 988.';
  const explain = (count: string) => `${count} questions on the last two weeks. From **10**, care often helps.`;
  return {
    scores: { phq9, gad7 },
    ranges: { phq9: { max: 3 * depressionItems.length }, gad7: { max: 3 * anxietyItems.length } },
    treatmentEligibility: true,
    content: {
      header: 'Your scores',
      footer: notice,
      terms: notice,
      plan: plan.join('\n'),
      claim: isHelped ? { number: '4–8', text: 'weeks is how long treatment often takes to show.' } : undefined,
      score: {
        anxietyLabel: 'Anxiety',
        anxietyMessage: severity(ANXIETY, gad7),
        depressionLabel: 'Depression',
        depressionMessage: severity(DEPRESSION, phq9),
      },
      scoreInfo: {
        gad7: { title: 'The anxiety score', body: explain('Seven') },
        phq9: { title: 'The depression score', body: explain('Nine') },
      },
    },
  };
}

function severity(words: string[], score: number): string {
  return words[Math.floor(score / 5)] ?? 'Severe';
}
