import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ScheduledAppointmentTitle } from '#/chat/src/chat-messages/time-boundary/scheduled-appointment-title';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { serviceNow } from '#/utils/src/dates/service-time';
import { openDeeplinkInCurrentEnv } from '#/utils/src/links/open-deeplink-in-current-env';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { ListItem } from '#/zelkui/src/list-item/list-item';
import type { ListItemProps } from '#/zelkui/src/list-item/list-item-props';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ZelkAvatarIcon } from '#/zelkui/src/vector-icons/zelk-avatar-icon';
import { View } from '#/zelkui/src/view/view';
import type { ListedChat } from '../../store/chats/listed-chat';
import { getBookedStart } from '../../visit-banner/find-upcoming-visits';
import { isSymptomChatType } from './row-rules';

const log = createLogger('app/src/chats-tab/main-edition/standard-row');

type OfChat = { chat: ListedChat };

const ICON_SIZE = 50;
const LOGO_CARD = { width: 45, height: 63 };

/** The chat's picture, date and title, with its booked visit, and a refill that is due. */
export function StandardRow({ chat, dateText, ...row }: ListItemProps & OfChat & { dateText: string | undefined }) {
  const theme = useTheme();
  const isPrimaryCare = chat.type === 'primary_care';
  const ground = {
    backgroundColor: colorFromTheme(theme, chat.zelkmdActive ? Color.MenuBubble : Color.BackgroundNotChat),
  };
  return (
    <View style={ground}>
      <ListItem
        {...row}
        isChatListItem
        containerStyle={ground}
        renderIcon={() => <ChatLogo chat={chat} />}
        renderSubtitle={() =>
          dateText && (
            <Text typo={Typography.WebLabel} color={Color.Gray40}>
              {dateText}
            </Text>
          )
        }
        renderTitle={() => (
          <Text typo={Typography.WebBodyBold} color={Color.PrimaryBlue}>
            {row.title}
          </Text>
        )}
        renderExtraMiddleContent={() => <BookedVisit chat={chat} />}
        renderRightSection={() => <RightSection chat={chat} />}
      />
      {/* Under the row, not in it: a screen reader can't reach a button within a button. */}
      {!isPrimaryCare && <RefillButton chat={chat} />}
    </View>
  );
}

function ChatLogo({ chat: { type, iconURI } }: OfChat) {
  if (type === 'primary_care') return <Icon name="pcChatIcon" size={ICON_SIZE} />;
  if (!isSymptomChatType(type)) return <LogoCard />;
  return <SymptomIcon uri={Container.getInstance(Ids.Content).getImageUrl(iconURI)} size={ICON_SIZE} />;
}

function LogoCard() {
  const backgroundColor = colorFromTheme(useTheme(), Color.BrandPrimary);
  return <ZelkAvatarIcon {...LOGO_CARD} style={[styles.logoCard, { backgroundColor }]} />;
}

function BookedVisit({ chat }: OfChat) {
  const start = getBookedStart(chat, serviceNow());
  if (!start) return null;
  return (
    <View backgroundColor={Color.BackgroundGray} style={styles.banner}>
      <ScheduledAppointmentTitle startTime={start.getTime() / 1000} />
    </View>
  );
}

function RightSection({ chat }: OfChat) {
  return (
    <>
      {chat.chatListItemData?.show_badge && (
        <View
          role="img"
          aria-label={Container.getInstance(Ids.Content).getString('tab.chats.unread')}
          backgroundColor={chat.zelkmdActive ? Color.GeneralAlert : Color.Green50}
          style={styles.badge}
        />
      )}
      <Icon name="chevron" orientation="right" flipRTL color={Color.TextGeneral} size={22} />
    </>
  );
}

/** Waits until the member has read what the clinician wrote. */
function RefillButton({ chat: { _id: chatId, refillStatus, unreadCount } }: OfChat) {
  if (!refillStatus?.display || unreadCount) return null;
  const content = Container.getInstance(Ids.Content);
  const openRefill = () => {
    const link = content.getString('bh.refill.deeplink', '', { caseId: refillStatus.caseId, chatId });
    if (link) openDeeplinkInCurrentEnv(link).catch((error) => log.warn('The refill’s link did not open', error));
  };
  return (
    <Touchable accessibilityRole="button" style={styles.refill} onPress={openRefill}>
      <Markdown numberOfLines={2} color={Color.ButtonBlueText}>
        {content.getString('refill.status.cta')}
      </Markdown>
    </Touchable>
  );
}

/** The kit's row keeps this distance before its picture and before its texts. */
const INSET = 18;

const styles = StyleSheet.create({
  logoCard: {
    marginHorizontal: (ICON_SIZE - LOGO_CARD.width) / 2,
    borderRadius: 5,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.16)',
  },
  banner: { marginStart: INSET, padding: Spacing.inGroup, borderRadius: 8 },
  badge: { width: 12, height: 12, borderRadius: 6, marginEnd: Spacing.inGroup },
  refill: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: -Spacing.underHeader,
    marginStart: ICON_SIZE + 2 * INSET,
    paddingEnd: Spacing.margin,
  },
});
