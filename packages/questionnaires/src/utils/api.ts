import { api } from '#/drelmpy-http-api-client/src/api';
import { getStatus } from '#/http-client/src/get-status';
import { isRouteOpen, leaveOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { QuestionnaireStep } from '#/wire/src/questionnaires';
import type { GetQuestionnaire, SubmitAnswer, UndoAnswer } from '../questionnaire-params';
import { showNotice } from './popups';

const log = createLogger('questionnaires/src/utils/api');

const NONE_ONGOING = [404, 409];
const ALREADY_USED = 409;

/** Tells the member of a failure with one popup, whose button also leaves the questionnaire. */
export const createOrGetOngoingQuestionnaire: GetQuestionnaire = async (type, chatId, onOngoing, messageId) => {
  const screen = NavService.getState()?.routes.find(({ name }) => name === Routes.Questionnaire)?.key;
  const isLeft = () => screen !== undefined && !isRouteOpen(screen);
  let hasTold = false;
  const tellFailure = () => {
    if (!hasTold && !isLeft()) showNotice({ onClosed: () => leaveOwnRoute(screen) });
    hasTold = true;
  };

  try {
    const resumed = await resumeQuestionnaire(type, chatId, onOngoing, messageId);
    if (resumed) return resumed;
  } catch (error) {
    if (!NONE_ONGOING.includes(getStatus(error) ?? 0)) {
      log.error('failed to fetch questionnaire data', error);
      tellFailure();
    }
  }

  try {
    return await api.initQuestionnaire(type, chatId, messageId);
  } catch (error) {
    if (getStatus(error) === ALREADY_USED) {
      log.error('Widget already used', error);
      if (!isLeft()) await tellWidgetCompleted();
      return undefined;
    }
    log.error('failed to init questionnaire', error);
    tellFailure();
    return 'failed';
  }
};

/** The question at which the member left off, if they did. */
export async function resumeQuestionnaire(
  ...[type, chatId, onOngoing, messageId]: Parameters<GetQuestionnaire>
): Promise<QuestionnaireStep | undefined> {
  const asked = await api.getOngoingQuestionnaire(chatId, type, messageId);
  const last = Array.isArray(asked) ? asked.at(-1) : undefined;
  if (!last) return undefined;
  onOngoing?.(asked);
  return api.getQuestionnaireQuestion(last, chatId);
}

export const submitAnswer: SubmitAnswer = ({ caseId, latestQuestionId, data }) =>
  api.answerQuestionnaireQuestion(caseId, latestQuestionId, data);

export const undoAnswer: UndoAnswer = (chatId, questionId) => api.getQuestionnaireQuestion(questionId, chatId);

function tellWidgetCompleted(): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  return new Promise((onClosed) =>
    showNotice({
      title: content.getString('questionnaires.widget.completed.error.title'),
      body: content.getLongString('questionnaires.widget.completed.error.body'),
      onClosed,
    }),
  );
}
