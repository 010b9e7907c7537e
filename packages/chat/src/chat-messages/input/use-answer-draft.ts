import { useDraft } from '#/utils/src/chats/use-draft';
import type { TypedAreaProps } from './typed-area-props';

/** What the member types as the answer to a question. */
export function useAnswerDraft({ chatId, _id, data }: TypedAreaProps) {
  return useDraft(chatId && _id && `${chatId}/${_id}`, data?.initialValue, true);
}
