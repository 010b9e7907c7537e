import dayjs, { type PluginFunc } from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';
import 'dayjs/locale/es';
import 'dayjs/locale/es-mx';
import 'dayjs/locale/he';
import 'dayjs/locale/id';
import 'dayjs/locale/pt-br';

/**
 * Patterns are written for English, "MMMM D" and "h:mm A". In Spanish the day stands before the month, and "PM" and "pm" are
 * "p. m.", after a blank.
 */
const inSpanish: PluginFunc = (_, { prototype }) => {
  const { format } = prototype;
  prototype.format = function (pattern) {
    if (!this.locale().startsWith('es')) return format.call(this, pattern);
    const dayFirst = pattern?.replace(/\b(MMMM?) (DD?)\b(, (?=YYYY))?/g, (_text, month, day, comma) => {
      const joint = month === 'MMMM' ? ' [de] ' : ' ';
      return `${day}${joint}${month}${comma ? joint : ''}`;
    });
    const half = this.hour() < 12 ? '[a.\u00a0m.]' : '[p.\u00a0m.]';
    const spelledOut = dayFirst?.replace(/\[[^\]]*\]|(\s?)a/gi, (text, blank) =>
      text.startsWith('[') ? text : `${blank || ' '}${half}`,
    );
    return format.call(this, spelledOut);
  };
};

dayjs.extend(inSpanish);
dayjs.extend(customParseFormat);
dayjs.extend(localizedFormat);
dayjs.extend(utc);

/** The date library with the plugins and languages that the app's patterns need. */
export { dayjs };
