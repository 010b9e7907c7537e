import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { UNITS_MAP } from '#/utils/src/units/units-map';
import { isPartner } from '#/wire/src/editions';
import type { UnitSystem } from '#/wire/src/users';

/** The flag's key and its default in this edition. */
export const hideMetricFlag = (): [key: string, byDefault: boolean] => [
  'hide-units-of-measure-profile-setting',
  isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType()),
];

/** A system that is not on offer reads as the first one that is. */
export function getUnitsLabel(system: UnitSystem | undefined, hideMetric: boolean): string {
  const units = UNITS_MAP(hideMetric);
  return (units.find(({ value }) => value === system) ?? units[0])?.label ?? '';
}

/** The short code by which support finds a user. */
export function formatId(id: string | null | undefined): string {
  return id ? [id.slice(4, 6), id.slice(6, 8), id.slice(8, 10)].join('-') : '';
}

/** An id that is too short for a whole code is shown as it is. */
export function getSupportId(id: string | undefined): string {
  return id && id.length < 10 ? id : formatId(id);
}
