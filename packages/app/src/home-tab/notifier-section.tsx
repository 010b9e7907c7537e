/*
 * Shows a greeting with the member's first name and, if there are unread messages, a second bubble
 * with their number. Name and count come from the store, so the bubbles follow its changes. A
 * press leads to the chats, and both the appearance of unread messages and the press are tracked
 * with the same context.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { Notifier } from '#/common-components/src/notifier/notifier';
import type { NotifierProps } from '#/common-components/src/notifier/notifier-props';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { type EventTemplateName, EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { NotifierNotificationTypes } from '#/services/src/enumerations/notifier-notification-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { getUnreadTotal } from '../store/chats/chats-selectors';
import { username } from '../store/user/user-selectors';
import { getFirstName } from './get-first-name';

/** Greets the member, and leads to messages that they have not read. */
export function NotifierSection(props: Pick<NotifierProps, 'renderRightSide'> & { isPcHomeTab?: boolean }) {
  const content = Container.getInstance(Ids.Content);
  const name = getFirstName(useSelector(username));
  const count = useSelector(getUnreadTotal);
  const hasUnread = count > 0;

  // Depends on whether there are unread messages, not on how many: going from 1 to 3 tracks
  // nothing more, while going from 0 to 1 does.
  useEffect(() => {
    if (hasUnread) track(EventTemplateNames.NOTIFIER_SURFACED);
  }, [hasUnread]);

  // An empty first name counts as none, so a blank name gets the greeting without one.
  const greeting = name
    ? content.getString('home.notifier.greeting', undefined, { name })
    : content.getString('home.notifier.greeting.no_name');
  // For a count of 0 this picks the plural text, which is then left out below because `hasUnread`
  // is false.
  const unread =
    count === 1
      ? content.getString('home.notifier.unread.one')
      : content.getString('home.notifier.unread.many', undefined, { count });
  return (
    <Notifier
      {...props}
      firstBubbleText={greeting}
      secondBubbleText={hasUnread ? unread : undefined}
      onPress={openChats}
    />
  );
}

/**
 * Tracks before it navigates, and is tracked even if the member has nothing unread.
 */
function openChats(): void {
  track(EventTemplateNames.NOTIFIER_TAPPED);
  NavService.navigate(Routes.ChatsTab);
}

function track(event: EventTemplateName): void {
  void Container.getInstance(Ids.Analytics).track(event, {
    context: contextTypes.HOME_TAB_NOTIFIER,
    notificationType: NotifierNotificationTypes.NewMessage,
  });
}
