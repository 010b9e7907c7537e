import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { PartnerType } from '#/wire/src/editions';
import { editionRules } from '../editions/edition-rules';

/** What is to be known of the tests of one laboratory. */
export function labContentBuilder(edition: PartnerType | undefined, performer: string | undefined): string | undefined {
  if (!edition || !editionRules[edition].hasOwnLaboratory || !performer) return undefined;
  const content = Container.getInstance(Ids.Content);
  const laboratory = content.getString(
    'care.team.lab_performer.exact_sciences_laboratories',
    'Exact Sciences Laboratories',
  );
  if (!performer.toLocaleLowerCase().startsWith(laboratory.toLocaleLowerCase())) return undefined;
  return content.getLongString('care.team.lab_performer.custom_content');
}
