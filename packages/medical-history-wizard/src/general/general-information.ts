import { saveAnswer } from '#/me/src/form-cache/flush-me-cache';
import type { ProfileQuestion } from '#/wire/src/profile';
import { alertFailure } from '../failure-alerts';
import type { Store } from '../store';

export interface Measure {
  value: number;
  unit: string | undefined;
}

/** The only group that holds questions directly. Its title is in the member's language. */
export function generalQuestions({ meSectionData }: Store): ProfileQuestion[] {
  const items = meSectionData?.flatMap((group) => group.items ?? []) ?? [];
  return items.filter((item): item is ProfileQuestion => !('items' in item));
}

/** In another language only its id tells which one it is. */
export function generalQuestion(store: Store, name: GeneralQuestion): ProfileQuestion | undefined {
  return generalQuestions(store).find(({ id, title }) => id === name || title.toLowerCase() === name);
}

/** The stored answer to the question for a height or a weight. */
export function measureOf(question: ProfileQuestion | undefined): Measure | undefined {
  const answer = question?.value;
  if (!answer || typeof answer !== 'object' || !('value' in answer)) return undefined;
  const amount = Number.parseFloat(String(answer.value));
  const unit = 'unit' in answer && typeof answer.unit === 'string' ? answer.unit : undefined;
  return Number.isNaN(amount) ? undefined : { value: amount, unit };
}

const PLACES = {
  height: { family: 'measurements', key: 'height' },
  weight: { family: 'measurements', key: 'weight' },
  smoking: { family: 'measurements', key: 'smoking' },
  ethnicity: { family: 'demographics', key: 'ethnicities' },
};
export type GeneralQuestion = keyof typeof PLACES;

/** Replaces the member's answer to a question of the general information. */
export async function sendAnswer(memberId: string, question: GeneralQuestion, values: unknown[]): Promise<void> {
  const observation = { question_id: question, cdm_params: PLACES[question], invalidate_previous: true, values };
  await saveAnswer(observation, memberId);
}

export const NOT_SUBMITTED = 'Error while trying to submit';

/** Whether the save succeeded. The member is told of a failure, and the step stays. */
export async function trySaving(save: () => Promise<unknown>): Promise<boolean> {
  try {
    await save();
    return true;
  } catch (error) {
    alertFailure(NOT_SUBMITTED, error);
    return false;
  }
}
