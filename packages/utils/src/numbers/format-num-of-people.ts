import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { formatNumber } from './format-number';
import { thousands } from './thousands';

/** Below it results name no exact number of people: `{ min: MINIMUM_PLM }`. */
export const MINIMUM_PLM = 10;

export interface PeopleOptions {
  min?: number;
  showExact?: boolean;
  showExactBelow?: boolean;
  showExactAbove?: boolean;
}

/** How many people answered alike: "< 10", "999", "1K", "1.2M". */
export function formatNumOfPeople(value: number | null | undefined, options: PeopleOptions = {}): string {
  if (value === undefined || value === null) return '...';
  const { min, showExact, showExactBelow, showExactAbove } = options;
  if (min !== undefined && value < min) return showExact || showExactBelow ? formatNumber(value) : `< ${min}`;
  if (showExact || (min !== undefined && showExactAbove)) return formatNumber(value);
  const content = Container.getInstance(Ids.Content);
  const units = [
    '',
    content.getString('common.thousands.k', 'K'),
    content.getString('common.millions.m', 'M'),
    content.getString('common.billions.b', 'B'),
  ];
  return thousands(value, units, 1);
}
