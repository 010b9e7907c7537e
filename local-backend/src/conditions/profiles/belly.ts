/*
 * Covers complaints of the stomach and gut, along with early pregnancy, as entries for the table
 * of all conditions. Most entries carry a course of signs, warnings, treatment and recovery, but
 * two leave it out for different reasons in the data: appendicitis is flagged as urgent, and
 * pregnancy is not. A missing course therefore doesn't imply urgency, and the two have to be
 * tested separately. Labs and examinations vary independently as well, and constipation has
 * neither.
 */
import { type ConditionProfile, PRIMARY_CARE } from '../condition-profile';

/**
 * Pregnancy has no course and so no warnings list, which is why its danger signs stand in the more
 * text, between double asterisks. Keep such markers in pairs, and don't drop that sentence without
 * giving the warning another place. Appendicitis lists an emergency physician first, where the
 * other entries start with PRIMARY_CARE. Medications must also fit the prose: gastritis names
 * ibuprofen as a cause, so its list has only omeprazole, famotidine and antacid, at 52 + 27 + 21 =
 * 100. In recovery, takes names units of time from short to long, as in hours and days for stomach
 * flu, whose title says one to three days.
 */
export const belly = {
  acid_reflux: {
    summary: 'With acid reflux, stomach acid rises into the food pipe. It burns, and can cause a lasting cough.',
    more: 'Large or late meals, coffee, alcohol and smoking all loosen the muscle that closes the stomach.',
    specialists: [PRIMARY_CARE, 'Gastroenterologist'],
    examinations: ['endoscopy'],
    course: {
      signs: ['heartburn', 'stomach_pain', 'cough', 'bloating'],
      warnings: ['Chest pain with sweating or shortness of breath', 'Food that sticks on its way down', 'Black stools'],
      treatment:
        'Eat smaller meals, and nothing in the three hours before bed. Raising the head of the bed helps at night.',
      medications: { omeprazole: 46, antacid: 30, famotidine: 24 },
      withoutMedication: 18,
      recovery: {
        title: 'It settles within a few weeks',
        text: 'It can return with old habits. Tell a clinician if you need medication for more than two weeks.',
        takes: ['weeks', 'months'],
      },
    },
  },
  gastritis: {
    summary: 'Gastritis is an irritation of the stomach’s lining, felt as a gnawing pain high in the belly.',
    more: 'The usual causes are painkillers such as ibuprofen, alcohol, and a germ called H. pylori.',
    specialists: [PRIMARY_CARE, 'Gastroenterologist'],
    labs: ['h_pylori'],
    examinations: ['endoscopy'],
    course: {
      signs: ['stomach_pain', 'vomiting', 'bloating', 'heartburn'],
      warnings: ['Vomiting blood', 'Black stools', 'Sudden, severe pain'],
      treatment:
        'Give the stomach a rest from alcohol and anti-inflammatory painkillers. If H. pylori is found, antibiotics clear it.',
      medications: { omeprazole: 52, famotidine: 27, antacid: 21 },
      withoutMedication: 10,
      recovery: {
        title: 'It heals within days to weeks',
        text: 'Relief comes soon after the cause is gone.',
        takes: ['days', 'weeks'],
      },
    },
  },
  stomach_flu: {
    summary: 'Stomach flu is an infection of the gut, with sudden vomiting and diarrhea.',
    more: 'It has nothing to do with the flu. It spreads very easily, so wash hands with soap and don’t cook for others until two days after it ends.',
    specialists: [PRIMARY_CARE],
    labs: ['potassium'],
    course: {
      signs: ['vomiting', 'diarrhea', 'stomach_pain', 'high_temperature'],
      warnings: ['No urine for eight hours', 'Blood in the stool or vomit', 'Not keeping any drink down for a day'],
      treatment: 'Take small sips, often. Eat plain food as soon as you feel like it.',
      medications: { rehydration: 58, ondansetron: 24, acetaminophen: 18 },
      withoutMedication: 45,
      recovery: {
        title: 'It is usually over in one to three days',
        text: 'The gut can stay sensitive for a week.',
        takes: ['hours', 'days'],
      },
    },
  },
  constipation: {
    summary: 'Constipation means hard or rare stools that are difficult to pass. It is very common.',
    more: 'Too little fiber, water or movement is the usual cause. Travel and some medications can bring it on too.',
    specialists: [PRIMARY_CARE, 'Gastroenterologist'],
    course: {
      signs: ['hard_stools', 'bloating', 'stomach_pain'],
      warnings: ['Severe pain with vomiting', 'Blood in the stool', 'Losing weight without trying'],
      treatment: 'Add fruit, vegetables and whole grains, drink more water, and take a daily walk.',
      medications: { laxative: 61, psyllium: 39 },
      withoutMedication: 48,
      recovery: {
        title: 'It usually eases within days',
        text: 'Keeping up the new habits stops it from returning.',
        takes: ['days', 'weeks'],
      },
    },
  },
  appendicitis: {
    summary: 'Appendicitis is an inflammation of the appendix. It is uncommon, and needs care within hours.',
    more: 'The pain often begins at the navel, moves to the lower right, and is worse with walking or coughing. Treated in time, it heals fully.',
    isUrgent: true,
    specialists: ['Emergency physician', 'General surgeon'],
    labs: ['blood_count', 'crp'],
    examinations: ['ultrasound', 'belly_ct'],
  },
  pregnancy: {
    summary: 'Early pregnancy can bring nausea, tiredness and mild cramps, even before a period is missed.',
    more: 'A home test gives a quick, private answer. **Strong pain on one side, bleeding or faintness needs care at once.**',
    specialists: [PRIMARY_CARE, 'Obstetrician or midwife'],
    labs: ['pregnancy_test'],
    examinations: ['ultrasound'],
  },
} satisfies Record<string, ConditionProfile>;
