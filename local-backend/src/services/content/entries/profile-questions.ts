import { entry, linkTo } from '../content-entry';

const values = {
  3001: 'Female',
  3002: 'Male',
  3011: 'I never smoked',
  3012: 'I smoke',
  3013: 'I used to smoke',
  3021: 'No',
  3022: 'Yes',
  3031: 'No',
  3032: 'Yes',
  3041: 'No',
  3042: 'Yes',
};

const question = (code: string, name: string, prompt: string, picture: string, more: Record<string, string>) =>
  entry('profileFeature', code, { name, prompt, svgImage2: linkTo('Asset', picture), ...more });

const yesOrNo = (yes: string, no: string) => ({ type: 'binary-values', shortCodeForTrue: yes, shortCodeForFalse: no });

/** Questions of the health profile by their codes, and the answers to them by theirs. */
export const profileEntries = [
  question('2001', 'Sex', 'What sex were you assigned at birth?', 'care', { type: 'gender' }),
  question('2004', 'Smoking', 'Do you smoke?', 'smoking', { type: 'multi' }),
  question('2005', 'Diabetes', 'Do you have type 2 diabetes?', 'type_2_diabetes', yesOrNo('3022', '3021')),
  question(
    '2006',
    'Blood pressure',
    'Do you have high blood pressure?',
    'high_blood_pressure',
    yesOrNo('3032', '3031'),
  ),
  question('2007', 'Heart', 'Do you have coronary artery disease?', 'high_blood_pressure', yesOrNo('3042', '3041')),
  question('2100', 'Heart in the family', 'Did a parent or sibling have heart disease?', 'high_blood_pressure', {
    type: 'binary',
  }),
  question('2200', 'Abdominal surgery', 'Have you ever had surgery on your belly?', 'surgery', { type: 'binary' }),
  ...Object.entries(values).map(([code, displayValue]) => entry('profileFeatureValue', code, { displayValue })),
];
