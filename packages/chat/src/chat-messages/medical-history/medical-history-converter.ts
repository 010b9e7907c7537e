import type { MedicalHistoryMessage, SectionsData } from '#/wire/src/messages/medical-history';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.MEDICAL_HISTORY]: {
      data: { sections: string[]; sectionsData?: SectionsData; medicalCaseId: string | undefined };
      isUnified: boolean | undefined;
    };
  }
}

/** More of them make the bubble higher than the screen. */
const SECTIONS_IN_VIEW = 2;

export function medicalHistoryConverter(message: MedicalHistoryMessage): ScreenMessage[] {
  const { data, case_id } = message;
  if (!data?.sections) throw new Error('The message names no sections');
  return [
    convertBase(message, {
      type: UICanvasTypes.MEDICAL_HISTORY,
      data: { ...data, medicalCaseId: data.sectionsData?.medical_case_id || case_id },
      shouldScrollToStart: data.sections.length > SECTIONS_IN_VIEW,
      isUnified: data.sectionsData?.is_unified,
    }),
  ];
}
