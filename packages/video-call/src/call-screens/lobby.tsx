import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import type { VideoCall } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Dialog } from '#/zelkui/src/dialog/dialog';
import { Header } from '#/zelkui/src/header/header';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { setCallInstance } from '../call-state';
import { OwnPreview } from './own-preview';
import { applyPublishingConfig } from './publishing-config';
import { TranscriptionDisclaimer } from './transcription-disclaimer';

const log = createLogger('video-call/src/call-screens/lobby');

interface LobbyProps {
  call: VideoCall;
  hasJoinFailed: boolean;
  onJoin: () => Promise<void>;
}

/** Where the member checks picture and sound. Leaving it gives the devices back. */
export function Lobby({ call, hasJoinFailed, onJoin }: LobbyProps) {
  const content = Container.getInstance(Ids.Content);
  const publishing = ld.useLaunchdarklyJSON('getstream-publishing-config', {}, true);
  const showsDisclaimer = ld.useLaunchdarklyBoolean('enable-transcription-disclaimer', true);
  const preparation = usePreparedDevices(call);
  const leave = () => void setCallInstance(null);
  useHardwareBack(() => {
    leave();
    return true;
  });

  const join = () => {
    applyPublishingConfig(call, publishing);
    void onJoin();
    const visit = { videoVisitId: call.id, participantType: 'patient' };
    void Container.getInstance(Ids.Analytics).trackVideoCallJoined(visit);
  };

  const title = content.getString('call.lobby.header', 'Waiting room');
  return (
    <Dialog label={title} style={styles.fill}>
      <Screen
        invert
        renderHeader={() => <Header invert showBack centerTitle={title} showShadow={false} onLeftIconPress={leave} />}
      >
        <ScrollView
          persistentScrollbar={showsDisclaimer}
          showsVerticalScrollIndicator={showsDisclaimer}
          contentContainerStyle={styles.content}
        >
          <Text role="heading" typo={Typography.H1Mobile} align="center">
            {content.getString('call.lobby.title', 'Set up your call before joining')}
          </Text>
          <Markdown typo={Typography.BodyMobile} textAlign="center">
            {content.getLongString(
              'call.lobby.subtitle',
              ' Check that your microphone is unmuted and your camera is on and facing you.  ',
            )}
          </Markdown>
          <OwnPreview call={call} />
          {(preparation === 'failed' || hasJoinFailed) && (
            <Text role="alert" typo={Typography.InfoInfo} color={Color.VensaTextError} align="center">
              {content.getString(
                'call.lobby.connection.failed',
                'We could not reach the call. Check your connection, and join again.',
              )}
            </Text>
          )}
          {showsDisclaimer && <TranscriptionDisclaimer />}
        </ScrollView>
        <View backgroundColor={Color.Divider} style={styles.divider} />
        <ScreenFooter>
          <ZelkButton title={content.getString('call.lobby.join', 'Join')} onPress={join} />
        </ScreenFooter>
      </Screen>
    </Dialog>
  );
}

/** The service first: a member whom it doesn't let in needs no camera. Nothing is switched on once the lobby is gone. */
function usePreparedDevices(call: VideoCall): 'running' | 'done' | 'failed' {
  const [preparation, setPreparation] = useState<'running' | 'done' | 'failed'>('running');
  useEffect(() => {
    let isShown = true;
    const prepare = async () => {
      await call.getOrCreate();
      for (const switchOn of [() => call.switchMicrophone(true), () => call.switchCamera(true)]) {
        if (isShown) await switchOn().catch((error) => log.warn('A device for the call did not start', error));
      }
    };
    prepare()
      .then(() => isShown && setPreparation('done'))
      .catch((error) => {
        log.error('The call was not found or made', error, { callId: call.id });
        if (isShown) setPreparation('failed');
      });
    return () => {
      isShown = false;
    };
  }, [call]);
  return preparation;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: {
    flexGrow: 1,
    gap: Spacing.betweenFields,
    paddingHorizontal: Spacing.margin,
    paddingTop: Spacing.underHeader,
    paddingBottom: Spacing.betweenFields,
  },
  divider: { height: 1 },
});
