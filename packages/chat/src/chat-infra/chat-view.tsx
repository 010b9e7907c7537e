import { observer } from 'mobx-react-lite';
import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { DebugLabel } from '#/common-components/src/debug-label/debug-label';
import { ChatHeaderTabStatus } from '#/common-components/src/health-chat/chat-route-params';
import { StickyBookAVisitCta } from '#/common-components/src/knowledge-agent/sticky-book-a-visit-cta';
import { PsrAutoJoinBanner } from '#/scheduler-v2/src/waiting-room/psr-auto-join-banner';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { ChatType } from '#/wire/src/chat';
import { ChatEmptyListView } from '#/zelkui/src/chat-empty-list-view/chat-empty-list-view';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { Header } from '#/zelkui/src/header/header';
import { hasLightChat } from '#/zelkui/src/style/has-light-chat';
import { hasWhiteChat } from '#/zelkui/src/style/has-white-chat';
import { ZelkToast } from '#/zelkui/src/zelk-toast/zelk-toast';
import { UIFooterTypes } from '../constants';
import { ChatFooterView, CoreChatFooterView, type OnCTAPress } from './chat-footer/chat-footer-view';
import type { ScheduledVisit } from './chat-footer/scheduled-visit';
import type { ChatHeaderTabModel } from './chat-header/chat-header-tab-model';
import { ChatHeaderTabs } from './chat-header/chat-header-tabs';
import { ChatHeaderView } from './chat-header/chat-header-view';
import { ChatFlatList } from './chat-list/chat-flat-list';
import { StyledScreen, ToastContainer } from './chat-screen-parts';
import { ChatSession, type ChatSessionOptions } from './chat-session';

/** The header lies over the page. */
const HEADER_HEIGHT = 58;

/** A chat that opens sooner than this shows no loader, which would only flash. */
const PATIENCE = 400;

export type ChatViewProps = Omit<ChatSessionOptions, 'key' | 'hasCarePlanPage' | 'showActivity' | 'hideActivity'> & {
  /** Of the route that shows the chat. */
  screenKey: string;
  forceInsetTop?: boolean;
  /** False leaves the header out, as in a sheet that has its own. */
  topMargin?: boolean;
  onCTAPress?: OnCTAPress;
  /** The page beside the conversation. Without one the tab bar stays shut. */
  renderCarePlan?: (tabs: ChatHeaderTabModel, visit: ScheduledVisit) => ReactNode;
};

