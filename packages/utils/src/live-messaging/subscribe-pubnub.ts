import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';

interface SharedCase {
  id?: string;
  _id?: string;
  shared_to_doctor?: boolean;
}

/** Listens to the cases that a clinician sees. Without any, what is listened to stays as it is. */
export async function subscribePubnub(userId: string, cases: SharedCase[]): Promise<void> {
  const channels = cases.filter((one) => one.shared_to_doctor).map((one) => `${userId}.${one.id || one._id}`);
  if (!channels.length) return;
  const isSameSession = inThisSession();
  const pubnub = Container.getInstance(Ids.Pubnub);
  await pubnub.init(userId);
  if (isSameSession()) pubnub.resetSubscriptions(channels);
}
