/*
 * Turns the profile of a condition into the parts of its detail pages: tests, specialists,
 * treatment and recovery. Codes are replaced by their catalogue entries, and fixed titles are
 * added. The functions keep no state; tests and specialists are also used for the single page of a
 * condition without a course.
 */
import type { PTTMedication, RecoveryPage, Specializations, TestPage, TreatmentPage } from '#/wire/src/ptt';
import { medications } from './catalogue/medications';
import { examinations, labs } from './catalogue/tests';
import { type ConditionProfile, type Course, timeSteps } from './condition-profile';

/** Tells the app that recovery has no place on its scale. */
const OFF_SCALE = 7;

export function testsOf(profile: ConditionProfile): Omit<TestPage, 'type'> {
  // Gives undefined when the profile names no examinations, but an empty list when it names some
  // and none is of the wanted kind.
  const ofKind = (wanted: string) =>
    profile.examinations
      ?.map((code) => examinations[code])
      .filter(([kind]) => kind === wanted)
      .map(([, name, detailed_description]) => ({ fields: { name, detailed_description } }));
  return {
    labsTitle: 'Lab tests',
    labs: profile.labs?.map((code) => ({ code, ...labs[code] })),
    indicesNormal: 'Normal',
    imagingTitle: 'Imaging',
    imaging: ofKind('imaging'),
    proceduresTitle: 'Examinations',
    procedures: ofKind('procedure'),
  };
}

export function specialistsOf({ specialists }: ConditionProfile): Specializations {
  return {
    specializations: specialists,
    specializationsTitle: 'Whom to see',
    specializationsDisplay: specialists.join('  \n'),
  };
}

/** No doses for adults stand on a child's page. */
export function treatmentPage(profile: ConditionProfile, course: Course, isChild: boolean): TreatmentPage {
  // Widened to string keys, because Object.entries doesn't keep the code type.
  const known: Record<string, PTTMedication> = medications;
  // For a child both values are left out at once, so the list is empty, no share is shown, and
  // medsNoDat sends the reader to a pediatrician or pharmacist.
  const { withoutMedication, medications: taken = {} } = isChild ? {} : course;
  // Each medication is spread into a new object with its percentage, so the shared catalogue entry
  // stays as it is.
  return {
    type: 'treatment',
    treatmentHeaderTitle: 'Treatment',
    ...specialistsOf(profile),
    howToTreatTitle: 'What helps',
    howToTreatCondition: course.treatment,
    medicationsTitle: 'Medications',
    medications: Object.entries(taken).flatMap(([code, percentages]) =>
      known[code] ? { ...known[code], percentages } : [],
    ),
    noMeds: withoutMedication,
    medsNoMeds: withoutMedication ? `**${withoutMedication}%** got better without any medication.` : undefined,
    medsBody: 'This is what the others took. Ask a clinician what is right for you, and always for a child.',
    medsNoPercents: 'This is what people took. Ask a clinician what is right for you, and always for a child.',
    medsNoDat: isChild
      ? 'Ask a pediatrician or a pharmacist before you give any medication.'
      : 'This is usually treated without new medication.',
    brandNamePrefix: '**Brands:**',
    categoryPrefix: '**Kind:**',
  };
}

export function recoveryPage({ recovery: { title, text, takes } }: Course): RecoveryPage {
  // Steps are sent as their positions in timeSteps: days and weeks become 1 and 2. Reordering that
  // list would change what the pages say.
  return {
    type: 'recovery',
    recoveryHeader: 'Recovery',
    recoveryTitle: title,
    condition: text,
    range: takes?.map((step) => timeSteps.indexOf(step)) ?? [OFF_SCALE],
    hours: 'Hours',
    days: 'Days',
    weeks: 'Weeks',
    months: 'Months',
    years: 'Years',
    lifetime: 'Lifetime',
  };
}
