import { useEffect, useEffectEvent } from 'react';
import { GlobalNotifierModel } from '#/common-components/src/sticky/global-notifier-model';
import { NavService } from '#/navigation/src/nav-service';
import { appState } from '#/platform/src/app-state';
import { Routes } from '#/services/src/routes';
import type { ListedChat } from '../store/chats/listed-chat';
import { launchVisitInProgressModal } from './visit-popups';

/**
 * Reminds the member of a visit in progress when the app opens or returns to the foreground: of a live one in a popup,
 * of any other in the sticky banner.
 */
export function useVisitInProgress(chats: ListedChat[]): void {
  const offerToJoin = useEffectEvent(() => launchVisitInProgressModal(chats));

  const onForeground = useEffectEvent(() => {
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
