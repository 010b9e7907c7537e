import { useCallback, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { DeleteAction } from '#/zelkui/src/swipeable-row/delete-action';
import { ZelkToast } from '#/zelkui/src/zelk-toast/zelk-toast';

const log = createLogger('app/src/chats-tab/use-removal');

export type RemoveChat = (chatId: string) => Promise<void>;

const FADING = 300;

/**
 * Once the member has confirmed it, a row fades before its chat is deleted. That is the chat it showed at the press,
 * whatever the list does meanwhile.
 */
export function useRowRemoval(chatId: string | undefined, onRemove: RemoveChat) {
  const [opacity] = useState(() => new Animated.Value(1));
  const isRunning = useRef(false);

  const fade = (id: string) => {
    isRunning.current = true;
    const isSameSession = inThisSession();
    Animated.timing(opacity, { toValue: 0, duration: FADING, useNativeDriver: false }).start();
    setTimeout(async () => {
      if (isSameSession()) await onRemove(id);
      opacity.setValue(1);
      isRunning.current = false;
    }, FADING);
  };
  const remove = (title: string) => {
    if (!chatId) log.warn('unable to remove chat: ');
    else if (!isRunning.current) confirmDeletion(title, () => fade(chatId));
  };
  return { opacity, remove };
}

/** A deleted chat can't be brought back, and keyboards and screen readers come upon the action without a swipe. */
function confirmDeletion(title: string, onSubmit: () => void): void {
  const content = Container.getInstance(Ids.Content);
  const popup = {
    title: content.getString('chat.delete.question', undefined, { title }),
    body: content.getString('chat.delete.warning'),
    submitTitle: content.getString('chat.delete', 'Delete'),
    submitTestID: 'chat.delete.confirm',
    onSubmit,
    cancelTitle: content.getString('common.cancel', 'Cancel'),
  };
  // By its key two quick presses open one.
  NavService.navigate(Routes.SmallPopupModal, popup, 'delete_chat');
}

/** The action behind a chat's row. */
export function deleteButton(title: string, onPress: (title: string) => void) {
  const label = `${Container.getInstance(Ids.Content).getString('chat.delete', 'Delete')} ${title}`;
  return { component: <DeleteAction />, label, onPress: () => onPress(title) };
}

/** Tells the member when a chat has come back because it could not be deleted. `remove` says whether it is gone. */
export function useRemovalNotice(remove: (chatId: string) => Promise<boolean>) {
  const [hasFailed, setFailed] = useState(false);
  const onRemove: RemoveChat = useCallback(
    async (chatId) => {
      if (!(await remove(chatId))) setFailed(true);
    },
    [remove],
  );
  const content = Container.getInstance(Ids.Content);
  const notice = hasFailed && (
    <View style={styles.notice}>
      <ZelkToast variant="error" message={content.getString('chat.delete.failed')} onDismiss={() => setFailed(false)} />
    </View>
  );
  return { onRemove, notice };
}

const styles = StyleSheet.create({
  notice: { position: 'absolute', start: 16, end: 16, bottom: 0, pointerEvents: 'none' },
});
