import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes, UIFooterTypes } from '../../constants';
import { Symptom } from './symptom';
import { SymptomAnswer } from './symptom-answer';
import { symptomConverter } from './symptom-converter';

export const symptom: MessageType = {
  converter: symptomConverter,
  footer: { [UIFooterTypes.SYMPTOM]: Symptom },
  canvas: { [UICanvasTypes.SYMPTOM_ANSWER]: SymptomAnswer },
};
