/*
 * Holds the lab tests and examinations that conditions refer to by code. Labs are built by one of
 * two helpers: one for a measured value with a normal range, one for a result that is positive or
 * negative. Examinations are plain tuples, which testsOf later sorts by their first element into
 * imaging and procedures. The keys of both objects become the code types, so a condition can only
 * name what is listed.
 */
import type { PTTLab } from '#/wire/src/ptt';

/**
 * The code is left out because it is the key already; testsOf puts it back when it builds the
 * page.
 */
type Lab = Omit<PTTLab, 'code'>;

/**
 * The same test can stand here twice when it speaks for a condition in opposite ways: strep_swab
 * expects a positive result and no_strep a negative one, under one name. The key says which is
 * meant, so a condition must pick it with care.
 */
export const labs = {
  allergy_antibodies: level('Allergy antibodies (IgE)', 'A blood test for what the body reacts to.', 0, 100, 'kU/L'),
  blood_count: level('White blood cells', 'They rise while the body fights an infection.', 4.5, 11, '× 10⁹/L'),
  covid_swab: finding('COVID-19 test', 'A swab from the nose. The result takes about 15 minutes.'),
  crp: level('C-reactive protein', 'A blood test that shows how much inflammation there is.', 0, 10, 'mg/L'),
  flu_swab: finding('Rapid flu test', 'A swab from the nose, most reliable in the first three days.'),
  h_pylori: finding('H. pylori breath test', 'Looks for a germ that irritates the lining of the stomach.'),
  liver_enzymes: level(
    'Liver enzymes (ALT)',
    'A blood test that shows whether the liver is under strain.',
    7,
    56,
    'U/L',
  ),
  lyme_antibodies: finding('Lyme antibodies', 'A blood test. It can take some weeks after a bite to turn positive.'),
  mono_spot: finding('Mono spot test', 'A blood test. It can still be negative in the first week.'),
  no_strep: finding('Rapid strep test', 'A swab from the throat, to rule out bacteria.', 'negative'),
  oxygen: level('Oxygen in the blood', 'Measured with a clip on a finger.', 95, 100, '%', 'below'),
  potassium: level('Potassium', 'A salt that is lost with vomiting and diarrhea.', 3.5, 5, 'mmol/L', 'below'),
  pregnancy_test: finding('Pregnancy test', 'A urine test, reliable from the first day of a missed period.'),
  skin_scraping: finding('Skin scraping', 'A few flakes of skin are searched for fungus under a microscope.'),
  strep_swab: finding('Rapid strep test', 'A swab from the throat. The result takes about ten minutes.'),
  urine_test: finding('Urine test', 'Shows whether there are bacteria, and which antibiotic works.'),
} satisfies Record<string, Lab>;

/** Kind, name and description. */
export const examinations = {
  belly_ct: ['imaging', 'CT scan of the belly', 'Detailed X-ray pictures, where an ultrasound leaves doubt.'],
  chest_x_ray: ['imaging', 'Chest X-ray', 'Shows whether the lungs themselves are infected. It takes a few minutes.'],
  ear_exam: ['procedure', 'A look into the ear', 'A small light shows the ear canal and the eardrum.'],
  endoscopy: ['procedure', 'Upper endoscopy', 'A thin camera shows the stomach, if weeks of treatment haven’t helped.'],
  head_mri: ['imaging', 'MRI of the head', 'Needed only when headaches are new, unusual or getting worse.'],
  listening: ['procedure', 'Listening to the lungs', 'A stethoscope picks up wheezes and crackles.'],
  medication_review: ['procedure', 'Medication review', 'Going through all that you take, supplements included.'],
  movement_exam: ['procedure', 'Movement exam', 'A few simple movements test strength, feeling and reflexes.'],
  patch_test: ['procedure', 'Patch test', 'Common irritants are worn on the back for two days.'],
  prick_test: [
    'procedure',
    'Skin prick test',
    'Drops of pollen on the forearm show within 20 minutes which one it is.',
  ],
  spine_mri: ['imaging', 'MRI of the spine', 'Shows the disks and nerves, if the pain lasts beyond six weeks.'],
  throat_exam: ['procedure', 'A look at the throat', 'Shows swollen tonsils and any white patches.'],
  ultrasound: ['imaging', 'Ultrasound', 'Painless pictures of the belly, without radiation.'],
} satisfies Record<string, [kind: 'imaging' | 'procedure', name: string, description: string]>;

/**
 * Stays a union of the literal keys because the object is checked with satisfies and not
 * annotated.
 */
export type LabCode = keyof typeof labs;
/**
 * Separate from the lab codes, as a profile keeps the two in separate lists and each is looked up
 * in its own object.
 */
export type ExaminationCode = keyof typeof examinations;

/**
 * The two numbers bound the normal range, and the side tells where the condition pushes the value.
 * Most labs rise, so above is the default; oxygen and potassium pass below. Potassium thus has a
 * range of 3.5 to 5 and is expected under 3.5.
 */
function level(name: string, about: string, lowVal: number, highVal: number, units: string, side = 'above'): Lab {
  const fields = { name, detailed_description: about };
  return {
    type: 'numeric',
    fields,
    lowVal,
    highVal,
    units,
    expectedResult: side,
    associatedWith: 'With this condition',
  };
}

/**
 * Positive is the default, and no_strep is the one entry that passes something else.
 */
function finding(name: string, about: string, expectedResult = 'positive'): Lab {
  // The title knows two cases only: whatever isn't exactly "positive" is shown as Negative, so a
  // third kind of result would need a title of its own.
  return {
    type: 'categorical',
    fields: { name, detailed_description: about },
    expectedResult,
    expectedResultTitle: expectedResult === 'positive' ? 'Positive' : 'Negative',
    associatedWith: 'Points to this condition',
    unlikelyWith: 'Usually finds nothing',
  };
}
