/*
 * Holds the patient-facing texts and structured facts for infections and allergies of the nose,
 * throat and lungs, as one constant keyed by condition code. It is plain data without logic: the
 * parent module spreads it into the table of all conditions, so a key here becomes a key there. An
 * ordinary entry pairs general information with a course, which groups signs, warnings, treatment
 * and recovery. The entry marked as urgent has no course at all, so code that reads one must allow
 * for its absence.
 */
import { type ConditionProfile, PRIMARY_CARE } from '../condition-profile';

/**
 * The satisfies clause checks each entry against ConditionProfile but keeps the exact keys in the
 * type. Annotating the constant as a Record with string keys would lose them, and the merged table
 * could no longer prove that every code is covered. In each course the medication numbers add up
 * to 100 and run from high to low: for flu, 36 + 28 + 24 + 12. Keep that sum when adding or
 * removing one. The withoutMedication number stands outside it, and is absent for pneumonia and
 * strep throat, where the treatment text relies on antibiotics.
 */
export const airways = {
  common_cold: {
    summary: 'A cold is a mild infection of the nose and throat. It is caused by a virus, and clears up by itself.',
    more: 'Adults catch two or three a year, and children more. It spreads through the air and on hands, most of all in the first three days. Antibiotics don’t help against it.',
    specialists: [PRIMARY_CARE],
    labs: ['no_strep'],
    examinations: ['throat_exam'],
    course: {
      signs: ['runny_nose', 'sore_throat', 'cough', 'headache', 'tiredness'],
      warnings: [
        'Trouble breathing',
        'A fever for more than three days, or for more than one day in a baby',
        'Getting worse again after getting better',
      ],
      treatment:
        'Rest, warm drinks and moist air do the most. Honey soothes a cough, but is not for babies under one year.',
      medications: { acetaminophen: 38, ibuprofen: 27, saline: 20, dextromethorphan: 15 },
      withoutMedication: 41,
      recovery: {
        title: 'Most people are well within 7 to 10 days',
        text: 'The second and third days are usually the worst. A light cough can stay for a week or two longer.',
        takes: ['days', 'weeks'],
      },
    },
  },
  acute_bronchitis: {
    summary: 'Acute bronchitis is an inflammation of the large airways, with a cough that often follows a cold.',
    more: 'Nine times out of ten a virus is the cause, even when the phlegm is yellow or green. Smoke makes it last longer.',
    specialists: [PRIMARY_CARE, 'Lung specialist'],
    labs: ['crp'],
    examinations: ['chest_x_ray', 'listening'],
    course: {
      signs: ['cough', 'short_of_breath', 'sore_throat', 'tiredness'],
      warnings: ['Shortness of breath at rest', 'Coughing up blood', 'A cough for more than three weeks'],
      treatment: 'Drink plenty, sleep with your head raised, and keep away from smoke. Antibiotics are rarely needed.',
      medications: { dextromethorphan: 42, ibuprofen: 33, albuterol: 25 },
      withoutMedication: 30,
      recovery: {
        title: 'The cough fades over two to three weeks',
        text: 'You will feel better well before it is gone: the airways take a while to calm down.',
        takes: ['weeks'],
      },
    },
  },
  flu: {
    summary: 'The flu is a viral infection that comes on within hours, with fever, aches and exhaustion.',
    more: 'It is most common in winter, and harder on young children, older people and in pregnancy. A yearly vaccine makes it rarer and milder.',
    specialists: [PRIMARY_CARE],
    labs: ['flu_swab', 'crp'],
    examinations: ['chest_x_ray', 'listening'],
    course: {
      signs: ['high_temperature', 'body_aches', 'cough', 'tiredness', 'headache'],
      warnings: [
        'Trouble breathing or chest pain',
        'Confusion, or being hard to wake',
        'A fever that returns after it had gone',
      ],
      treatment: 'Stay home, rest and drink plenty. An antiviral helps most in the first two days, so ask early.',
      medications: { acetaminophen: 36, oseltamivir: 28, ibuprofen: 24, dextromethorphan: 12 },
      withoutMedication: 12,
      recovery: {
        title: 'Most people are well within one to two weeks',
        text: 'The fever usually ends after three to five days. Stay home until it has been gone for a full day.',
        takes: ['days', 'weeks'],
      },
    },
  },
  covid_19: {
    summary: 'COVID-19 is a viral infection of the airways. For most people it feels like a cold or the flu.',
    more: 'It spreads easily indoors, from about two days before the first symptoms. Older people and those with chronic conditions can become seriously ill.',
    specialists: [PRIMARY_CARE],
    labs: ['covid_swab', 'oxygen'],
    examinations: ['chest_x_ray'],
    course: {
      signs: ['high_temperature', 'cough', 'sore_throat', 'tiredness', 'body_aches'],
      warnings: ['Trouble breathing', 'Lasting pain or pressure in the chest', 'Confusion, or bluish lips'],
      treatment: 'Rest, and keep away from others. If you are at higher risk, ask about an antiviral within five days.',
      medications: { acetaminophen: 52, ibuprofen: 33, dextromethorphan: 15 },
      withoutMedication: 28,
      recovery: {
        title: 'Most people are well within two weeks',
        text: 'Tiredness and a changed sense of smell can last longer. Tell a clinician if they do.',
        takes: ['days', 'weeks'],
      },
    },
  },
  pneumonia: {
    summary: 'Pneumonia is an infection of the lungs. It needs a clinician, and usually responds well to treatment.',
    more: 'The small air sacs fill with fluid, which makes breathing harder. Most people are treated at home; babies and older people more often need a hospital.',
    specialists: [PRIMARY_CARE, 'Lung specialist'],
    labs: ['blood_count', 'crp', 'oxygen'],
    examinations: ['chest_x_ray', 'listening'],
    course: {
      signs: ['cough', 'high_temperature', 'short_of_breath', 'tiredness'],
      warnings: ['Fast or labored breathing', 'Bluish lips or fingertips', 'Confusion or chest pain'],
      treatment:
        '**See a clinician today.** Pneumonia from bacteria is treated with antibiotics, along with rest and plenty to drink.',
      medications: { amoxicillin: 40, azithromycin: 28, doxycycline: 18, acetaminophen: 14 },
      recovery: {
        title: 'Full strength returns over some weeks',
        text: 'The fever should fall within three days of treatment. The cough and the tiredness can take a month or two.',
        takes: ['weeks', 'months'],
      },
    },
  },
  seasonal_allergy: {
    summary: 'A seasonal allergy, or hay fever, is the body’s overreaction to pollen in the air.',
    more: 'Trees flower in spring, grasses in summer and weeds in the fall, so the time of year hints at the cause. It brings no fever and isn’t catching.',
    specialists: [PRIMARY_CARE, 'Allergist'],
    labs: ['allergy_antibodies'],
    examinations: ['prick_test'],
    course: {
      signs: ['runny_nose', 'itchy_eyes', 'cough', 'tiredness'],
      warnings: ['Wheezing or a tight chest', 'Swollen lips or tongue'],
      treatment:
        'Keep windows shut on dry, windy days, and rinse your hair before bed. Medication works best when begun before the season.',
      medications: { cetirizine: 48, fluticasone: 34, saline: 18 },
      withoutMedication: 15,
      recovery: {
        title: 'It lasts as long as the season',
        text: 'Treatment brings relief within days. The allergy tends to return each year, and often grows milder with age.',
        takes: ['weeks', 'months'],
      },
    },
  },
  strep_throat: {
    summary:
      'Strep throat is a bacterial infection of the throat and tonsils. It starts suddenly, usually without a cough.',
    more: 'It is most common between the ages of 5 and 15. Only a swab tells it from a virus, and antibiotics prevent its rare complications.',
    specialists: [PRIMARY_CARE, 'Ear, nose and throat specialist'],
    labs: ['strep_swab', 'blood_count'],
    examinations: ['throat_exam'],
    course: {
      signs: ['sore_throat', 'high_temperature', 'swollen_glands', 'headache'],
      warnings: [
        'Trouble breathing or swallowing',
        'Drooling, or a muffled voice',
        'Not being able to open the mouth fully',
      ],
      treatment:
        'A positive test is followed by about ten days of antibiotics. Cold drinks and soft food ease the pain meanwhile.',
      medications: { amoxicillin: 54, ibuprofen: 20, acetaminophen: 14, azithromycin: 12 },
      recovery: {
        title: 'Most people feel better within three days',
        text: 'After a day of antibiotics, and without a fever, it is fine to return to work or school.',
        takes: ['days'],
      },
    },
  },
  mononucleosis: {
    summary: 'Mononucleosis, or mono, is a viral infection with a very sore throat and deep tiredness.',
    more: 'It passes through saliva, and is most common in teenagers and young adults. The spleen can swell for some weeks.',
    specialists: [PRIMARY_CARE],
    labs: ['mono_spot', 'blood_count', 'liver_enzymes'],
    examinations: ['ultrasound', 'throat_exam'],
    course: {
      signs: ['sore_throat', 'tiredness', 'swollen_glands', 'high_temperature'],
      warnings: ['Sharp pain in the upper left of the belly', 'Trouble breathing or swallowing', 'Yellow skin or eyes'],
      treatment:
        'Rest and drink plenty. **Avoid contact sports and heavy lifting** for a month, to protect the spleen.',
      medications: { ibuprofen: 56, acetaminophen: 44 },
      withoutMedication: 22,
      recovery: {
        title: 'Most people are well within two to four weeks',
        text: 'The tiredness can last a few months. Return to your usual pace step by step.',
        takes: ['weeks', 'months'],
      },
    },
  },
  viral_infection: {
    summary: 'Many everyday viruses cause a few days of feeling unwell. The body clears them by itself.',
    more: 'Which virus it is rarely matters, because the care is the same. Washing hands keeps it from going around the family.',
    specialists: [PRIMARY_CARE],
    labs: ['no_strep'],
    course: {
      signs: ['high_temperature', 'tiredness', 'sore_throat', 'runny_nose', 'headache'],
      warnings: [
        'A stiff neck, or a rash that doesn’t fade under pressure',
        'Trouble breathing',
        'A fever for more than three days, or for more than one day in a baby',
      ],
      treatment: 'Rest and drink plenty. A pain reliever helps if fever or aches keep you from sleeping.',
      medications: { acetaminophen: 55, ibuprofen: 45 },
      withoutMedication: 37,
      recovery: {
        title: 'Most people are well within a week',
        text: 'Appetite and energy are the last to return.',
        takes: ['days'],
      },
    },
  },
  tonsil_abscess: {
    summary: 'This is a pocket of pus beside a tonsil. It is uncommon, and needs treatment on the same day.',
    more: 'The pain is usually much worse on one side, the voice sounds muffled, and the mouth is hard to open. It heals quickly once it is drained.',
    isUrgent: true,
    specialists: ['Emergency physician', 'Ear, nose and throat specialist'],
    labs: ['blood_count', 'crp'],
    examinations: ['throat_exam'],
  },
} satisfies Record<string, ConditionProfile>;
