import { NavigationRouteContext } from '@react-navigation/core';
import { useContext, useRef, useState } from 'react';
import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import { leaveOwnRoute, replaceOwnRoute } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import { keepDraft, keepOpenDrafts } from '#/utils/src/unfinished';
import { ChatType, NetworkMessageTypes, type OverlayButton, type ServerMessage } from '#/wire/src/chat';
import type { GivenAnswer } from '#/wire/src/messages/given-answer';
import { SheetHeader } from '#/zelkui/src/bottom-sheet/sheet-header';
import { findCareTeamChat, newCareTeamChat } from '../health-chat/care-team-chat';
import type { ChatRouteParams } from '../health-chat/chat-route-params';
import { FooterButtonView } from './footer-button-view';
import { FooterInput } from './footer-input';
import { openFooterSheet } from './open-footer-sheet';
import { queryOf } from './query-of';

const log = createLogger('common-components/src/footer-overlay/footer-bottom-sheet');

const SEND_TIMEOUT = 35_000;

/** So many messages hold whatever has come while a question was sent. */
const RECENT = 20;

interface IntentMenu {
  coreFooterMessage: NonNullable<OverlayButton['next']>;
  /** The chat below the sheet. */
  chatId: string | undefined;
  chatType: string | undefined;
  /** Whom the chat below the sheet is about. */
  patientId: string | undefined;
  onPress: (button: OverlayButton) => void;
  /** Gets a message for the chat below the sheet. */
  onSubmit: (message: GivenAnswer) => void;
}

export function navigateToBottomSheetFooter(menu: IntentMenu): void {
  openFooterSheet(ScreenViewTargets.FOOTER_INTENT, (handleClose) => (
    <FooterBottomSheet {...menu} handleClose={handleClose} />
  ));
}

/** The member says what a question is about, and then types it. */
function FooterBottomSheet({
  coreFooterMessage: menu,
  chatId,
  chatType,
  patientId,
  onPress,
  onSubmit,
  handleClose,
}: IntentMenu & { handleClose: () => void }) {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const routeKey = useContext(NavigationRouteContext)?.key;
  const [selected, setSelected] = useState<OverlayButton>();
  const [isLoading, setIsLoading] = useState(false);
  const isSent = useRef(false);

  const forgetDraft = () => {
    // What was typed last is kept a moment later, and would come back.
    keepOpenDrafts();
    if (chatId) keepDraft(chatId, '');
  };
  /** In the sheet's place, so that the way back leads to the chat below. */
  const openChat = (params: ChatRouteParams) => replaceOwnRoute(routeKey, Routes.AppChat, params);

  const choose = (button: OverlayButton) => {
    void analytics.trackButtonPress(ButtonPressTargets.INTENT_TRIAGE, {
      ...describe(button),
      extraParameterName: 'intent_selected',
      extraParameterValue: button.identifier,
    });
    if (button.type === 'intake') {
      const intake = intakeOf(button, patientId);
      return intake ? openChat(intake) : tellFailure(new Error('An intake button names no intent'));
    }
    const screen = ScreenViewTargets.INTENT_PATIENT_TEXT;
    void analytics.trackScreenView(screen, { overrideScreenName: screen });
    setSelected(button);
    onPress(button);
  };

  const send = async (intent: OverlayButton, text: string): Promise<void> => {
    if (isSent.current) return;
    isSent.current = true;
    const overrideScreenName = ScreenViewTargets.INTENT_PATIENT_TEXT;
    void analytics.trackButtonPress(ButtonPressTargets.SEND_MESSAGE, { ...describe(intent), overrideScreenName });
    const typed = { value: text, display: text, text };
    if (chatType === ChatType.CareTeam || intent.type !== ChatType.CareTeam) {
      const data = { ...typed, triage_intent: intent.identifier, intentCategory: intent.text };
      onSubmit({ type: NetworkMessageTypes.TEXT, virtualDoctor: true, data });
      forgetDraft();
      return leaveOwnRoute(routeKey);
    }
    setIsLoading(true);
    try {
      const careTeamChat = await writeToCareTeam(typed, patientId);
      forgetDraft();
      openChat(careTeamChat);
    } catch (error) {
      isSent.current = false;
      setIsLoading(false);
      tellFailure(error);
    }
  };

  return (
    <>
      <SheetHeader
        title={content.formatStringEx(selected ? selected.text : menu.content?.headerTitle) ?? ''}
        backPress={selected && (() => setSelected(undefined))}
        close={handleClose}
      />
      {selected ? (
        <FooterInput chatId={chatId} isLoading={isLoading} onSubmit={(text) => void send(selected, text)} />
      ) : (
        <FooterButtonView buttons={menu.buttons} onPress={choose} />
      )}
    </>
  );
}

function describe({ sf_case_id, intake_intents }: OverlayButton) {
  return { sfCaseId: sf_case_id, selectedIntentId: intake_intents?.[0]?.id, isScheduled: false };
}

function intakeOf({ data, text }: OverlayButton, patientId: string | undefined): ChatRouteParams | undefined {
  const intentId = queryOf(data?.uri)?.get('intentId')?.trim();
  if (!intentId) return undefined;
  const id = Number.isFinite(Number(intentId)) ? Number(intentId) : intentId;
  return {
    initChatData: {
      type: ChatType.Intake,
      subject: 'intake',
      source: 'app',
      member_id: patientId,
      selected_intents: [{ id, type: 'intent', label: text.value }],
    },
    onCancel: () => NavService.navigate(Routes.ChatsTab),
  };
}

async function writeToCareTeam(data: ServerMessage['data'], patientId: string | undefined): Promise<ChatRouteParams> {
  const { userId } = Container.getInstance(Ids.UserProvider);
  const known = await findCareTeamChat(patientId);
  const chatId = known?.id ?? (await api.createCase(newCareTeamChat(patientId))).id;
  const latestMessageId = known?.current_visit?.last_readable_message?._id;
  const message = {
    type: NetworkMessageTypes.TEXT,
    data,
    from: 'patient',
    sender_id: userId,
    skip_email: false,
  } as const;
  await makeOnce<unknown>(
    { chatId, message },
    () => api.sendCaseMessage(chatId, { ...message, syncInfo: { latestMessageId } }, { timeout: SEND_TIMEOUT }),
    async () => {
      const { visits = [] } = await api.getCase(chatId, { messagesLimit: RECENT });
      const messages = visits.flatMap((visit) => visit.messages ?? []);
      // The member may have asked the same before.
      const since = messages.slice(messages.findIndex(({ _id }) => _id === latestMessageId) + 1);
      return since.find((sent) => sent.sender_id === userId && sent.data?.text === data?.text);
    },
  );
  return { userId, chatId, chatType: ChatType.CareTeam };
}

function tellFailure(error: unknown): void {
  log.error('The choice could not be carried out', error);
  alerts.alert(Container.getInstance(Ids.Content).getString('common.error', ''));
}
