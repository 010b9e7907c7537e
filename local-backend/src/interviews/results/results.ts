import { CtaTypes, type ServerMessage, type ServerText } from '#/wire/src/chat';
import type { CardEntry } from '#/wire/src/messages/results';
import { type Said, say } from '../../chats/say';
import type { Complaint } from '../complaint';
import { answer } from '../questions/choices';
import { type Interview, type Question, word } from '../script';
import { likelyConditions } from './likely-conditions';
import { answerableOffers } from './results-offers';

export const NOT_A_DIAGNOSIS =
  'These results compare the answers with those of other people. They are not a diagnosis, and no clinician has ' +
  'seen them yet. In an emergency, call 911.';

/** The results are a question too: an offer answers them, or one of the report's calls to action. */
export function results(complaint: Complaint): Question {
  const samples = (interview: Interview) => [
    ...answerableOffers(complaint, interview.facts).map(({ value, display }) => answer(value, String(display))),
    ...(complaint.checksForCovid ? Object.values(CtaTypes).map(covidCheckAnswer) : []),
  ];
  return {
    ask: (interview) => [resultsMessage(complaint, interview)],
    read: ({ data }, interview) =>
      samples(interview).map(valueIn).includes(data?.value) ? [String(data?.value)] : undefined,
    samples,
  };
}

const valueIn = ({ data }: ServerMessage): unknown => data?.value;

export function covidCheckAnswer(type: string) {
  return answer(type, 'Check for COVID-19');
}

export function isResults({ type }: { type: string }): boolean {
  return type === 'results' || type === 'intake_results' || type === 'tamsic_result';
}

export const plain = (value: string): ServerText => ({ type: 'text', value });

function resultsMessage(complaint: Complaint, interview: Interview): Said {
  const { isChild, gender } = interview.patient;
  const data = likelyConditions(complaint, interview.facts);
  const value = data.value.map((condition) =>
    isChild && condition.plm
      ? { ...condition, plmContent: `${condition.plm.toLocaleString('en-US')} children` }
      : condition,
  );
  const cards: CardEntry[] = [{ type: 'conditions', data: { ...data, value } }];
  if (complaint.advice) cards.push({ type: 'text_with_cta', data: { text: word(complaint.advice, interview) } });
  if (complaint.checksForCovid) cards.push(covidInvitation);
  return say({
    // Results without advice need no report.
    type: complaint.advice ? 'results' : 'intake_results',
    context: { is_child: isChild, gender },
    cards,
    data,
    irr_disclaimer: NOT_A_DIAGNOSIS,
  });
}

const covidInvitation: CardEntry = {
  type: 'tamsic_assessment',
  header: 'Before you meet others',
  data: {
    value: {
      card_title: plain('Could it be COVID-19?'),
      short_description: plain('A few more questions show whether a test makes sense.'),
      cta_data: { promo_data: { buttonTextString: 'Start the check' } },
    },
  },
};
