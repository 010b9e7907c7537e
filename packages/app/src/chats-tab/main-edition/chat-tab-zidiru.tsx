import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { Screen } from '#/common-components/src/screen/screen';
import { ZidiruTabHeader } from '#/common-components/src/zidiru-tab-header/zidiru-tab-header';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { NewestRun } from '#/utils/src/async/newest-run';
import { useWhenSeen } from '#/utils/src/screen/use-when-seen';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { useIsLow } from '#/zelkui/src/page/use-is-low';
import { refreshChatList } from '../../routers/logged-in/refresh-chat-list';
import { getChats3 } from '../../store/chats/chats-selectors';
import { deleteCase } from '../../store/chats/homepage-cases';
import { getPayerAlias, getUCOnlyFlag } from '../../store/user/user-selectors';
import { useVisitBanner } from '../../visit-banner/use-visit-banner';
import { EmptyChatList } from '../empty-chat-list';
import { startNewChat } from '../select-chat';
import { useRemovalNotice } from '../use-removal';
import { ChatRowsList } from './chat-rows-list';
import { CheckSymptom } from './check-symptom';

/** The main edition's chats tab: the chats of the whole family as the store holds them. */
export function ChatTabZidiru() {
  const chats = useSelector(getChats3);
  const payerAlias = useSelector(getPayerAlias);
  const hasUCOnlyFlag = useSelector(getUCOnlyFlag);
  const { state, refresh } = useRefreshOnFocus();
  const visitBanner = useVisitBanner();
  const { onRemove, notice } = useRemovalNotice(deleteCase);

  const startChat = () => startNewChat({ payerAlias, hasUCOnlyFlag });
  const startRow = <CheckSymptom onPress={startChat} />;
  const isLow = useIsLow();
  const title = Container.getInstance(Ids.Content).getString('tab.header.chats', 'Chats');
  const whileEmpty = {
    loading: <Activity style={styles.clear} />,
    failed: <FailedState onRetry={refresh} />,
    loaded: (
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.grown}>
        <EmptyChatList onPressStartChat={startChat} />
      </ScrollView>
    ),
  };
  return (
    <Screen
      invert
      testID="screen.chat.tab"
      topMarginColor={visitBanner.stripColor ?? Color.CoolGray}
      barStyle={visitBanner.stripColor ? undefined : 'dark-content'}
      forceInsetBottom={false}
      renderHeader={() => (
        <>
          {visitBanner.top}
          <ZidiruTabHeader title={title} />
        </>
      )}
    >
      {chats.length === 0 ? (
        whileEmpty[state]
      ) : (
        <>
          <ChatRowsList chats={chats} onRemoveItem={onRemove} footer={isLow ? startRow : undefined} />
          {!isLow && startRow}
        </>
      )}
      {visitBanner.bottom}
      {notice}
    </Screen>
  );
}

/** An empty store means "no chats" only once the backend has said so. */
function useRefreshOnFocus() {
  // A new record at every refresh, so that the rows' dates are brought up to date even when it fails.
  const [{ state }, setProgress] = useState<{ state: 'loading' | 'loaded' | 'failed' }>({ state: 'loading' });
  const [runs] = useState(() => new NewestRun());

  const refresh = async () => {
    const isNewest = runs.start();
    setProgress((former) => (former.state === 'failed' ? { state: 'loading' } : former));
    const wasRead = await refreshChatList();
    if (isNewest()) setProgress((former) => ({ state: wasRead || former.state === 'loaded' ? 'loaded' : 'failed' }));
  };
  useWhenSeen(refresh);
  return { state, refresh };
}

const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  grown: { flexGrow: 1 },
});
