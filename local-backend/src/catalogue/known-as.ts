import { inSpanish } from '../spanish/in-spanish';
import { drugs } from './drugs';
import { plain } from './matching';
import { allergies, conditions, surgeries } from './medical-terms';

/** The catalogue's name of what a member has written down in either language. Nothing when the catalogue lacks it. */
export function knownAs(written: string): string | undefined {
  const [whole, withoutDose] = [plain(written), plain(written.replace(/ \d.*/, ''))];
  const term = [...conditions, ...allergies, ...surgeries].find(({ name }) =>
    [name, inSpanish(name)].map(plain).includes(whole),
  );
  const drug = drugs.find(({ name, alsoKnownAs }) =>
    [name, ...alsoKnownAs.split(' ')].map(plain).includes(withoutDose),
  );
  return (term ?? drug)?.name;
}
