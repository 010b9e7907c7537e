import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import type { VideoCall } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { ld } from '#/utils/src/feature-flags/ld';
import { Color } from '#/zelkui/src/color';
import { Dialog } from '#/zelkui/src/dialog/dialog';
import { Header } from '#/zelkui/src/header/header';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { originOf, setCallInstance } from '../call-state';
import { OwnPreview } from './own-preview';
import { applyPublishingConfig } from './publishing-config';
import { TranscriptionDisclaimer } from './transcription-disclaimer';

interface LobbyProps {
  call: VideoCall;
  /** The service was not reached, in getting ready or in joining. */
  hasFailed: boolean;
  onJoin: () => Promise<void>;
}

/** Where the member checks picture and sound. Leaving it gives the devices back. */
export function Lobby({ call, hasFailed, onJoin }: LobbyProps) {
  const content = Container.getInstance(Ids.Content);
  const publishing = ld.useLaunchdarklyJSON('getstream-publishing-config', {}, true);
  const showsDisclaimer = ld.useLaunchdarklyBoolean('enable-transcription-disclaimer', true);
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
          {hasFailed && <AlertText align="center">{content.getString('call.lobby.connection.failed')}</AlertText>}
          {showsDisclaimer && <TranscriptionDisclaimer memberId={originOf(call).memberId} />}
        </ScrollView>
        <View backgroundColor={Color.Divider} style={styles.divider} />
        <ScreenFooter>
          <ZelkButton title={content.getString('call.lobby.join', 'Join')} onPress={join} />
        </ScreenFooter>
      </Screen>
    </Dialog>
  );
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
