import type { Partner } from '#/wire/src/editions';

/** A text in English, or with its other forms. `{{name}}` is filled in by the app. */
export type Text = string | TextForms;

export interface TextForms extends Translation {
  /** While a child of the family is the patient; `{{dependent_member_name}}` is its name. */
  child?: string | Translation;
  /** Where a partner's edition says something else. */
  partners?: Partial<Record<Partner, string | Translation>>;
}

/** Without Spanish, everyone reads the English. */
export interface Translation {
  en: string;
  es?: string;
}

/** Texts by key, of one topic. */
export type Texts = Record<string, Text>;
