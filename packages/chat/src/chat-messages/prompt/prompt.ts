import type { ContentFields } from '#/services/src/contracts/content';
import type { ServerMessage } from '#/wire/src/chat';
import { type PromptContent, type PromptFields, QuestionDisplayType, SEPARATOR } from '#/wire/src/messages/prompt';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';
import { fillTemplate, textOf, urlOf } from '../../utils/content-text';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.TEXT_WITH_VISUALIZATION]: { text: string; imageURL?: string; animationURL?: string };
  }
}

type Question = ServerMessage<unknown> & PromptFields & { contentful?: PromptContent };

/** The bubbles in which the interviewer asks about a symptom or an attribute, whose content entry is given. */
export function getPromptMessages(message: Question, entry: ContentFields): ScreenMessage[] {
  const imageURL = message.contentful?.guidedImageURL || urlOf(entry.guidedSvgImage);
  const animationURL = message.contentful?.guidedAnimationURL || urlOf(entry.guidedLottieAnimation);
  return getTextMessages(message, getPrompt(message, entry), imageURL, animationURL);
}

/** A picture or an animation has a bubble of its own, before that of the words. */
export function getTextMessages(
  message: Question,
  prompt: string,
  imageURL?: string,
  animationURL?: string,
): ScreenMessage[] {
  const { caption, text } = splitPrompt(prompt);
  const bubble = convertBase(message, { type: UICanvasTypes.TEXT, text });
  if (message.question_display_type !== QuestionDisplayType.VISUALIZATION || !(imageURL || animationURL))
    return [bubble];
  return [
    convertBase(message, { type: UICanvasTypes.TEXT_WITH_VISUALIZATION, text: caption, imageURL, animationURL }),
    bubble,
  ];
}

/** The server's own wording comes filled in; the content's is a template. */
export function getPrompt({ prompt_field_name, contentful, variables }: Question, entry: ContentFields): string {
  const field = prompt_field_name || 'prompt';
  if (field !== 'prompt' && field !== 'guidedPrompt') return '';
  const template = textOf(entry[field]) ?? '';
  return contentful?.[field] || (variables ? fillTemplate(template, variables) : template);
}

export function splitPrompt(prompt: string): { caption: string; text: string } {
  const [caption = '', text] = prompt.split(SEPARATOR);
  return text === undefined ? { caption: '', text: prompt } : { caption: caption.trim(), text: text.trim() };
}
