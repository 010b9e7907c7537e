import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { AnswerRecord } from '../messages/answer-record';

const SATISFACTION_QUESTION = 'post_zelkmd.satisfaction_question';

/** Whoever gives a visit the best mark is asked to rate the app. */
export function triggerRateAppOnResponse({ source, question_info, data }: AnswerRecord): void {
  if ((source ?? question_info?.question_source) !== SATISFACTION_QUESTION) return;
  const best = Container.getInstance(Ids.Content).getString('postzelkmd.satisfaction_answer.3_great');
  if (data instanceof Object && 'display' in data && data.display === best) {
    Container.getInstance(Ids.HomeButtonsProvider).requestRateApp(SATISFACTION_QUESTION);
  }
}
