import { isAnyOf } from '@reduxjs/toolkit';
import { pushNotifications } from '#/platform/src/push-notifications';
import { ld } from '#/utils/src/feature-flags/ld';
import { logout } from '../actions/auth';
import { addCase, refreshChat, removeChat, setChats } from '../actions/chats';
import { getUnreadTotal } from '../store/chats/chats-selectors';
import type { Worker } from './worker';

/** Keeps the number on the app's icon equal to the unread messages. */
export const updateUnreadBadge: Worker = (startListening) => {
  startListening({
    matcher: isAnyOf(removeChat, addCase, setChats, refreshChat, logout),
    async effect(_, { getState }) {
      if (!ld.readFlag('enable-application-badge', false)) return;
      if ((await pushNotifications.checkPermission()) !== 'granted') return;
      await pushNotifications.setBadge(getUnreadTotal(getState()));
    },
  });
};
