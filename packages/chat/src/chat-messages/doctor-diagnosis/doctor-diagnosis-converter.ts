import type { DoctorDiagnosisMessage } from '#/wire/src/messages/doctor-diagnosis';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';
import { sortedConditions, withoutWithdrawn } from '../results/sorted-conditions';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.DOCTOR_DIAGNOSIS]: { results: DiagnosedCondition[]; subtitle: string | undefined };
  }
}

export interface DiagnosedCondition {
  name: string;
  /** The condition's description. */
  secCard: string | undefined;
  conditionId: string;
  allConditions: string[];
}

export function doctorDiagnosisConverter(message: DoctorDiagnosisMessage): ScreenMessage[] {
  const conditions = sortedConditions(withoutWithdrawn(message.data?.value));
  const allConditions = conditions.map(({ shortCode }) => shortCode);
  const results = conditions.map(({ id, name, secCard }) => ({ name, secCard, conditionId: id, allConditions }));
  return [convertBase(message, { type: UICanvasTypes.DOCTOR_DIAGNOSIS, results, subtitle: message.data?.subtitle })];
}
