import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { appendLanguageToUrl } from '../../utils/locale/append-language-to-url';

/** A text that asks for consent, with links to the documents that it speaks of. */
export function readTerms(key: string): string | undefined {
  const content = Container.getInstance(Ids.Content);
  const addressOf = (name: string) =>
    appendLanguageToUrl(
      content.getField({ type: 'appStrings', code: `welcomepage.${name}.url`, name: 'value', defaultValue: '' }),
    );
  return content.getLongString(key, undefined, { termsUrl: addressOf('terms'), privacyUrl: addressOf('privacy') });
}
