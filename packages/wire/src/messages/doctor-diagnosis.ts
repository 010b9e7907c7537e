import type { ServerCondition, ServerMessage } from '../chat';

/** The conditions that a clinician has confirmed. `subtitle` stands under each name. */
export type DoctorDiagnosisMessage = ServerMessage<{ value?: ServerCondition[]; subtitle?: string }>;
