/*
 * Builds the option lists for race, ethnicity, religion and marital status. Three lists are
 * written out as pairs of text key and wording, while religions are kept as bare keys from which
 * both parts are derived. All four pass through toOptions, which puts the declining choice first
 * and looks up the label for display, leaving the value untranslated. The lists are built when a
 * hook is called, not when the module loads, so the content service is needed only then.
 */
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';

/**
 * The form passes 'label' and 'value' to the dropdown as strings, so renaming a property here
 * means changing it there as well.
 */
export interface DetailOption {
  label: string;
  value: string;
}

/**
 * The second entry does double duty: it is the option's value and also the second argument to
 * getString for the label. Rewording it changes what is sent to the patient record.
 */
type Wording = [key: TextKey, value: string];

/** What the hospital's records know, with the keys of the texts. */
const RACES: Wording[] = [
  ['visit.intake.completion.additional_details.race.asian_indian', 'Asian Indian'],
  ['visit.intake.completion.additional_details.race.korean', 'Korean'],
  ['visit.intake.completion.additional_details.race.samoan', 'Samoan'],
  ['visit.intake.completion.additional_details.race.vietnamese', 'Vietnamese'],
  ['visit.intake.completion.additional_details.race.guamian_chamorro', 'Guamian/Chamorro'],
  ['visit.intake.completion.additional_details.race.other_pacific_island', 'Other Pacific Island'],
  ['visit.intake.completion.additional_details.race.declined_to_answer', 'Declined to Answer'],
  [
    'visit.intake.completion.additional_details.race.multiracial_white_black',
    'Multiracial: White and Black or African American',
  ],
  [
    'visit.intake.completion.additional_details.race.multiracial_white_american_indian',
    'Multiracial: White & American Indian/Alaska Native',
  ],
  ['visit.intake.completion.additional_details.race.multiracial_white_asian', 'Multiracial: White and Asian'],
  [
    'visit.intake.completion.additional_details.race.multi_black_american_indian',
    'Multi: Black African Amer & Amer Indian or Alaskan',
  ],
  ['visit.intake.completion.additional_details.race.other_race', 'Other Race'],
  ['visit.intake.completion.additional_details.race.white', 'White'],
  ['visit.intake.completion.additional_details.race.black_african_american', 'Black or African American'],
  ['visit.intake.completion.additional_details.race.american_indian_alaska_native', 'American Indian or Alaska Native'],
  ['visit.intake.completion.additional_details.race.chinese', 'Chinese'],
  ['visit.intake.completion.additional_details.race.japanese', 'Japanese'],
  ['visit.intake.completion.additional_details.race.native_hawaiian', 'Native Hawaiian'],
  ['visit.intake.completion.additional_details.race.filipino', 'Filipino'],
  ['visit.intake.completion.additional_details.race.other_asian', 'Other Asian'],
  ['visit.intake.completion.additional_details.race.unknown_unavailable', 'Unknown/Unavailable'],
];

/**
 * Spelling, capitals and spacing are part of the value: 'Unknown / Unavailable' here has spaces
 * round the slash, while the race list has 'Unknown/Unavailable'.
 */
const ETHNICITIES: Wording[] = [
  [
    'visit.intake.completion.additional_details.ethnicity.not_spanish_hispanic_latino',
    'Not: Spanish Or Hispanic Or Latino',
  ],
  [
    'visit.intake.completion.additional_details.ethnicity.mexican_mexican_american_chicano',
    'Mexican Or Mexican American Or Chicano',
  ],
  ['visit.intake.completion.additional_details.ethnicity.puerto_rican', 'Puerto Rican'],
  ['visit.intake.completion.additional_details.ethnicity.cuban', 'Cuban'],
  ['visit.intake.completion.additional_details.ethnicity.central_south_american', 'Central Or South American'],
  [
    'visit.intake.completion.additional_details.ethnicity.other_spanish_hispanic_latino',
    'Other Spanish / Hispanic / Latino',
  ],
  ['visit.intake.completion.additional_details.ethnicity.unknown_unavailable', 'Unknown / Unavailable'],
];

