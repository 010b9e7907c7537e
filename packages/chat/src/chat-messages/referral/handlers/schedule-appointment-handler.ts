import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { AsyncCxWidgetsActionTypes } from '#/wire/src/messages/referral';
import { launchScheduler } from '../../../utils/launch-scheduler';
import { searchVisitReason } from '../../../utils/search-visit-reason';
import { handlerFor } from './referral-handler';

const log = createLogger('chat/src/chat-messages/referral/handlers/schedule-appointment-handler');

export const scheduleAppointmentHandler = handlerFor(
  AsyncCxWidgetsActionTypes.schedule_appointment,
  ({ chatId, memberId, footerModel: { clinician } }) => {
    if (!chatId) return;
    if (!Container.getInstance(Ids.Vezodadev).isZelk) return searchVisitReason(memberId);
    const refresh = () => clinician.refresh();
    launchScheduler(chatId, clinician.visit.scheduledAppointment)
      .then(clinician.visit.setScheduledAppointment)
      .then(refresh, refresh)
      .catch((error) => log.error('The footer could not be refreshed', error));
  },
);
