import type { FooterActionChoice } from '#/common-components/src/footer-overlay/survey-v2-bottom-sheet';
import { random } from '#/platform/src/random';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { type FooterPayload, InputSubtypes, SERVER_ID, ZelkMDFooterState } from '#/wire/src/chat';
import { UIFooterTypes } from '../../constants';
import { convertBase } from '../messages/convert-base';
import type { FooterMessage } from './footer-area';
import type { PolledFooter } from './polled-footer';

declare module '../messages/screen-message' {
  interface ScreenMessageFields {
    [UIFooterTypes.LOADING_REFRESH]: { messageKey: TextKey; showRefresh?: boolean; onRefresh?: () => void };
  }
}

/** What the areas of a clinician's chat ask of the footer that built them. */
export type ClinicianControls = Pick<PolledFooter, 'postAction' | 'restartCountdown' | 'overlay'>;

export interface OverlayControls {
  chatType: string | undefined;
  /** With true the text box takes the buttons' place. */
  onCloseBottomSheet: (hasWritten?: boolean) => void;
  onCloseScheduler: () => void;
  /** Rejects when the member backs out of the step that the choice asks for first. */
  executeFooterAction: (choice: FooterActionChoice) => Promise<void>;
}

/** The text box, or the triage menu when the payload's state asks for it. */
export function getZelkMdFooterMessage(payload: FooterPayload, listener: ClinicianControls): FooterMessage {
  const isMenu = payload.state === ZelkMDFooterState.TRIAGE_MENU;
  return clinicianArea(isMenu ? InputSubtypes.ZelkMD_BUTTONS : InputSubtypes.ZelkMD, payload, listener);
}

/** The text box, or the triage menu when the payload holds one. */
export function getFooterMessage(payload: FooterPayload, listener: ClinicianControls): FooterMessage {
  return clinicianArea(payload.triage_menu ? InputSubtypes.ZelkMD_BUTTONS : InputSubtypes.ZelkMD, payload, listener);
}

export function getBottomSheetFooterMessage(payload: FooterPayload, listener: ClinicianControls): FooterMessage {
  return clinicianArea(InputSubtypes.OVERLAY, payload, listener);
}

/** With `onRefresh` it offers to ask again. */
export function getLoadingFooterMessage(messageKey: TextKey, onRefresh?: () => void): FooterMessage {
  const type = UIFooterTypes.LOADING_REFRESH;
  return convertBase({ sender_id: SERVER_ID }, { type, messageKey, onRefresh, showRefresh: onRefresh !== undefined });
}

function clinicianArea(
  subtype: InputSubtypes,
  footerPayload: FooterPayload,
  listener: ClinicianControls,
): FooterMessage {
  const placeholder = Container.getInstance(Ids.Content).getString('chat.input.placeholder', 'Write a message...');
  return convertBase(
    { _id: random.uuid(), sender_id: SERVER_ID, subtype, virtualDoctor: true },
    { type: UIFooterTypes.INPUT, footerPayload, listener, data: { placeholder, multiline: true } },
  );
}
