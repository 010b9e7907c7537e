import {
  type ChatContentModalData,
  type ChatContentModalMessage,
  ChatContentModalSubtypes,
  type ModalPageData,
} from '#/wire/src/messages/chat-content-modal';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UISideEffectTypes } from '../../constants';

declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UISideEffectTypes.CHAT_CONTENT_MODAL]: {
      subtype: ModalSubtype;
      contentData: { code: string; type: string } | undefined;
      chiefComplaint: string | undefined;
      chiefCaseId: string | undefined;
      chatId: string | undefined;
      data: ModalPageData & { enableAssessment: boolean };
    };
  }
}

export const UIChatContentModalSubtypes = {
  SUCCESS_SCREEN: 'successScreen',
  INTRO_SCREEN: 'introScreen',
  PC_WELCOME_SCREEN: 'pcWelcomeScreen',
  PC_WELCOME_SCREEN_V2: 'pcWelcomeScreenV2',
  PC_WAITING_ROOM: 'pcWaitingRoom',
  ASSESSMENT_WEBFLOW: 'assessment_webflow',
  TREATMENT_PREFERENCES: 'treatment_preferences',
  ASSESSMENT_REJECTED: 'assessment_rejected',
} as const;
export type ModalSubtype = (typeof UIChatContentModalSubtypes)[keyof typeof UIChatContentModalSubtypes];

/** A subtype that the app doesn't know gives nothing. */
export function chatContentModalConverter(message: ChatContentModalMessage): ScreenMessage[] {
  const subtype = chatModalSubtypeConverter(message.subtype);
  if (!subtype) return [];
  const { contentData, chief_complaint, chief_case_id, chat_id, enable_assessment_date, ...page } = message.data ?? {};
  return [
    convertBase(message, {
      type: UISideEffectTypes.CHAT_CONTENT_MODAL,
      subtype,
      contentData: chatContentModalContentDataConverter(contentData),
      chiefComplaint: chief_complaint,
      chiefCaseId: chief_case_id,
      chatId: chat_id,
      data: { ...page, enableAssessment: shouldEnableAssessment(enable_assessment_date, Date.now()) },
    }),
  ];
}

function chatModalSubtypeConverter(serverSubtype: string | undefined): ModalSubtype | undefined {
  const sent: Record<string, string> = ChatContentModalSubtypes;
  return Object.entries(UIChatContentModalSubtypes).find(([name]) => sent[name] === serverSubtype)?.[1];
}

function chatContentModalContentDataConverter(entry: ChatContentModalData['contentData']) {
  return entry?.code && entry.type ? { code: entry.code, type: entry.type } : undefined;
}

function shouldEnableAssessment(from: unknown, now: number): boolean {
  return typeof from === 'number' && from < now;
}
