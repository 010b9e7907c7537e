import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Routes } from '#/services/src/routes';
import type { QuestionnaireParams } from './questionnaire-params';

/**
 * Resolves with the id of the member's response, or with `messageId` when that message's questionnaire was answered
 * before. Any other way out gives null. Without the override, whoever closes it comes to the chats tab.
 */
export function runQuestionnaire(
  chatId: string,
  questionnaireType: string | undefined,
  overrideCancelQuestionnaire = true,
  messageId?: string,
): Promise<string | null> {
  return showQuestionnaire({ chatId, questionnaire_type: questionnaireType, overrideCancelQuestionnaire, messageId });
}

/** Opens the screen in the place of a questionnaire that is still open, and resolves once it has closed again. */
export async function showQuestionnaire(
  params: Omit<QuestionnaireParams, 'finishQuestionnaire' | 'onCancel'>,
): Promise<string | null> {
  const ended = await showUntilDone<string | null>(({ onDone }) => {
    const isOpen = NavService.getState()?.routes.some(({ name }) => name === Routes.Questionnaire);
    if (isOpen) NavService.resetFrom([Routes.Questionnaire]);
    NavService.navigate(Routes.Questionnaire, {
      ...params,
      finishQuestionnaire: (responseId = '') => onDone(responseId),
      onCancel: () => onDone(null),
    });
  });
  ended?.leave();
  return ended?.result ?? null;
}
