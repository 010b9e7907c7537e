import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { UnitSystem } from '#/wire/src/users';

export const UNIT_SYSTEM_METRIC = 'metric';
export const UNIT_SYSTEM_IMPERIAL = 'english';

/** Rows of the unit-system picker. */
export function UNITS_MAP(hideMetric: boolean): { label: string; value: UnitSystem }[] {
  const content = Container.getInstance(Ids.Content);
  const imperial = {
    label: content.getString('common.units.imperial', 'Imperial (lb, ft)'),
    value: UNIT_SYSTEM_IMPERIAL,
  } as const;
  const metric = {
    label: content.getString('common.units.metric', 'Metric (kg, cm)'),
    value: UNIT_SYSTEM_METRIC,
  } as const;
  return hideMetric ? [imperial] : [imperial, metric];
}
