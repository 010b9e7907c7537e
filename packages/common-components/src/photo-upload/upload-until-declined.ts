import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { alertTryAgain } from '../alerts/alert-try-again';

/** Offers another try after each failure, and rejects once the member declines it. Whoever has logged out is not asked. */
export async function uploadUntilDeclined(upload: () => Promise<unknown>): Promise<void> {
  const isSameSession = inThisSession();
  try {
    await upload();
  } catch (error) {
    if (!isSameSession()) throw error;
    const content = Container.getInstance(Ids.Content);
    const title = content.getString('plexa.photo_id_review.upload_error.title', '');
    const body = content.getString('plexa.photo_id_review.upload_error.body', '');
    if (!(await alertTryAgain(title, body))) throw error;
    await uploadUntilDeclined(upload);
  }
}
