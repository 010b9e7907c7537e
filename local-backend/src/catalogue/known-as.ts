import { inSpanish } from '../spanish/in-spanish';
import { drugs } from './drugs';
import { allergies, conditions, surgeries } from './medical-terms';
import { inPlainLetters } from './search';

/** The catalogue's name of what a member has written down in either language. Nothing when the catalogue lacks it. */
export function knownAs(written: string): string | undefined {
  const [whole, withoutDose] = [inPlainLetters(written), inPlainLetters(written.replace(/ \d.*/, ''))];
  const term = [...conditions, ...allergies, ...surgeries].find(({ name }) =>
    [name, inSpanish(name)].map(inPlainLetters).includes(whole),
  );
  const drug = drugs.find(({ name, alsoKnownAs }) =>
    [name, ...alsoKnownAs.split(' ')].map(inPlainLetters).includes(withoutDose),
  );
  return (term ?? drug)?.name;
}
