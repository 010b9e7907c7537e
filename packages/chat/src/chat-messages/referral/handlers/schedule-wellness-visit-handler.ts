import { api } from '#/drelmpy-http-api-client/src/api';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ReferralWidgetActionTypes, WidgetActionKeys } from '#/wire/src/messages/referral';
import { tellActionFailed } from '../../../chat-infra/chat-footer/tell-action-failed';
import { handlerFor } from './referral-handler';

const log = createLogger('chat/src/chat-messages/referral/handlers/schedule-wellness-visit-handler');

export const scheduleWellnessVisitHandler = handlerFor(
  ReferralWidgetActionTypes.scheduleWellnessVisit,
  async ({ chatId, disableWidget }) => {
    if (!chatId) return;
    try {
      await api.postZelkMDFooterAction(chatId, { key: WidgetActionKeys.preventativeWellnessVisit });
      disableWidget();
    } catch (error) {
      log.error('fail to post ZelkMDFooterAction', error);
      void tellActionFailed();
    }
  },
);
