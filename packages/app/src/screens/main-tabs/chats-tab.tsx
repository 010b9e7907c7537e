/*
 * Shows the cases of the homepage reply as cards and opens a chat when its card is pressed.
 * `useChats` keeps a single state that is either the list or one of the words 'loading' and
 * 'failed', so the page shows one of three views at a time. Focus and the retry button both go
 * through `load`, and a run counter decides whether a reply may still change the state.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { NewestRun } from '#/utils/src/async/newest-run';
import { displayDateWithText } from '#/utils/src/dates/display-date';
import { getLang } from '#/utils/src/locale/get-lang';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import type { ServerCase } from '#/wire/src/chat';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { EmptyState } from '#/zelkui/src/empty-state/empty-state';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ChatsIcon } from '#/zelkui/src/vector-icons/chats-icon';

const log = createLogger('app/src/screens/main-tabs/chats-tab');

/** The chats of the whole family, the one with the newest message first. */
export function ChatsTab() {
  const content = Container.getInstance(Ids.Content);
  const { chats, load } = useChats();
  return (
    <Screen
      invert
      forceInsetBottom={false}
      renderHeader={() => <Header invert centerTitle={content.getString('tab.header.chats', 'Chats')} />}
    >
      <View style={styles.page}>
        {chats === 'loading' && <Activity style={styles.clear} />}
        {chats === 'failed' && <FailedState onRetry={load} />}
        {Array.isArray(chats) && <ChatCards chats={chats} />}
      </View>
    </Screen>
  );
}

/** Loaded whenever the tab comes into view. A list that is shown stays while it refreshes, and if that fails. */
function useChats() {
  const [chats, setChats] = useState<ServerCase[] | 'loading' | 'failed'>('loading');
  // Kept in state so that the same counter lasts across renders. One made anew in each render
  // couldn't tell an older load from a newer one.
  const [loads] = useState(() => new NewestRun());

  const load = async () => {
    // Asked again after the reply has come, because a retry or a return to the tab may have
    // started another load in the meantime.
    const isNewest = loads.start();
    // The updater reads the current state, not the one this closure was made with. A list stays as
    // it is; 'failed' turns into 'loading', which takes the retry view away.
    setChats((shown) => (Array.isArray(shown) ? shown : 'loading'));
    try {
      const { cases } = await api.getHomepage();
      // Sorts a copy, since `sort` changes its array in place. Newest first: for a = 300 and b =
      // 500 the result is 200, so b moves ahead. A chat without a readable message counts as 0 and
      // goes to the end.
      if (isNewest()) setChats([...cases].sort((a, b) => (lastMessageAt(b) ?? 0) - (lastMessageAt(a) ?? 0)));
    } catch (error) {
      log.error('The chats were not loaded', error);
      if (isNewest()) setChats((shown) => (Array.isArray(shown) ? shown : 'failed'));
    }
  };
  // Leaving the tab drops the load in progress; coming back starts a new one.
  useIsFocusEffect({ onDidFocus: load, onDidBlur: () => loads.drop() });
  return { chats, load };
}

function ChatCards({ chats }: { chats: ServerCase[] }) {
  const content = Container.getInstance(Ids.Content);
  if (chats.length === 0) {
    return (
      <EmptyState
        illustration={<ChatsIcon />}
        title={content.getString('tab.chats.none.title', 'No chats yet')}
        message={content.getString('tab.chats.none.body', 'Once you start a chat, you can come back to it here.')}
        action={{
          title: content.getString('tab.chat.option.start_new.title', 'Start a new chat'),
          onPress: () => NavService.navigate(Routes.HomeTab),
        }}
      />
    );
  }
  return (
    <FlatList data={chats} renderItem={({ item }) => <ChatCard chat={item} />} contentContainerStyle={styles.list} />
  );
}

/**
 * As an observer, the card renders again when a MobX observable that it reads changes.
 */
const ChatCard = observer(function ChatCard({ chat }: { chat: ServerCase }) {
  const content = Container.getInstance(Ids.Content);
  const title = chat.contentful?.title ?? content.getString('visit.intake.chats.tab.title.placeholder', 'Visit');
  const whose = memberProvider.getMemberById(chat.member_id ?? '')?.first_name;
  const time = lastMessageAt(chat);
  // Without a timestamp this stays empty, and the filter below leaves it out together with its
  // separator: "Leo" alone instead of "Leo · ".
  const when = time && displayDateWithText(new Date(time), getLang(content.locale));
  return (
    <Card title={title} onPress={() => NavService.navigate(Routes.AppChat, { chatId: chat.id })}>
      <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
        {[whose, when].filter(Boolean).join(' · ')}
      </Text>
    </Card>
  );
});

/**
 * Undefined when there is no current visit or no readable message in it. The sorting and the card
 * each deal with that themselves.
 */
function lastMessageAt({ current_visit }: ServerCase): number | undefined {
  return current_visit?.last_readable_message?.timestamp;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  clear: { backgroundColor: 'transparent' },
  list: { gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin, paddingVertical: Spacing.underHeader },
});
