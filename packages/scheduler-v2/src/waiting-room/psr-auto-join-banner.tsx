import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { openCareTeamChat } from '#/common-components/src/health-chat/care-team-chat';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { ld } from '#/utils/src/feature-flags/ld';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import type { CaseZelkMdStatus } from '#/wire/src/chat';
import type { Appointment } from '#/wire/src/visits';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { ButtonVariant } from '#/zelkui/src/zelk-button/button-variant';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { openCantMakeYourVisitModal, openScheduler, type ShowChatToast } from './cancel-visit';
import { trackCareTeamPress, trackWaitingRoomScreenViewed } from './waiting-room-events';
import { WaitingRoomModel } from './waiting-room-model';
import { getWaitingRoomState } from './waiting-room-state';

interface WaitingRoomProps {
  /** Where the doctor service stands with the case. */
  zelkmdStatus: CaseZelkMdStatus | undefined;
  caseId: string | undefined;
  chatId: string | undefined;
  /** The chat's patient, known once the chat has started. */
  memberId: string | undefined;
  showChatToast?: ShowChatToast;
}

/** Tells whoever waits for their clinician in a chat how it stands with the visit. */
export const PsrAutoJoinBanner = observer(function PsrAutoJoinBanner(props: WaitingRoomProps) {
  const { zelkmdStatus, caseId, chatId, memberId, showChatToast } = props;
  const model = useMemo(() => new WaitingRoomModel(caseId, memberId), [caseId, memberId]);
  useIsFocusEffect({
    onDidFocus: () => model.startPolling(ld.readFlag('psr-status-polling-config', 30_000)),
    onDidBlur: () => model.stopPolling(),
    dependencies: [model, zelkmdStatus],
  });
  const { appointment } = model;
  useScreenView(appointment, zelkmdStatus);

  const state = getWaitingRoomState(appointment, zelkmdStatus);
  const mayCancel = ld.readFlag('enable-cancel-visit-waiting-room', false);
  if (!state || !appointment) return null;
  const content = Container.getInstance(Ids.Content);
  const visit = { appointment, caseId, chatId, memberId };
  return (
    <View testID="waiting_room_banner" style={styles.banner}>
      <View backgroundColor={state.color} style={styles.strip}>
        <Text typo={Typography.H5ListTitle} align="center" role="status">
          {state.status}
        </Text>
      </View>
      {!!state.details && (
        <View backgroundColor={Color.BackgroundNotChat} style={styles.details}>
          {!!state.heading && <Text typo={Typography.BodyMobileBold}>{state.heading}</Text>}
          <Text typo={Typography.InfoInfo}>{state.details}</Text>
          {state.action === 'contactCareTeam' && (
            <ZelkButton
              variant={ButtonVariant.BlueText}
              style={styles.action}
              title={content.getString('scheduler.v2.appointment.cta.contactCareTeam')}
              onPress={() => {
                trackCareTeamPress(visit);
                void openCareTeamChat(memberId, 'in-place');
              }}
            />
          )}
          {state.action === 'reschedule' && (
            <ZelkButton
              variant={ButtonVariant.BlueText}
              style={styles.action}
              title={content.getString('psr.waiting.room.reschedule', 'Reschedule')}
              onPress={() => openScheduler(visit, true)}
            />
          )}
          {state.canCancel && mayCancel && (
            <ZelkButton
              variant={ButtonVariant.Underlined}
              style={styles.action}
              title={content.getString('psr.waiting.room.cant.make.your.visit', "Can't make your visit?")}
              onPress={() => openCantMakeYourVisitModal(visit, showChatToast)}
            />
          )}
        </View>
      )}
    </View>
  );
});

function useScreenView(appointment: Appointment | undefined, zelkmdStatus: CaseZelkMdStatus | undefined): void {
  const report = useEvent(() => {
    const version = getWaitingRoomState(appointment, zelkmdStatus)?.screenVersion;
    if (appointment && version) trackWaitingRoomScreenViewed(version, appointment);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: every reading of the visit counts as a view.
  useEffect(() => report(), [appointment, zelkmdStatus]);
}

const styles = StyleSheet.create({
  banner: { marginBottom: Spacing.tight },
  strip: { paddingHorizontal: Spacing.margin, paddingVertical: Spacing.inGroup },
  details: {
    gap: Spacing.inGroup,
    paddingHorizontal: Spacing.margin,
    paddingVertical: Spacing.betweenCards,
    borderBottomStartRadius: 20,
    borderBottomEndRadius: 20,
    elevation: 5,
    boxShadow: '0 3px 6px rgba(0, 0, 0, 0.12)',
  },
  action: { alignSelf: 'flex-start' },
});
