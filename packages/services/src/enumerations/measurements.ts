/** Fields of a blood-pressure measurement. */
export const MeasurementFieldName = {
  Systolic: 'systolic',
  Diastolic: 'diastolic',
  Pulse: 'pulse',
  BodyPosition: 'body_position',
  CuffPosition: 'cuff_position',
} as const;

/**
 * The values, such as 'body_position', not the keys. One import brings both the table and this
 * type.
 */
export type MeasurementFieldName = (typeof MeasurementFieldName)[keyof typeof MeasurementFieldName];

export const MeasurementType = { BloodPressure: 'blood_pressure' } as const;
