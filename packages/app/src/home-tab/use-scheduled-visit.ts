import { useEffect, useState } from 'react';
import type { ListedChat } from '../store/chats/listed-chat';
import { isOpenFromNotification } from '../store/foreground-flags';
import { getState } from '../store/store-holder';
import { ScheduledVisitTimer } from './scheduled-visit-timer';
import { launchScheduledVisitModal } from './visit-popups';

/** Opens the check-in popup when the time of the nearest scheduled visit comes. Without chats it waits. */
export function useScheduledVisit(chats: ListedChat[] | undefined): void {
  const [timer] = useState(() => new ScheduledVisitTimer(launchScheduledVisitModal));

  useEffect(() => {
    if (chats && !isOpenFromNotification(getState())) timer.follow(chats);
  }, [chats, timer]);

  useEffect(() => () => timer.cancel(), [timer]);
}
