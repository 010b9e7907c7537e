import { dayjs } from '#/utils/src/dates/dayjs';
import { drelmContentful } from '../contentful/content-store';
import { getSupportedLocales, setLanguage } from './app-language';
import { appendLanguageToUrl } from './append-language-to-url';

test('what a language record lacks stays as it is', () => {
  setLanguage({ locale: 'es-US' });
  setLanguage({ gender: 'female' });
  expect([drelmContentful.locale, drelmContentful.gender]).toEqual(['es-US', 'female']);
});

test('dates are in the language of the texts', () => {
  const months = ['es-US', 'en-US'].map((locale) => {
    setLanguage({ locale });
    return dayjs(new Date(1990, 1, 3)).format('MMMM');
  });
  expect(months).toEqual(['febrero', 'February']);
});

test('web pages learn the language, and keep the rest of their query', () => {
  setLanguage({ locale: 'es-US' });
  expect(appendLanguageToUrl('https://help.example.com/faq?lang=en&topic=1%262%20a#top')).toBe(
    'https://help.example.com/faq?lang=es&topic=1%262%20a&language=es_US#top',
  );
  expect(appendLanguageToUrl('no address')).toBe('no address');
});

test('the picker offers the languages of the content', () => {
  expect(getSupportedLocales()).toEqual([
    { label: 'locales.en-US', value: 'en-US' },
    { label: 'locales.es-US', value: 'es-US' },
  ]);
});
