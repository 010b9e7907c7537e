import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { DoctorDiagnosis } from './doctor-diagnosis';
import { doctorDiagnosisConverter } from './doctor-diagnosis-converter';

export const doctorDiagnosis: MessageType = {
  converter: doctorDiagnosisConverter,
  canvas: { [UICanvasTypes.DOCTOR_DIAGNOSIS]: DoctorDiagnosis },
};
