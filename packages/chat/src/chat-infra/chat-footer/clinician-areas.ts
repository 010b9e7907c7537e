import { random } from '#/platform/src/random';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { type FooterPayload, InputSubtypes, SERVER_ID, ZelkMDFooterState } from '#/wire/src/chat';
import { UIFooterTypes } from '../../constants';
import { convertBase } from '../messages/convert-base';
import type { FooterMessage } from './base-footer-listener';

declare module '../messages/screen-message' {
  interface ScreenMessageFields {
    [UIFooterTypes.LOADING_REFRESH]: { messageKey: string; showRefresh?: boolean; onRefresh?: () => void };
  }
}

/** The text box, or the triage menu when the payload's state asks for it. */
export function getZelkMdFooterMessage(payload: FooterPayload): FooterMessage {
  const isMenu = payload.state === ZelkMDFooterState.TRIAGE_MENU;
  return clinicianArea(isMenu ? InputSubtypes.ZelkMD_BUTTONS : InputSubtypes.ZelkMD, payload);
}

/** The text box, or the triage menu when the payload holds one. */
export function getFooterMessage(payload: FooterPayload): FooterMessage {
  return clinicianArea(payload.triage_menu ? InputSubtypes.ZelkMD_BUTTONS : InputSubtypes.ZelkMD, payload);
}

export function getBottomSheetFooterMessage(payload: FooterPayload): FooterMessage {
  return clinicianArea(InputSubtypes.OVERLAY, payload);
}

/** With `onRefresh` it offers to ask again. */
export function getLoadingFooterMessage(messageKey: string, onRefresh?: () => void): FooterMessage {
  const type = UIFooterTypes.LOADING_REFRESH;
  return convertBase({ sender_id: SERVER_ID }, { type, messageKey, onRefresh, showRefresh: onRefresh !== undefined });
}

function clinicianArea(subtype: InputSubtypes, footerPayload: FooterPayload): FooterMessage {
  const placeholder = Container.getInstance(Ids.Content).getString('chat.input.placeholder', 'Write a message...');
  return convertBase(
    { _id: random.uuid(), sender_id: SERVER_ID, subtype, virtualDoctor: true },
    { type: UIFooterTypes.INPUT, footerPayload, data: { placeholder, multiline: true } },
  );
}
