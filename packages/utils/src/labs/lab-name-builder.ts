import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { matchesPattern } from '#/utils/src/text/matches-pattern';

/** The display name of the laboratory that performs a test; the first that fits wins. */
export function labNameBuilder(performer: string | undefined): string | undefined {
  if (!performer) return undefined;
  const content = Container.getInstance(Ids.Content);
  const name = performer.toLocaleLowerCase();

  const quest = content.getString('care.plan.tests.quest', 'Quest');
  if (name.startsWith(quest.toLocaleLowerCase())) return quest;

  const labCorp = content.getString('care.plan.tests.labcorp', 'LabCorp');
  if (name.startsWith(labCorp.toLocaleLowerCase())) return labCorp;

  if (name.includes(content.getString('care.plan.performers.orvane.reg.ex', 'orvane'))) {
    return content.getString('care.plan.tests.orvane', 'Orvane Clinic Laboratories');
  }
  if (matchesPattern(name, content.getString('care.plan.performers.wendril.reg.ex', 'wendril'))) {
    return content.getString('care.plan.tests.wendril', 'Wendril');
  }
  const exactSciences = content.getString('care.plan.performers.exact_sciences.reg.ex', 'Exact Sciences');
  if (name.includes(exactSciences.toLocaleLowerCase())) {
    return content.getString('care.plan.tests.exact_sciences', 'Exact Sciences Laboratories');
  }
  return performer;
}
