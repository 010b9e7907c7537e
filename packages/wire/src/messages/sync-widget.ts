import type { ServerMessage } from '../chat';

/** Names the job that imports the member's health record. It is answered with the job's `status`, beside `type`. */
export type SyncWidgetMessage = ServerMessage<{
  options?: Array<{ valueHandler?: { data?: { sfJobId?: string } } }>;
}>;

/** Values of `current_stage` that the app tells apart. */
export const CurrentStage = {
  ZelkMD_DIALOG: 'zelkmd_dialog',
  VISIT_INTAKE_SCHEDULER: 'visit_intake_scheduler',
  MEDICAL_HISTORY_SYNC: 'visit_intake_medical_history_sync',
} as const;
