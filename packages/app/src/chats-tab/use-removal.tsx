import { useCallback, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { DeleteAction } from '#/zelkui/src/swipeable-row/delete-action';
import { ZelkToast } from '#/zelkui/src/zelk-toast/zelk-toast';

export type RemoveChat = (chatId: string) => Promise<void>;

const FADING = 300;

/** A row fades before its chat is deleted. That is the chat it showed at the press, whatever the list does meanwhile. */
export function useRowRemoval(chatId: string | undefined, onRemove: RemoveChat) {
  const [opacity] = useState(() => new Animated.Value(1));
  const isRunning = useRef(false);

  const remove = () => {
    if (!chatId || isRunning.current) return;
    isRunning.current = true;
    const isSameSession = inThisSession();
    Animated.timing(opacity, { toValue: 0, duration: FADING, useNativeDriver: false }).start();
    setTimeout(async () => {
      if (isSameSession()) await onRemove(chatId);
      opacity.setValue(1);
      isRunning.current = false;
    }, FADING);
  };
  return { opacity, remove };
}

/** The action behind a chat's row. */
export function deleteButton(title: string, onPress: () => void) {
  const label = `${Container.getInstance(Ids.Content).getString('chat.delete', 'Delete')} ${title}`;
  return { component: <DeleteAction />, label, onPress };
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
      <ZelkToast
        variant="error"
        message={content.getString('chat.delete.failed', 'We couldn’t delete this chat. Please try again.')}
        onDismiss={() => setFailed(false)}
      />
    </View>
  );
  return { onRemove, notice };
}

const styles = StyleSheet.create({
  notice: { position: 'absolute', start: 16, end: 16, bottom: 0, pointerEvents: 'none' },
});
