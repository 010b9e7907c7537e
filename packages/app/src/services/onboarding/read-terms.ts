import { Container } from '#/services/src/container';
import type { LongTextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { linkToDocument } from '../../settings/open-document';

/** A text that asks for consent, with links to the documents that it speaks of. */
export function readTerms(key: LongTextKey): string | undefined {
  return Container.getInstance(Ids.Content).getLongString(key, undefined, {
    termsUrl: linkToDocument('welcomepage.terms.url'),
    privacyUrl: linkToDocument('welcomepage.privacy.url'),
  });
}
