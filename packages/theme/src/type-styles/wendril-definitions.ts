import type { TypographyName } from '#/zelkui/src/typography';
import { mainDefinitions } from './main-definitions';
import { createTypographyDefinition as style, type TypographyDefinition } from './typography-definition';

/** The hospital network sets its large headings light and its labels in the regular face. */
export const wendrilDefinitions: Record<TypographyName, TypographyDefinition> = {
  ...mainDefinitions,
  web_h3: style('regular', 26, 32),
  h1_mobile: style('regular', 28, 34),
  h2_mobile: style('regular', 24, 30),
  web_label_medium: style('regular', 14, 20),
};
