import type { Severity } from '#/ptt/src/ptt-params';
import type { DoctorDiagnosisMessage } from '#/wire/src/messages/doctor-diagnosis';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';
import { severitiesOf, sortedConditions, withoutWithdrawn } from '../results/sorted-conditions';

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
  severities: Record<string, Severity>;
}

export function doctorDiagnosisConverter(message: DoctorDiagnosisMessage): ScreenMessage[] {
  const confirmed = withoutWithdrawn(message.data?.value);
  const around = { allConditions: confirmed.map(({ id }) => id), severities: severitiesOf(confirmed) };
  const results = sortedConditions(confirmed).map(({ id, name, secCard }) => ({
    name,
    secCard,
    conditionId: id,
    ...around,
  }));
  return [convertBase(message, { type: UICanvasTypes.DOCTOR_DIAGNOSIS, results, subtitle: message.data?.subtitle })];
}
