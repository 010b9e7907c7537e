/*
 * Merges the separate icon tables into one and derives from it the union of valid icon names.
 */
import { blueCheckboxes } from './checkboxes';
import { colouredIcons } from './coloured-icons';
import { decorations } from './decorations';
import type { IconTable } from './icon-entry';
import { illustrations } from './illustrations';
import { lineIcons } from './line-icons';
import { affiliationIcons } from './logos/affiliation-icons';
import { logoIcons } from './logos/logo-icons';
import { paymentCardIcons } from './payment-card-icons';

/**
 * When two tables share a name, the later spread wins without an error, so the order matters.
 */
export const sharedIcons = {
  ...lineIcons,
  ...colouredIcons,
  ...blueCheckboxes,
  ...illustrations,
  ...decorations,
  ...logoIcons,
  ...affiliationIcons,
  ...paymentCardIcons,
} satisfies IconTable;

/**
 * Stays exact because satisfies does not widen the keys.
 */
export type IconName = keyof typeof sharedIcons;
