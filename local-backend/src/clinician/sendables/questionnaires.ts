/*
 * Sends questionnaires, and shows the scores on mood that come of them. A questionnaire goes out
 * either as one message that the app opens or as a run whose steps become chat messages. The
 * scores are looked up anew each time, and a fixed line takes their place while there are none.
 */
import type { Chat } from '../../chats/chat';
import { type Said, say } from '../../chats/say';
import { toQuestionMessage } from '../../questionnaires/as-messages';
import { isAboutMood, moodResultsOf } from '../../questionnaires/mood-results';
import { type Run, startRun, toStep } from '../../questionnaires/run';
import { type Sendable, words } from '../sendable';

const thank = () => [words('Thank you, I have your answers. I’ll read them now.')];
/**
 * Shared by all chats; put copies it into a new object, so it stays as it is.
 */
const NO_SCORES = words('I have no scores of yours yet. Tell me if you’d like to answer the questions on your mood.');

const moodResults: Sendable = {
  name: 'mental-health-results',
  isForAdults: true,
  label: 'Page: mental-health results',
  say: (chat) => [moodResultsOf(chat) ? say({ type: 'bh_results' }) : NO_SCORES],
  // In a closed chat the card comes alone, with no promise to talk it through.
  hear: (chat) => [scoreCard(chat), ...(chat.status === 'closed' ? [] : [words('Let’s go through them together.')])],
};

export const questionnaires: Sendable[] = [
  {
    name: 'questionnaire-delivery',
    label: 'Questionnaire: before a delivery',
    say: () => [
      words('Please answer a few questions before I have the medication sent.'),
      say({ type: 'questionnaire', questionnaire_type: 'before_delivery' }),
    ],
    hear: thank,
  },
  {
    name: 'questionnaire-side-effects',
    isForAdults: true,
    label: 'Questionnaire: side effects, as messages',
    // Sending it starts a new run, and the message holds the step that this run stands at.
    say: (chat) => [
      words('I have a few questions about side effects.'),
      toQuestionMessage(toStep(chat, startRun(chat, 'side_effects'))),
    ],
    hear: thank,
  },
  moodResults,
  {
    name: 'scores',
    isForAdults: true,
    label: 'Scores of anxiety and depression',
    say: (chat) => [scoreCard(chat)],
  },
];

/** What the clinician sends when a questionnaire was completed that the chat doesn't wait for. */
export function afterQuestionnaire(run: Run): Sendable {
  // Results on mood bring their page, whose answer moodResults hears; any other questionnaire gets
  // thanks that expect no answer.
  return isAboutMood(run) ? moodResults : { name: 'questionnaire-thanks', label: 'Thanks', say: thank };
}

/**
 * Needs only the two ids, so it can be called without a whole chat.
 */
export function scoreCard(chat: Pick<Chat, 'ownerId' | 'memberId'>): Said {
  const data = moodResultsOf(chat);
  if (!data) return NO_SCORES;
  return say({ type: 'intake_results', cards: [{ type: 'score', data }], data: {} });
}
