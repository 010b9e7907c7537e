import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getEditionRules } from '#/utils/src/editions/edition-rules';
import { matchesPattern } from '#/utils/src/text/matches-pattern';

export type PerformerType = 'RadNet' | 'PravelNerath' | 'Orvane' | 'Wendril' | 'Other';

/** Who performs a test or an imaging study, by its name in the order. The first that fits wins. */
export function getPerformerType(performer: string | null | undefined): PerformerType {
  const content = Container.getInstance(Ids.Content);
  const name = performer?.toLocaleLowerCase() ?? '';
  if (name.includes(content.getString('care.plan.performers.radnet.reg.ex', 'radnet'))) return 'RadNet';
  if (name.includes(content.getString('care.plan.performers.pravel.reg.ex', 'pravel'))) return 'PravelNerath';
  if (name.includes(content.getString('care.plan.performers.orvane.reg.ex', 'orvane'))) return 'Orvane';
  if (!getEditionRules().hasOwnLaboratory) return 'Other';
  // Wendril leaves the name out of its own orders.
  const isOwn =
    performer === null || matchesPattern(name, content.getString('care.plan.performers.wendril.reg.ex', 'wendril'));
  return isOwn ? 'Wendril' : 'Other';
}
