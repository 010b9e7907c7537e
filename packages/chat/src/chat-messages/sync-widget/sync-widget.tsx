import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ChatCard } from '#/common-components/src/chat-cards/chat-card';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { getApiRequestOptions, getEpicSyncProgressUrl } from '#/salesforce-service/src/epic-sync-progress';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { NotificationTypes } from '#/services/src/enumerations/notification-types';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { getFontBasedOnPartner } from '#/utils/src/editions/get-font-based-on-partner';
import { memberProvider } from '#/utils/src/members/member-provider';
import { NetworkMessageTypes } from '#/wire/src/chat';
import { Color } from '#/zelkui/src/color';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { CheckIcon } from '#/zelkui/src/vector-icons/check-icon';
import { RecordsAlertIcon } from '#/zelkui/src/vector-icons/records-alert-icon';
import { View } from '#/zelkui/src/view/view';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import { UICanvasTypes } from '../../constants';
import { IN_PROGRESS, type SyncPorts, SyncRun } from './sync-run';

type Props = BubbleProps<typeof UICanvasTypes.SYNC_WIDGET>;

const TITLES: Record<string, TextKey> = {
  inProgress: 'medical.history.synchronization.title',
  success: 'medical.history.synchronization.finished.title',
  failure: 'medical.history.synchronization.failed.title',
};

const ANALYTICS_NAMES: Record<string, string> = { success: 'epic_sync_success', failure: 'epic_sync_failure' };

/** Follows the import of the member's health record, and tells the chat how it ended. */
export const SyncWidget = observer(function SyncWidget(props: Props) {
  const { status = IN_PROGRESS, percent = 0 } = useSyncRun(props) ?? {};
  const content = Container.getInstance(Ids.Content);
  const fontFamily = getFontBasedOnPartner(useTheme(), Container.getInstance(Ids.Vezodadev).getPartnerType());
  const title = TITLES[status];
  return (
    <ChatCard testID="chat.syncWidget" style={styles.card}>
      {status === IN_PROGRESS && (
        <Text typo={Typography.InfoInfo} color={Color.TextSecondary} testID="medical.history.synchronization.loading">
          {content.getString('medical.history.synchronization.loading')}
        </Text>
      )}
      {title && (
        <Text typo={Typography.H3Mobile} role="heading" align="center" style={{ fontFamily, fontSize: 20 }}>
          {content.getString(title)}
        </Text>
      )}
      {status === IN_PROGRESS ? <Progress percent={percent} /> : <Outcome hasSucceeded={status === 'success'} />}
    </ChatCard>
  );
});

function useSyncRun(props: Props): SyncRun | undefined {
  const { epicSyncJobId } = props;
  const [run, setRun] = useState<SyncRun>();
  const getPorts = useEvent(() => portsOf(props));
  useEffect(() => {
    const started = new SyncRun(epicSyncJobId, getPorts());
    setRun(started);
    void started.start();
    return () => started.stop();
  }, [epicSyncJobId]);
  return run;
}

function portsOf({ messageId, chatId, footerModel, getCurrentStage, getChatSessionData, onAnswer }: Props): SyncPorts {
  return {
    getCurrentStage,
    fetchStatus: async (jobId) => (await patientService.getEpicSyncStatus(jobId)).data.status,
    getStreamRequest: async (jobId) => ({
      ...(await getApiRequestOptions()),
      url: getEpicSyncProgressUrl(jobId, memberProvider.getPatientId(getChatSessionData().memberId) ?? ''),
    }),
    // Read from the conversation, because the row forgets everything when it is scrolled out of the list.
    getAnsweredStatus() {
      const messages = footerModel.chatEngine.getMessages();
      const answer = messages.find(({ question_info }) => question_info && question_info.question_id === messageId);
      return answer && 'status' in answer ? String(answer.status) : undefined;
    },
    answer: (status) =>
      onAnswer(messageId, { type: NetworkMessageTypes.ANSWER, subtype: UICanvasTypes.SYNC_WIDGET, status }),
    trackOutcome(status) {
      const name = ANALYTICS_NAMES[status];
      if (name)
        void Container.getInstance(Ids.Analytics).trackNotificationView(name, { chatId }, NotificationTypes.Widget);
    },
  };
}

function Progress({ percent }: { percent: number }) {
  const done = Container.getInstance(Ids.Content).getString('medical.history.synchronization.progress', '');
  return (
    <>
      <Lottie source={LottieAnimations.CarePlanLoader} style={styles.loader} />
      {/* A new row is read out as it changes, which would be every figure. */}
      <Text typo={Typography.BodyMobileBold} aria-live="off">{`${percent}% ${done}`}</Text>
    </>
  );
}

function Outcome({ hasSucceeded }: { hasSucceeded: boolean }) {
  const theme = useTheme();
  const Mark = hasSucceeded ? CheckIcon : RecordsAlertIcon;
  const text = hasSucceeded
    ? 'medical.history.synchronization.finished.text'
    : 'medical.history.synchronization.failed.text';
  return (
    <>
      <View backgroundColor={hasSucceeded ? Color.Green90 : Color.Yellow90} style={styles.disc}>
        <Mark size={32} stroke={colorFromTheme(theme, hasSucceeded ? Color.GeneralGoodDark : Color.Yellow10)} />
      </View>
      <Markdown typo={Typography.BodyMobile} textAlign="center">
        {Container.getInstance(Ids.Content).getString(text)}
      </Markdown>
    </>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: Spacing.betweenCards, padding: Spacing.underHeader },
  loader: { height: 64 },
  disc: { alignItems: 'center', justifyContent: 'center', width: 64, height: 64, borderRadius: 32 },
});
