import type { TypographyName } from '#/zelkui/src/typography';
import { mainDefinitions } from './main-definitions';
import { createTypographyDefinition as style, type TypographyDefinition } from './typography-definition';

/** The clinic's face runs wide and has no medium: headings are set bold and a size smaller. */
export const orvaneCreshDefinitions: Record<TypographyName, TypographyDefinition> = {
  ...mainDefinitions,
  general_heading: style('bold', 20, 26),
  welcome_title: style('bold', 18, 26),
  web_h3: style('bold', 24, 30),
  web_h4: style('bold', 20, 26),
  h1_mobile: style('bold', 26, 32),
  h2_mobile: style('bold', 22, 28),
  h3_mobile: style('bold', 19, 26),
};
