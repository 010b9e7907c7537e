import { api } from '#/drelmpy-http-api-client/src/api';
import { getStatus } from '#/http-client/src/get-status';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ReferralWidgetActionTypes, WidgetActionKeys } from '#/wire/src/messages/referral';
import { Color } from '#/zelkui/src/color';
import { tellActionFailed } from '../../../chat-infra/chat-footer/tell-action-failed';
import { handlerFor } from './referral-handler';

const log = createLogger('chat/src/chat-messages/referral/handlers/start-live-visit-handler');

export const startLiveVisitHandler = handlerFor(ReferralWidgetActionTypes.startLiveVisit, async (context) => {
  const { chatId, footerModel, disableWidget } = context;
  if (!chatId) return;
  try {
    await api.postZelkMDFooterAction(chatId, { key: WidgetActionKeys.liveVisit });
    await footerModel.clinician.refreshAnew();
  } catch (error) {
    if (getStatus(error) !== 409) {
      log.error('fail to post ZelkMDFooterAction', error);
      return void tellActionFailed();
    }
    showPopupVisitExpired();
  }
  disableWidget();
});

function showPopupVisitExpired(): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    body: content.getString('widget.expired'),
    bodyTextAlignment: 'center',
    primaryButtonBackgroundColor: Color.TextGeneral,
    primaryButtonTitle: content.getString('common.close'),
    showClose: false,
    enableBackdropPress: false,
    onPressPrimary: (close) => close(),
    submitTestID: 'start_live_visit_expired_popup',
  });
}
