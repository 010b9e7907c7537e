import type { ServerMessage } from '../chat';

/** Asks the member for blood-pressure readings. */
export type BloodPressureMessage = ServerMessage<BloodPressureData>;

export interface BloodPressureData {
  memberId?: string;
  chiefCaseId?: string;
  /** The server offers its own choices, and wants the readings in the answer too. */
  isV2?: boolean;
  options?: Partial<Record<'bodyPosition' | 'bodySite', { enum?: MeasurementOption[] }>>;
}

export interface MeasurementOption {
  id: string;
  display?: string;
}

/** A reading as the answer to the message carries it. */
export interface AnsweredReading {
  /** In UTC: "2024-05-01" and "18:03:00.000Z". */
  effectiveDateTime: { date: string; time: string };
  bodyPosition?: MeasurementOption;
  bodySite?: MeasurementOption;
  pulse?: number;
  diastolic?: number;
  systolic?: number;
}
