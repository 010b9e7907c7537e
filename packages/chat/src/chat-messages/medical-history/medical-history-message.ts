import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { MedicalHistory } from './medical-history';
import { medicalHistoryConverter } from './medical-history-converter';

export const medicalHistory: MessageType = {
  converter: medicalHistoryConverter,
  canvas: { [UICanvasTypes.MEDICAL_HISTORY]: MedicalHistory },
};
