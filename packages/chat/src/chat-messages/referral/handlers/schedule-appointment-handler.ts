import { navigateToIntentSearch } from '#/common-components/src/intent-search/navigate-to-intent-search';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { createLogger } from '#/utils/src/logging/create-logger';
import { AsyncCxWidgetsActionTypes } from '#/wire/src/messages/referral';
import { IntentType } from '#/wire/src/search';
import { launchScheduler } from '../../../utils/launch-scheduler';
import { handlerFor } from './referral-handler';

const log = createLogger('packages/chat/src/chat-messages/referral/handlers/schedule-appointment-handler');

/** In the partners' editions a visit begins with its reason, not with its time. */
export const scheduleAppointmentHandler = handlerFor(
  AsyncCxWidgetsActionTypes.schedule_appointment,
  ({ chatId, footerModel }) => {
    if (!chatId) return;
    if (!Container.getInstance(Ids.Vezodadev).isZelk) return searchForReason();
    const refresh = () => footerModel.refresh();
    launchScheduler(chatId, footerModel.scheduledAppointment)
      .then(footerModel.visit.setScheduledAppointment)
      .then(refresh, refresh)
      .catch((error) => log.error('The footer could not be refreshed', error));
  },
);

function searchForReason(): void {
  const types = readFlag('enable-acute-conditions-only', false) ? [IntentType.Sav, IntentType.Condition] : undefined;
  navigateToIntentSearch(types, readFlag('enable-generic-search-common-results', false), 'scheduling-visit-intake-key');
}
