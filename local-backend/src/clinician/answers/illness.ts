/*
 * Holds the questions about an illness and works out their answers from the condition's profile
 * and the patient. Most answers are wrapped in ofCondition, which deals with unknown and urgent
 * conditions first, so that the inner function can count on a profile that isn't urgent. The
 * warning signs do their own check, because they have something to say even when the condition is
 * unknown. Babies get other advice and other signs than the profile holds.
 */
import { cares } from '../../catalogue/cares';
import type { ConditionProfile } from '../../conditions/condition-profile';
import { profiles } from '../../conditions/profiles';
import type { ConditionCode } from '../../interviews/conditions';
import { urgentSignsOf } from '../../interviews/urgent-signs';
import type { PatientOnRecord } from '../../prescribing/patient-on-record';
import type { Asked, Topic } from './topic';

const BY_AIR =
  'It spreads through the air and on hands, most of all in the first days. Wash hands often, share no cups or towels, and stay home as long as there is a fever.';

/** A condition that isn't listed can't be caught. */
const spreads: Partial<Record<ConditionCode, string>> = {
  acute_bronchitis: BY_AIR,
  common_cold: BY_AIR,
  covid_19: BY_AIR,
  flu: BY_AIR,
  pneumonia: BY_AIR,
  viral_infection: BY_AIR,
  middle_ear_infection: 'Nobody can catch the ear infection itself, only a cold that came with it: wash hands often.',
  mononucleosis: 'It spreads through saliva: no kissing, and no shared cups or cutlery, for some weeks.',
  ringworm: 'It spreads by touch. Cover it, and share no towels, clothes or brushes until it has healed.',
  stomach_flu:
    'It spreads very easily. Wash hands with soap, and stay home until two days after the last vomiting or diarrhea.',
  strep_throat: 'It spreads until a full day after the first antibiotic. Share no cups or towels until then.',
};

/**
 * Being listed is what counts, not the wording, so a middle ear infection is contagious here
 * because of the cold that comes with it.
 */
export const isContagious = (condition?: ConditionCode) => condition !== undefined && condition in spreads;

/** Their answers come from the condition's profile. */
export const illnessTopics = {
  helps: {
    question: { adult: 'What helps?', child: 'What helps {{name}}?' },
    answer: ofCondition((profile, { patient }) => [careAtHome(profile, patient)]),
  },
  contagion: {
    question: 'Can others catch it?',
    answer: ofCondition((_, { condition }) => [(condition && spreads[condition]) ?? 'Nobody can catch that.']),
  },
  everydayLife: {
    question: {
      adult: 'When can I return to work or school?',
      child: 'When can {{name}} go back to everyday life?',
    },
    answer: ofCondition((_, { condition }) => backToWork(condition)),
  },
  warnings: {
    question: 'When should I get help at once?',
    answer(asked) {
      // Spread into a new list, so nobody who changes the answer changes the shared text in cares.
      if (asked.condition && profiles[asked.condition].isUrgent) return [...cares.urgent.says];
      const signs = warningSignsOf(asked).map((sign) => `- ${sign}`);
      return [`Get care right away for any of these:\n${signs.join('\n')}`, WHERE_AT_ONCE];
    },
  },
  duration: {
    question: 'How long does it last?',
    answer: ofCondition(({ course, more }) => (course ? [`${course.recovery.title}.`, course.recovery.text] : [more])),
  },
} satisfies Record<string, Topic>;

const WHERE_AT_ONCE = 'An urgent care center or an emergency room is right then. In danger, call 911.';

function warningSignsOf({ condition, patient, isChild }: Asked): string[] {
  // A baby can’t tell of most others.
  const ofCondition = condition && !isBaby(patient) ? profiles[condition].course?.warnings : undefined;
  // A pregnancy found in this interview counts even if the record doesn't know of it yet.
  const isPregnant = patient.isPregnant || condition === 'pregnancy';
  // The condition's own signs go first. The general ones step in for a baby, an unknown condition,
  // or a profile without a course.
  return ofCondition ?? urgentSignsOf({ ...patient, isPregnant }, isChild);
}

/**
 * An unknown age counts as 12 months, so it isn't a baby: 11 is one, 12 is not.
 */
const isBaby = ({ months = 12 }: PatientOnRecord) => months < 12;

/** What is written of a condition is meant for whoever eats, drinks and sleeps like others. */
export function careAtHome({ course, more }: ConditionProfile, patient: PatientOnRecord): string {
  return isBaby(patient) ? FOR_BABIES : (course?.treatment ?? more);
}

const FOR_BABIES =
  'Call the pediatrician’s office today: they know what helps at this age. Until then, give milk in small amounts, more often.';

/** Nothing is made up where it isn't known what somebody has, and nothing is soothed that can't wait. */
function ofCondition(answer: (profile: ConditionProfile, asked: Asked) => string[]): Topic['answer'] {
  // The condition is looked at when the question is asked, not when the topics are built. An
  // unknown one has to be caught first, as there is no profile to look up for it.
  return (asked) => {
    if (!asked.condition) return [...cares.unclear.says];
    const profile = profiles[asked.condition];
    return profile.isUrgent ? [...cares.urgent.says] : answer(profile, asked);
  };
}

/**
 * undefined is allowed in the type only so that includes takes a condition that may be missing.
 */
const LIFTING: Array<ConditionCode | undefined> = ['muscle_strain', 'poor_posture', 'sciatica'];

/**
 * Strep throat and mononucleosis are listed in spreads too, so they have to come before that
 * check, or they would get the general rule about fever. Flu gets that rule, while sciatica falls
 * through to the end and gets the advice on lifting.
 */
function backToWork(condition: ConditionCode | undefined): string[] {
  if (condition === 'strep_throat') {
    return ['Work and school are fine after a full day of antibiotics, without a fever.'];
  }
  if (condition === 'mononucleosis') {
    return [
      'Work and school are fine without a fever, as much as feels right.',
      'No contact sports and no heavy lifting for a month, to protect the spleen.',
    ];
  }
  if (condition && spreads[condition]) {
    return ['Work and school are fine once a full day has passed without a fever, and without medicine against it.'];
  }
  const fine = 'Work and school are fine, as much as feels right.';
  return LIFTING.includes(condition) ? [fine, 'Keep moving gently, and lift nothing heavy for now.'] : [fine];
}
