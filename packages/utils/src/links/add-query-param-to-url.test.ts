import { addQueryParamToUrl } from './add-query-param-to-url';

test.each([
  ['https://a.example/map', 'lang', 'es', 'https://a.example/map?lang=es'],
  ['https://a.example/map?x=1&lang=en#top', 'lang', 'es', 'https://a.example/map?x=1&lang=es#top'],
  ['https://a.example/map', 'name', 'Ana & Leo', 'https://a.example/map?name=Ana+%26+Leo'],
  ['https://a.example/map?x=1', 'lang', '', 'https://a.example/map?x=1'],
])('%s with %s “%s” becomes %s', (url, name, value, expected) => {
  expect(addQueryParamToUrl(url, name, value)).toBe(expected);
});
