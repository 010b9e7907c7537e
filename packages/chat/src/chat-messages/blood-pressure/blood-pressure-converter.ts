import type { BloodPressureData, BloodPressureMessage } from '#/wire/src/messages/blood-pressure';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UISideEffectTypes } from '../../constants';

declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UISideEffectTypes.BLOOD_PRESSURE]: { data: BloodPressureData };
  }
}

export function bloodPressureConverter(message: BloodPressureMessage): ScreenMessage[] {
  return [convertBase(message, { type: UISideEffectTypes.BLOOD_PRESSURE, data: message.data ?? {} })];
}
