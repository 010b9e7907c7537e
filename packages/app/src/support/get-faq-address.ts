import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { appendLanguageToUrl } from '../utils/locale/append-language-to-url';

/** Of the help centre's questions and answers in the member's language, also where the content did not come. */
export function getFaqAddress(): string {
  const address = Container.getInstance(Ids.Content).getField({
    type: 'appStrings',
    code: 'profile.support.faq.url',
    name: 'value',
    defaultValue: `${configuration.get('ZELK_HELP_CENTER_URL')}/faq`,
  });
  return appendLanguageToUrl(address);
}
