import { createTypographyDefinition as style, type TypographyDefinition } from './typography-definition';

/** Laid over the left-to-right styles of every edition; the other styles stay as they are. */
export const rtlDefinitions: Record<string, TypographyDefinition> = {
  general_heading: style('medium', 22, 24),
  system_medium: style('medium', 16, 22),
  system_bold: style('bold', 16, 22),
  system_bold_title: style('bold', 22, 22),
  system_regular: style('regular', 16, 17),
  system_label: style('regular', 13, 16),
  system_info: style('regular', 15, 19),
  system_info_bold: style('bold', 15, 19),
  system_label_bold: style('bold', 13, 16),
  speech_zelk: style('regular', 16, 22),
  speech_zelk_bold: style('bold', 16, 22),
  general_symptom_card_heading: style('regular', 22, 24),
  irr_xl_number: style('light', 40, 42),
  irr_l_number: style('light', 32, 34),
  irr_percentage: style('light', 22, 24),
};
