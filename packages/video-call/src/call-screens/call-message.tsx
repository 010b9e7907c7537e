import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CallingState, VideoCall } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { useAnnouncement } from '#/zelkui/src/accessibility/use-announcement';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { View } from '#/zelkui/src/view/view';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { useStreamClient } from '../use-calls';
import { useSubject } from '../use-subject';

const SHOWN_FOR = 3000;

interface CallMessageProps {
  call: VideoCall;
  onRejoin: () => Promise<void>;
  bottom: number;
}

/** What happens to the connection, and who leaves. A lost connection stays said until it is back. */
export function CallMessage({ call, onRejoin, bottom }: CallMessageProps) {
  const { callingState } = useSubject(call.state);
  const [passing, setPassing] = usePassingText();
  const client = useStreamClient();
  const content = Container.getInstance(Ids.Content);

  useEffect(() => {
    const subscription = client?.addListener(({ type, call_cid, participant }) => {
      if (type !== 'call.session_participant_left' || call_cid !== call.cid) return;
      const { userId } = Container.getInstance(Ids.UserProvider);
      const present = [userId, ...call.state.value.participants.map(({ user }) => user.id)];
      // Whoever has closed a page or a device may be there with another one.
      if (!present.includes(participant?.user?.id)) setPassing(describeLeaving(participant?.user?.name));
    });
    return () => subscription?.remove();
  }, [client, call, setPassing]);

  useEffect(() => {
    if (callingState !== 'reconnecting') return;
    setPassing(Container.getInstance(Ids.Content).getString('call.visit.reconnecting', 'Attempting to reconnect'));
    return () => setPassing(undefined);
  }, [callingState, setPassing]);

  const message = describeLoss(callingState) ?? passing;
  useAnnouncement(message);
  if (!message) return null;
  return (
    <View role="alert" backgroundColor={Color.BackgroundNotChat} style={[styles.box, { bottom }]}>
      <Text style={styles.text}>{message}</Text>
      {callingState === 'reconnecting-failed' && (
        <ZelkButton
          variant={ButtonVariant.Text}
          title={content.getString('common.tryagain', 'Try again')}
          onPress={onRejoin}
        />
      )}
    </View>
  );
}

function describeLoss(state: CallingState): string | undefined {
  const content = Container.getInstance(Ids.Content);
  if (state === 'offline') return content.getString('call.visit.offline', 'Currently offline');
  if (state !== 'reconnecting-failed') return undefined;
  return content.getString('call.visit.reconnecting.failed', 'Reconnecting failed');
}

function describeLeaving(name: string | undefined): string {
  const content = Container.getInstance(Ids.Content);
  if (!name) return content.getString('call.visit.someone.left.default', 'Someone left the video call');
  return content.getString('call.visit.someone.left', `${name} left the video visit`, { name });
}

function usePassingText(): [string | undefined, (text: string | undefined) => void] {
  const [shown, setShown] = useState<{ text: string }>();
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => setShown(undefined), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [shown]);
  const [show] = useState(() => (text: string | undefined) => setShown(text ? { text } : undefined));
  return [shown?.text, show];
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    start: Spacing.inCard,
    end: Spacing.inCard,
    alignItems: 'center',
    gap: Spacing.inGroup,
    padding: Spacing.inCard,
    borderRadius: 8,
  },
  text: { fontSize: 18, lineHeight: 24, textAlign: 'center' },
});