const MARITAL_STATUSES: Wording[] = [
  ['visit.intake.completion.additional_details.marital_status.single', 'Single'],
  ['visit.intake.completion.additional_details.marital_status.married', 'Married'],
  ['visit.intake.completion.additional_details.marital_status.separated', 'Separated'],
  ['visit.intake.completion.additional_details.marital_status.divorced', 'Divorced'],
  ['visit.intake.completion.additional_details.marital_status.widowed', 'Widowed'],
  ['visit.intake.completion.additional_details.marital_status.unknown', 'Unknown'],
  ['visit.intake.completion.additional_details.marital_status.significant_other', 'Significant Other'],
  ['visit.intake.completion.additional_details.marital_status.life_partner', 'Life Partner'],
  ['visit.intake.completion.additional_details.marital_status.other', 'Other'],
];

/**
 * The keys are the tails of text keys and the source of the values. The const assertion keeps them
 * as literal types, so the compiler sees the exact text keys built from them, not just strings.
 */
const RELIGIONS = [
  '7th_day_advent',
  'anglican',
  'apostolic',
  'armenian_apostolic',
  'armenian_orthodox',
  'atheist',
  'baptist',
  'born_again',
  'buddhist',
  'roman_catholic',
  'christian',
  'coptic',
  'dutch_reformed',
  'episcopalian',
  'evangelical',
  'greek_orthodox',
  'hebrew',
  'hindu',
  'jehovah_witness',
  'jewish',
  'lutheran',
  'methodist',
  'miscellaneous',
  'mormon',
  'moslem',
  'muslim',
  'nazarene',
  'new_age',
  'non_denominational',
  'none',
  'orthodox',
  'other',
  'pentecostal',
  'presbyterian',
  'protestant',
  'quaker',
  'reformed',
  'russian_orthodox',
  'syrian_orthodox',
  'spiritualist',
  'unification_church',
  'unitarian',
  'sikhism',
  'not_able_to_obtain',
  'assembly_of_god',
] as const;

/**
 * Values that the general rule would write differently: it would turn non_denominational into 'NON
 * DENOMINATIONAL', without the hyphen, and assembly_of_god into capitals. The undefined in the
 * type reflects that other keys are absent and fall through to the rule.
 */
const RELIGIONS_OF_OTHER_FORM: Record<string, string | undefined> = {
  non_denominational: 'NON-DENOMINATIONAL',
  assembly_of_god: 'Assembly of God',
};

/**
 * Every underscore becomes a space, not just the first: 'not_able_to_obtain' gives 'NOT ABLE TO
 * OBTAIN', and '7th_day_advent' gives '7TH DAY ADVENT'.
 */
const religionOf = (key: string) => RELIGIONS_OF_OTHER_FORM[key] ?? key.toUpperCase().replaceAll('_', ' ');

export const useRaceOptions = () => toOptions(RACES);
export const useEthnicityOptions = () => toOptions(ETHNICITIES);
export const useMaritalStatusOptions = () => toOptions(MARITAL_STATUSES);
export const useReligionOptions = () =>
  toOptions(RELIGIONS.map((key) => [`visit.intake.completion.additional_details.religion.${key}`, religionOf(key)]));

/**
 * It must equal the value of the first option exactly, as the form starts from it and finds the
 * selection by comparing strings. It may stand below the hooks because toOptions reads it only
 * when called.
 */
export const DECLINED = 'Declined To Answer';

/** Every list begins with the choice not to say. */
function toOptions(values: Wording[]): DetailOption[] {
  const content = Container.getInstance(Ids.Content);
  const all: Wording[] = [['visit.intake.completion.additional_details.declined_to_answer', DECLINED], ...values];
  return all.map(([key, value]) => ({ label: content.getString(key, value), value }));
}
