import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { atMost } from '#/utils/src/async/at-most';
import { newestContent } from '../../loader/load-contentful';
import { appendLanguageToUrl } from '../../utils/locale/append-language-to-url';

/** After that the terms are shown with links that lead nowhere. */
const LONGEST_WAIT = 2000;

/** The app brings no addresses along: after an installation the documents' come with the newest content. */
export async function waitForDocuments(): Promise<void> {
  if (!addressOf('terms')) await atMost(LONGEST_WAIT, newestContent());
}

/** A text that asks for consent, with links to the documents that it speaks of. */
export function readTerms(key: string): string | undefined {
  const addresses = { termsUrl: addressOf('terms'), privacyUrl: addressOf('privacy') };
  return Container.getInstance(Ids.Content).getLongString(key, undefined, addresses);
}

function addressOf(name: string): string {
  const code = `welcomepage.${name}.url`;
  return appendLanguageToUrl(
    Container.getInstance(Ids.Content).getField({ type: 'appStrings', code, name: 'value', defaultValue: '' }),
  );
}
