import type { PartnerType } from '#/wire/src/editions';

/** A text in English, or with its other forms. `{{name}}` is filled in by the app. */
export type Text = string | TextForms;

export interface TextForms {
  en: string;
  es?: string;
  /** While a child of the family is the patient; `{{dependent_member_name}}` is its name. */
  child?: string | { en: string; es: string };
  /** In partners' editions. */
  partners?: Partial<Record<PartnerType, string>>;
}

/** Texts by key, of one topic. */
export type Texts = Record<string, Text>;
