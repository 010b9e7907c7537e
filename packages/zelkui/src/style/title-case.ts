import type { TextStyle } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getLang } from '#/utils/src/locale/get-lang';

/** In English every word of a short label begins with a capital, as in "Monthly Total"; other languages don't do so. */
export function titleCase(): TextStyle | undefined {
  const { locale } = Container.getInstance(Ids.Content);
  return getLang(locale) === 'en' ? EVERY_WORD : undefined;
}

const EVERY_WORD: TextStyle = { textTransform: 'capitalize' };
