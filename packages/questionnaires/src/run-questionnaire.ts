import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Routes } from '#/services/src/routes';

/**
 * Resolves with the id of the member's response, or with `messageId` when that message's questionnaire was answered
 * before. Any other way out gives null.
 */
export async function runQuestionnaire(
  chatId: string,
  questionnaireType: string | undefined,
  overrideCancelQuestionnaire = true,
  messageId?: string,
): Promise<string | null> {
  const ended = await showUntilDone<string | null>(({ onDone }) =>
    NavService.navigate(Routes.Questionnaire, {
      chatId,
      questionnaire_type: questionnaireType,
      overrideCancelQuestionnaire,
      messageId,
      finishQuestionnaire: onDone,
      onCancel: () => onDone(null),
    }),
  );
  ended?.leave();
  return ended?.result ?? null;
}
