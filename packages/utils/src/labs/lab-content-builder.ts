import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PartnerType } from '#/wire/src/editions';

/** What one edition explains of the tests of one laboratory. */
export function labContentBuilder(edition: PartnerType | undefined, performer: string | undefined): string | undefined {
  if (edition !== PartnerType.WENDRIL || !performer) return undefined;
  const content = Container.getInstance(Ids.Content);
  const laboratory = content.getString(
    'care.team.lab_performer.exact_sciences_laboratories',
    'Exact Sciences Laboratories',
  );
  if (!performer.toLocaleLowerCase().startsWith(laboratory.toLocaleLowerCase())) return undefined;
  return content.getLongString('care.team.lab_performer.custom_content');
}
