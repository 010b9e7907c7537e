import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '../configuration/configuration';

/** Of the help centre's questions and answers, also where the content did not come. */
export function getFaqAddress(): string {
  return Container.getInstance(Ids.Content).getField({
    type: 'appStrings',
    code: 'profile.support.faq.url',
    name: 'value',
    defaultValue: `${configuration.get('ZELK_HELP_CENTER_URL')}/faq`,
  });
}
