import { useEffect } from 'react';
import { GlobalNotifierModel } from '#/common-components/src/sticky/global-notifier-model';
import { NavService } from '#/navigation/src/nav-service';
import { appState } from '#/platform/src/app-state';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Routes } from '#/services/src/routes';
import type { ListedChat } from '../store/chats/listed-chat';
import { launchVisitInProgressModal } from './visit-popups';

/**
 * Reminds the member of a visit in progress when the app opens or returns to the foreground: of a live one in a popup,
 * of any other in the sticky banner.
 */
export function useVisitInProgress(chats: ListedChat[]): void {
  const offerToJoin = useEvent(() => launchVisitInProgressModal(chats));

  const onForeground = useEvent(() => {
    // The phone's photo picker takes the app to the background.
    if (NavService.getCurrentRouteName() === Routes.ChatUploadImageFromGallery) return;
    launchVisitInProgressModal(chats);
    const isOnTabs = NavService.getRouteNameFromCurrentRouteAtFirstIndex() === Routes.MainScreenTabsMenu;
    if (isOnTabs) GlobalNotifierModel.checkOnGoingZelkMd(chats);
  });

  useEffect(() => {
    offerToJoin();
    let former = appState.current();
    const subscription = appState.addListener((state) => {
      if (former !== 'active' && state === 'active') onForeground();
      former = state;
    });
    return () => subscription.remove();
  }, []);

  useEffect(() => GlobalNotifierModel.closeUnlessOnGoing(chats), [chats]);
}
