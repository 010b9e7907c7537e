/*
 * Draws a banner for each call it is given, with the doctor, the patient and whether the call is
 * already joined. Each cell follows its call's state through `useSubject`, so the text changes
 * when the state does. A press makes the call the current one through `setCallInstance`; joining
 * itself happens elsewhere, in the overlay of the active call. A cell also leaves its call once
 * that has ended or the user is not among its members.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { DrelmImage } from '#/common-components/src/drelm-image/drelm-image';
import { useEvent } from '#/platform/src/effect-event/use-event';
import type { VideoCall } from '#/platform/src/video/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { forChild } from '#/utils/src/members/for-child';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import { setCallInstance } from './call-state';
import { getDoctor } from './get-doctor';
import { logCall } from './log-call';
import { useSubject } from './use-subject';

const log = createLogger('video-call/src/call-list');

interface CallListProps {
  calls: VideoCall[];
  /**
   * May give undefined; the result goes through `forChild`, and the cell leaves the line out when
   * nothing comes of it.
   */
  patientOf: (call: VideoCall) => string | undefined;
}

/** One banner for each open call, which leads into it or back to it. */
export function CallList({ calls, patientOf }: CallListProps) {
  // The key is the call's `cid`, so a cell keeps its subscription and effect with the same call
  // when the list changes order.
  return calls.map((call) => <CallCell key={call.cid} call={call} patient={forChild(patientOf(call))} />);
}

function CallCell({ call, patient }: { call: VideoCall; patient: string | undefined }) {
  const { callingState, members, endedAt, updatedAt } = useSubject(call.state);
  // Adds a block with the raw state below the banner. It lies outside the Touchable, so it has a
  // press handler of its own that does the same.
  const isDebugging = ld.useLaunchdarklyBoolean('enable-getstream-debug-status', false, true);
  const doctor = getDoctor(members);
  // The title serves twice: it is shown, and it is sent as `bannerName` when the banner is
  // pressed. The tracked name therefore follows the content text and the joined state.
  const { title, subtitle } = describeCall(callingState === 'joined', doctor?.name);

  // Runs after the first render and whenever `members` or `endedAt` changes, as the effect below
  // lists just these two.
  const leaveIfForeign = useEvent(() => {
    const { userId } = Container.getInstance(Ids.UserProvider);
    // A list that is not there yet counts as membership, so a call is not left merely because its
    // members are unknown. An empty list is different: `some` gives false, and the call is left.
    const isMember = !members || members.some(({ user_id }) => user_id === userId);
    // Only a call that is still open and has the user in it is kept; an ended one is left even by
    // its members.
    if (isMember && !endedAt) return;
    // Nobody waits for this promise, so its rejection is caught here and ends as a warning.
    call.leave().catch((error) => log.warn('A call that is over was not left', error));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: what the service tells of the call decides anew.
  useEffect(() => leaveIfForeign(), [members, endedAt]);

  const join = () => {
    // Tracking is not awaited, so the call opens without waiting for analytics.
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.BANNER, { bannerName: title });
    logCall('Top banner pressed');
    void setCallInstance(call);
  };

  return (
    <>
      <Touchable accessible accessibilityRole="button" testID="call_banner" onPress={join}>
        <View backgroundColor={Color.TopBannerBackground} style={styles.row}>
          {doctor?.image ? <DrelmImage source={{ uri: doctor.image }} style={styles.picture} /> : null}
          <View style={styles.texts}>
            <Text typo={Typography.BodyMobileBold} color={Color.TopBannerText}>
              {title}
            </Text>
            {!!patient && (
              <Text typo={Typography.InfoInfoBold} color={Color.TopBannerText}>
                {patient}
              </Text>
            )}
            <Text typo={Typography.InfoInfo} color={Color.TopBannerText}>
              {subtitle}
            </Text>
          </View>
          <Icon name="chevron" size={20} orientation="right" flipRTL color={Color.TopBannerText} />
        </View>
      </Touchable>
      {isDebugging && (
        <Text onPress={join} style={styles.debug}>
          {[
            `Call: ${call.cid}`,
            `State: ${callingState}`,
            `Members: ${members?.map(({ user_id }) => user_id).join(',')}`,
            `Updated: ${updatedAt}`,
            `Ended: ${endedAt}`,
            'Join',
          ].join('\n')}
        </Text>
      )}
    </>
  );
}

/**
 * Picks the texts by two questions: whether the call is joined, and whether a doctor's name is
 * known. Not joined with the name "Dr. Lee" gives "Join your visit" and "Your visit with Dr. Lee
 * is ready to join" as the English texts. Without a name, or with an empty one, the `nodoc` keys
 * are used, so the sentence has no gap.
 */
function describeCall(isJoined: boolean, names: string | undefined): { title: string; subtitle: string } {
  const content = Container.getInstance(Ids.Content);
  if (isJoined) {
    return {
      title: content.getString('call.banner.active.title', 'Your video call is in progress'),
      subtitle: names
        ? content.getString('call.banner.active.subtitle', `Your video call with ${names} is in progress`, { names })
        : content.getString('call.banner.active.subtitle.nodoc', 'Your video call is in progress'),
    };
  }
  return {
    title: content.getString('call.banner.new.title', 'Join your visit'),
    subtitle: names
      ? content.getString('call.banner.new.subtitle', `Your visit with ${names} is ready to join`, { names })
      : content.getString('call.banner.new.subtitle.nodoc', 'Your visit is ready to join'),
  };
}

/**
 * The picture's radius is half its side, 32 of 64, which makes it a circle.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    minHeight: 56,
    paddingVertical: Spacing.betweenCards,
    paddingHorizontal: Spacing.margin,
  },
  picture: { width: 64, height: 64, borderRadius: 32, overflow: 'hidden' },
  texts: { flex: 1 },
  debug: { backgroundColor: 'yellow', padding: Spacing.inGroup },
});
