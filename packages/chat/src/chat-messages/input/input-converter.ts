/*
 * Turns an input message from the wire into the single screen message that draws its footer,
 * renaming the ids to camel case on the way. It also declares which fields such a screen message
 * carries, which types the props of the footers.
 */
import type { FooterPayload } from '#/wire/src/chat';
import type { InputData, InputMessage } from '#/wire/src/messages/input';
import type { ClinicianControls } from '../../chat-infra/chat-footer/clinician-areas';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UIFooterTypes } from '../../constants';

/**
 * Merges into the shared interface and exists for the type checker alone. A field added here must
 * also be filled by whoever builds the message; the converter below sets neither `footerPayload`
 * nor `listener`.
 */
declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UIFooterTypes.INPUT]: {
      data?: InputData;
      memberId?: string;
      caseId?: string;
      visitId?: string;
      /** On the areas of a clinician's chat, which its footer builds. */
      footerPayload?: FooterPayload;
      listener?: ClinicianControls;
    };
  }
}

export function inputConverter(message: InputMessage): ScreenMessage[] {
  const { data, member_id: memberId, case_id: caseId, visit_id: visitId } = message;
  return [convertBase(message, { type: UIFooterTypes.INPUT, data, memberId, caseId, visitId })];
}
