import type { QuestionnaireOption, QuestionnaireQuestion, StaticScreenData } from '#/wire/src/questionnaires';
import type { Chat } from '../chats/chat';
import { pictures } from '../services/content/pictures';

export interface Questionnaire {
  /** The name by which the app asks for it. */
  type: string;
  isForAdults?: true;
  steps: Step[];
}

export interface Step extends Omit<QuestionnaireQuestion, 'question_id' | '_id' | 'step_index'> {
  /** Unique within its questionnaire. */
  id: string;
  /** In place of `content`, where that depends on the patient. */
  contentFor?: (chat: Chat) => string | undefined;
  /** Without it the step is always asked. */
  askIf?: (answers: Answers) => boolean;
  /** Nothing is asked after it. */
  isLast?: boolean;
}

/** By the steps' ids. */
export type Answers = Record<string, unknown>;

export function options(labels: Record<string, string>): QuestionnaireOption[] {
  return Object.entries(labels).map(([option_id, content]) => ({ option_id, content }));
}

export function yesNo(id: string, content: string, more: Partial<Step> = {}): Step {
  return { id, subtype: 'yes-no', content, options: options({ true: 'Yes', false: 'No' }), ...more };
}

export function page(id: string, data: StaticScreenData, more: Partial<Step> = {}): Step {
  return { id, subtype: 'static-screen', data, ...more };
}

export function picture(name: string, scale = 1) {
  const { width = 0, height = 0 } = pictures[name] ?? {};
  return { url: `/assets/intents/${name}.svg`, width: width * scale, height: height * scale };
}

export const thanks = page('thanks', {
  subtype: 'success',
  layout: 'transition',
  image: picture('care_scene'),
  content: 'Thank you. That is all we need for now.',
  cta: { text: 'Send my answers', action: 'continue' },
});
