import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { DrelmImage } from '#/common-components/src/drelm-image/drelm-image';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ChatStartRecord } from '#/wire/src/chat';
import type { ModalPageData } from '#/wire/src/messages/chat-content-modal';
import { Header } from '#/zelkui/src/header/header';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';

const log = createLogger('scheduler/src/pc-waiting-room');

interface WaitingRoomProps extends ModalPageData {
  chatId?: string;
  chat?: ChatStartRecord;
  onDone?: (value: unknown) => void;
}

/** What comes next in a primary-care visit, in the server's words, and the way to book it. */
function WaitingRoom(props: WaitingRoomProps) {
  const { headerTitle, title, description, image, textAlignment = 'center', secondaryButtonTitle } = props;
  const { secondaryButtonAction, analyticsName, chatId = '', chat, onDone } = props;
  const leave = useLeaveOwnRoute();

  /** What was booked or started answers the room's message. A visit that was cancelled leaves it open. */
  const finish = (result: unknown) => {
    if (!result) return;
    onDone?.(result);
    leave();
  };
  const visit = { chatId, onDone: finish, onCancel: leave };

  const onOpen = useEvent(() => {
    if (analyticsName) void Container.getInstance(Ids.Analytics).trackFunnelEvent(analyticsName);
  });
  const showVisit = useEvent((startTime: number | undefined) => {
    if (startTime) NavService.navigate(Routes.AppointmentInfo, { ...visit, startTime });
  });
  const findVisit = useEvent(() => readStartTime(chatId, chat));
  useEffect(() => {
    let isOpen = true;
    onOpen();
    void findVisit().then((startTime) => isOpen && showVisit(startTime));
    return () => {
      isOpen = false;
    };
  }, []);

  const canSchedule = secondaryButtonAction === 'schedule_appointment';
  return (
    <Screen
      invert
      testID="pc_waiting_room"
      renderHeader={() => <Header invert centerTitle={headerTitle} rightIconName="closeX" onRightIconPress={leave} />}
    >
      <ScrollView contentContainerStyle={styles.content}>
        {image?.url ? <DrelmImage source={{ uri: image.url }} resizeMode="cover" style={styles.picture} /> : null}
        <Text accessibilityRole="header" typo={Typography.H1Mobile} align={textAlignment} style={styles.text}>
          {title}
        </Text>
        <Markdown typo={Typography.BodyMobile} textAlign={textAlignment}>
          {description}
        </Markdown>
      </ScrollView>
      {secondaryButtonTitle && (
        <ScreenFooter>
          <ZelkButton
            title={secondaryButtonTitle}
            onPress={() => canSchedule && NavService.navigate(Routes.ScheduleAppointment, visit)}
          />
        </ScreenFooter>
      )}
    </Screen>
  );
}

/** The chat's own record is as old as the chat's screen: the visit may have been moved or cancelled since. */
async function readStartTime(chatId: string, chat: ChatStartRecord | undefined): Promise<number | undefined> {
  try {
    return (await api.getAppointment(chatId)).appointment?.startTime;
  } catch (error) {
    log.warn('The visit of a chat was not read', error);
    return Math.trunc(Number(chat?.scheduled_appointment?.appointment?.startTime)) || undefined;
  }
}

export const PcWaitingRoom = mapNavigationToProps(Routes.PcWaitingRoom, [
  'headerTitle',
  'title',
  'description',
  'image',
  'textAlignment',
  'secondaryButtonTitle',
  'secondaryButtonAction',
  'analyticsName',
  'chatId',
  'chat',
  'onDone',
])(WaitingRoom);

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: Spacing.inCard, paddingHorizontal: Spacing.margin, paddingBottom: Spacing.underHeader },
  picture: { height: 290, marginHorizontal: -Spacing.margin },
  text: { alignSelf: 'stretch' },
});
