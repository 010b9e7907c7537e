/** What symptom and attribute questions say of their prompt. */
export interface PromptFields {
  /** "prompt" when absent, or "guidedPrompt". */
  prompt_field_name?: string;
  question_display_type?: string;
}

export const QuestionDisplayType = { TEXT: 'text', VISUALIZATION: 'visualization' } as const;

/** Parts a prompt into the caption of its picture and the text of the bubble that follows. */
export const SEPARATOR = '%bubble%';

/** Laid by the server over the content service's own. */
export type PromptContent = {
  prompt?: string;
  guidedPrompt?: string;
  guidedImageURL?: string;
  guidedAnimationURL?: string;
};
