/*
 * Chooses title, message and buttons for a refused e-mail link, as content keys that showFailure
 * reads and raises.
 */
import type { TextKey } from '#/services/src/contracts/text-keys';
import { NO_ANSWER } from '../read-refusal';

interface LinkAlert {
  title: TextKey;
  message?: TextKey;
  /**
   * In the order in which they are offered. The key is also the button's meaning: showFailure
   * attaches the resend to 'auth.button.tryagain' and to no other.
   */
  buttons: TextKey[];
}

/** What to say, by content keys, when the service refuses the link of an e-mail. */
export function getLinkAlert(error: string | undefined): LinkAlert {
  switch (error) {
    case 'not_valid':
      return {
        title: 'auth.email.code.error.title.notvalid',
        message: 'auth.email.code.error.body.notvalid',
        buttons: ['common.ok'],
      };
    case 'expired':
      return {
        title: 'auth.phone.code.error.title.expired',
        message: 'auth.phone.code.error.body.expired',
        buttons: ['auth.button.tryagain', 'common.ok'],
      };
    case NO_ANSWER:
      return { title: 'common.error', message: 'common.error.server.body', buttons: ['common.ok'] };
    // Also covers an undefined error, with a title and no message.
    default:
      return { title: 'common.error', buttons: ['common.ok'] };
  }
}
