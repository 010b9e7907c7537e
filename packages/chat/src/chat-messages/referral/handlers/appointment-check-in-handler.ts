import { requestLiveVisit } from '#/utils/src/visits/request-live-visit';
import { AsyncCxWidgetsActionTypes } from '#/wire/src/messages/referral';
import { handleCheckInError } from '../../../utils/check-in/handle-check-in-error';
import { handlerFor, type ReferralHandlerContext } from './referral-handler';

export const appointmentCheckInHandler = handlerFor(AsyncCxWidgetsActionTypes.appointment_check_in, checkIn);

async function checkIn(context: ReferralHandlerContext): Promise<void> {
  const { chatId, footerModel, showActivity, hideActivity } = context;
  if (!chatId) return;
  try {
    await requestLiveVisit(true, chatId);
    await footerModel.clinician.refresh();
  } catch (error) {
    handleCheckInError(error, () => checkIn(context), undefined, showActivity, hideActivity);
  }
}
