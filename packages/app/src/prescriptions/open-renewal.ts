import type { ListedChat } from '../store/chats/listed-chat';

/** A renewal whose last message has one of these sources can't be continued. */
const ENDED_RENEWALS = ['renew_rx.no_prescriptions', 'preshare.expired_preshare'];

/** The first renewal chat that no clinician has yet. */
export function findOpenRenewal(chats: readonly ListedChat[]): ListedChat | undefined {
  return chats.find(
    ({ type, shared_to_doctor, source = '' }) =>
      type === 'renew_rx' && shared_to_doctor === false && !ENDED_RENEWALS.includes(source),
  );
}
