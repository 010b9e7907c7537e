import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Of the help centre's questions and answers; empty when the content has none. */
export function getFaqAddress(): string {
  return Container.getInstance(Ids.Content).getField({
    type: 'appStrings',
    code: 'profile.support.faq.url',
    name: 'value',
    defaultValue: '',
  });
}
