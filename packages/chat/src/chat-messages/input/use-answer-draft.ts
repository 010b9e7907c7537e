import { answerDraftId } from '#/utils/src/chats/drafts';
import { useDraft } from '#/utils/src/chats/use-draft';
import type { TypedAreaProps } from './typed-area-props';

/** What the member types as the answer to a question. */
export function useAnswerDraft({ data, ...message }: TypedAreaProps) {
  return useDraft(answerDraftId(message), data?.initialValue, true);
}