/** One chat. It reads its properties once: another chat needs another `key`. */
export const ChatView = observer(function ChatView(props: ChatViewProps) {
  const { screenKey, forceInsetTop, topMargin = true, onCTAPress, renderCarePlan, ...options } = props;
  const { shown: busy, activity } = useActivity();
  const [session] = useState(
    () => new ChatSession({ ...options, ...activity, key: screenKey, hasCarePlanPage: Boolean(renderCarePlan) }),
  );
  useEffect(() => {
    void session.start();
    return () => session.end();
  }, [session]);

  const { chatEngine, headerListener, chatCanvasListener: canvas, chatFooterListener: footer } = session;
  const isTyping =
    footer.footerMessage?.type === UIFooterTypes.INPUT && footer.footerMessage.subtype !== 'zelkmd_buttons';
  const tabs = headerListener.chatHeaderTabModel;
  const content = Container.getInstance(Ids.Content);
  const [toast, setToast] = useState<ComponentProps<typeof ZelkToast>>();
  const hasWaitingRoom =
    useLaunchdarklyBoolean('enable-psr-waiting-room', false) &&
    chatEngine.chatType !== ChatType.MedicalQuestionnaire &&
    chatEngine.zelkmdStatus !== 'closed';
  const conversation = (
    <View style={styles.page}>
      {hasWaitingRoom && (
        <PsrAutoJoinBanner
          zelkmdStatus={chatEngine.zelkmdStatus}
          caseId={chatEngine.caseId}
          chatId={chatEngine.chatId}
          memberId={chatEngine.chatSessionData.memberId}
          showChatToast={setToast}
        />
      )}
      {chatEngine.chatType === ChatType.Knowledge && chatEngine.gotFirstResponse && (
        <StickyBookAVisitCta memberId={chatEngine.chatSessionData.memberId} />
      )}
      <ChatFlatList model={canvas} footerModel={footer} headerModel={headerListener} />
      {footer.useCoreChatComponent ? (
        <CoreChatFooterView model={footer} />
      ) : (
        <ChatFooterView
          model={footer}
          onCTAPress={onCTAPress}
          disableAutofocus={tabs.status !== ChatHeaderTabStatus.CHAT}
        />
      )}
    </View>
  );
  return (
    <StyledScreen
      testID="health_chat_new"
      forceInsetTop={forceInsetTop}
      {...(isTyping && { bottomMarginColor: Color.BackgroundNotChat })}
    >
      {topMargin && <ChatHeaderView model={headerListener} loginFlow={options.loginFlow} />}
      {topMargin && canvas.isOpening && !headerListener.headerType && (
        <View style={styles.header}>
          <Header invert={hasLightChat()} showBack showShadow={false} onLeftIconPress={headerListener.backPress} />
        </View>
      )}
      <View style={[styles.page, topMargin && styles.belowHeader]}>
        {renderCarePlan ? (
          <ChatHeaderTabs
            chatHeaderTabModel={tabs}
            leftTab={{
              key: String(ChatHeaderTabStatus.CARE_PLAN),
              title: content.getString('ipc.care_plan_tab.tab_title', 'Care Plan'),
              component: renderCarePlan(tabs, footer.clinician.visit),
              renderWithTabsHidden: options.defaultTab === ChatHeaderTabStatus.CARE_PLAN,
            }}
            rightTab={{
              key: String(ChatHeaderTabStatus.CHAT),
              title: content.getString('chatTab.chat_title', 'Chat'),
              component: conversation,
              renderWithTabsHidden: true,
            }}
          />
        ) : (
          conversation
        )}
        <Opening session={session} />
        <ChatIds session={session} />
      </View>
      {busy && <Activity />}
      {toast && (
        <ToastContainer>
          <ZelkToast {...toast} onDismiss={() => setToast(undefined)} />
        </ToastContainer>
      )}
    </StyledScreen>
  );
});

/** Covers the conversation until it has arrived, and offers another try when it does not. */
const Opening = observer(function Opening({ session }: { session: ChatSession }) {
  const { chatCanvasListener: canvas, headerListener } = session;
  const invert = hasWhiteChat(useTheme());
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    if (!canvas.isOpening) return;
    const timer = setTimeout(setSlow, PATIENCE, true);
    return () => clearTimeout(timer);
  }, [canvas.isOpening]);
  if (!(canvas.isOpening && isSlow) && !canvas.failedToInitChat) return null;
  return (
    <ChatEmptyListView
      isEmptyChat
      invert={invert}
      failedToInitChat={canvas.failedToInitChat}
      onRetryLoadChatPress={canvas.onRetryLoadChatPress}
      onGoBack={headerListener.backPress}
    />
  );
});

const ChatIds = observer(function ChatIds({ session: { chatEngine } }: { session: ChatSession }) {
  if (!useLaunchdarklyBoolean('enable-debug-watermark-chat-info', false)) return null;
  const { chatId, caseId } = chatEngine;
  const labels = [`chatId: ${chatId}`, ...(caseId ? [`medicalCaseId: ${caseId}`] : [])];
  return (
    <View style={styles.ids}>
      {labels.map((label) => (
        <DebugLabel key={label}>{label}</DebugLabel>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  belowHeader: { marginTop: HEADER_HEIGHT },
  header: { position: 'absolute', top: 0, width: '100%' },
  ids: { position: 'absolute', top: 0, pointerEvents: 'none' },
});
