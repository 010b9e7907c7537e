import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

export interface DetailOption {
  label: string;
  value: string;
}

const KEY = 'visit.intake.completion.additional_details.';

/** What the hospital's records know, by the keys of the texts. */
const RACES = {
  asian_indian: 'Asian Indian',
  korean: 'Korean',
  samoan: 'Samoan',
  vietnamese: 'Vietnamese',
  guamian_chamorro: 'Guamian/Chamorro',
  other_pacific_island: 'Other Pacific Island',
  declined_to_answer: 'Declined to Answer',
  multiracial_white_black: 'Multiracial: White and Black or African American',
  multiracial_white_american_indian: 'Multiracial: White & American Indian/Alaska Native',
  multiracial_white_asian: 'Multiracial: White and Asian',
  multi_black_american_indian: 'Multi: Black African Amer & Amer Indian or Alaskan',
  other_race: 'Other Race',
  white: 'White',
  black_african_american: 'Black or African American',
  american_indian_alaska_native: 'American Indian or Alaska Native',
  chinese: 'Chinese',
  japanese: 'Japanese',
  native_hawaiian: 'Native Hawaiian',
  filipino: 'Filipino',
  other_asian: 'Other Asian',
  unknown_unavailable: 'Unknown/Unavailable',
};

const ETHNICITIES = {
  not_spanish_hispanic_latino: 'Not: Spanish Or Hispanic Or Latino',
  mexican_mexican_american_chicano: 'Mexican Or Mexican American Or Chicano',
  puerto_rican: 'Puerto Rican',
  cuban: 'Cuban',
  central_south_american: 'Central Or South American',
  other_spanish_hispanic_latino: 'Other Spanish / Hispanic / Latino',
  unknown_unavailable: 'Unknown / Unavailable',
};

const MARITAL_STATUSES = {
  single: 'Single',
  married: 'Married',
  separated: 'Separated',
  divorced: 'Divorced',
  widowed: 'Widowed',
  unknown: 'Unknown',
  significant_other: 'Significant Other',
  life_partner: 'Life Partner',
  other: 'Other',
};

const RELIGIONS = `7th_day_advent anglican apostolic armenian_apostolic armenian_orthodox atheist baptist born_again
  buddhist roman_catholic christian coptic dutch_reformed episcopalian evangelical greek_orthodox hebrew hindu
  jehovah_witness jewish lutheran methodist miscellaneous mormon moslem muslim nazarene new_age non_denominational none
  orthodox other pentecostal presbyterian protestant quaker reformed russian_orthodox syrian_orthodox spiritualist
  unification_church unitarian sikhism not_able_to_obtain assembly_of_god`.split(/\s+/);

const RELIGIONS_OF_OTHER_FORM: Record<string, string | undefined> = {
  non_denominational: 'NON-DENOMINATIONAL',
  assembly_of_god: 'Assembly of God',
};

const religionOf = (key: string) => RELIGIONS_OF_OTHER_FORM[key] ?? key.toUpperCase().replaceAll('_', ' ');

export const getRaceOptions = () => toOptions('race', Object.entries(RACES));
export const getEthnicityOptions = () => toOptions('ethnicity', Object.entries(ETHNICITIES));
export const getMaritalStatusOptions = () => toOptions('marital_status', Object.entries(MARITAL_STATUSES));
export const getReligionOptions = () =>
  toOptions(
    'religion',
    RELIGIONS.map((key) => [key, religionOf(key)]),
  );

export const DECLINED = 'Declined To Answer';

/** Every list begins with the choice not to say. */
function toOptions(list: string, entries: Array<[key: string, value: string]>): DetailOption[] {
  const content = Container.getInstance(Ids.Content);
  const toOption = (key: string, value: string) => ({ label: content.getString(KEY + key, value), value });
  return [
    toOption('declined_to_answer', DECLINED),
    ...entries.map(([key, value]) => toOption(`${list}.${key}`, value)),
  ];
}
