// The health profile names its questions and answers by numeric codes.

export const QUESTION_SMOKER = '2004';
export const FEATURE_SMOKER_YES = '3012';
/** In the order in which they are offered. */
export const FEATURE_SMOKER_OPTIONS = ['3011', FEATURE_SMOKER_YES, '3013'];

export const FEATURE_GENDER_FEMALE = 'female';
export const FEATURE_GENDER_MALE = 'male';

/** Which feature of the profile a question fills. */
export const QUESTION_CODE_TO_PROFILE: Record<string, string | undefined> = {
  '2001': 'gender',
  [QUESTION_SMOKER]: 'smoker',
  '2005': 'type_2_diabetic',
  '2006': 'blood_pressure_high',
  '2007': 'coronary_disease',
  '2100': 'coronary_disease_family',
  '2200': 'abdominal_surgery',
};

const POSITIVE_ANSWERS = ['3042', '3032', '3022', FEATURE_SMOKER_YES];

/** Whether the answer says that the member has the condition or habit. */
export function isAnswerPositive(code: string): boolean {
  return POSITIVE_ANSWERS.includes(code);
}

const GENDER_CODES: Record<string, string | undefined> = {
  [FEATURE_GENDER_MALE]: '3002',
  [FEATURE_GENDER_FEMALE]: '3001',
};

/** Code of the "profileFeatureValue" entry that holds a value's texts; answers are their own codes. */
export function contentCodeForProfileFeatureValue(value: string): string {
  return GENDER_CODES[value] ?? value;
}
