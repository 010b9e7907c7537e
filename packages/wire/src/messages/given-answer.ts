import type { ImageSources, ServerMessage, ServerText } from '../chat';
import type { AnswerData } from './answer';
import type { AttributeContent, AttributeValues } from './attribute';
import type { AnsweredReading } from './blood-pressure';
import type { MedicalHistorySummary } from './medical-history';
import type { ProfileMessage } from './profile';
import type { Kind } from './said-message';
import type { SelectionAnswer } from './selection';
import type { SymptomMessage } from './symptom';

/** All that the app answers with, whether the member has pressed something or the app knows by itself. */
export type GivenAnswer =
  | Kind<'answer', ChoiceAnswer>
  // Something was paid or looked over.
  | Kind<'answer', ServerMessage<true>>
  | Kind<'text' | 'photo', ServerMessage<ChoiceData>>
  | Kind<'symptom', SymptomMessage>
  | Kind<'attribute', AttributeAnswer>
  | Kind<'profile', ProfileMessage>
  | Kind<'popup', ServerMessage<{ consent: true }>>
  | Kind<'selectionAnswer', ServerMessage<SelectionAnswer>>
  | Kind<'client_query_answer', ServerMessage<{ notificationState: unknown; support_yes_no_popup: true }>>;

interface AttributeAnswer extends ServerMessage<Record<string, Record<string, AttributeValues>>> {
  contentful?: AttributeContent;
}

interface ChoiceAnswer extends ServerMessage<ChoiceData | OutcomeData> {
  /** "symptom_cards" when the answer was given on cards. */
  representation?: string;
  /** Of a medication: its name once more. */
  display?: string;
  /** Of a waiting room: what it ended with. */
  value?: unknown;
  /** Of an import of records: how it ended. */
  status?: string;
}

/** What was chosen or typed. */
export interface ChoiceData extends AnswerData {
  /** The options that were not chosen. */
  value_false?: unknown[];
  noSymptoms?: true;
  text?: string;
  skipped?: boolean;
  signedUrl?: string;
  imageSource?: ImageSources;
  /** What the member wants to write about. */
  triage_intent?: string;
  intentCategory?: ServerText;
}

/** What a form or a permission came to. */
export type OutcomeData =
  | { accepted: true }
  | { agreements: string[]; display: string }
  | { done?: true; measurements: AnsweredReading[] | undefined }
  | MedicalHistorySummary
  | { questionnaire_response_id: string }
  | { locationState: unknown }
  /** Of a form on the web. */
  | { result: unknown; funnel_data?: Record<string, unknown> };
