/*
 * Describes rashes from irritants, allergic reactions, a fungus and tick bites, as entries for the
 * table of all conditions. Each has a course with medications and starts its signs with rash.
 * Three of them even have the same two signs, rash and itching, so the difference lies in the
 * texts, the labs and the treatment. Emergencies such as a swollen throat are found in the
 * warnings, because no entry is flagged as urgent.
 */
import { type ConditionProfile, PRIMARY_CARE } from '../condition-profile';

/**
 * Medication lists can't be copied between these similar rashes. Hydrocortisone, a steroid, leads
 * for contact dermatitis with 62, but the ringworm text says that steroid creams make it worse, so
 * that list holds only the antifungals, 57 + 43 = 100. Ringworm and Lyme disease have no
 * withoutMedication number, while the other two do, at 20 and 16. The opening of the Lyme
 * treatment stands between double asterisks because the entry has no urgent flag to stress the
 * visit; keep both markers when editing it.
 */
export const skin = {
  contact_dermatitis: {
    summary: 'Contact dermatitis is an itchy rash where the skin has met something that irritates it.',
    more: 'Soaps, perfumes, nickel and plants such as poison ivy are common causes. It can appear days later, and isn’t catching.',
    specialists: [PRIMARY_CARE, 'Dermatologist'],
    examinations: ['patch_test'],
    course: {
      signs: ['rash', 'itching'],
      warnings: ['A rash near the eyes or mouth', 'Pus, spreading redness or a fever'],
      treatment: 'Wash the skin and avoid the cause. Cool cloths and an unscented moisturizer calm the itch.',
      medications: { hydrocortisone: 62, cetirizine: 24, diphenhydramine: 14 },
      withoutMedication: 20,
      recovery: {
        title: 'It clears within two to four weeks',
        text: 'The itch fades first, and the color last.',
        takes: ['days', 'weeks'],
      },
    },
  },
  hives: {
    summary: 'Hives are raised, itchy welts that come and go within hours.',
    more: 'Infections, foods, medications, heat and cold can all set them off. Often no cause is found.',
    specialists: [PRIMARY_CARE, 'Allergist'],
    labs: ['allergy_antibodies'],
    course: {
      signs: ['rash', 'itching'],
      warnings: ['Swollen lips, tongue or throat: call 911', 'Wheezing or feeling faint'],
      treatment: 'An antihistamine usually brings quick relief. Loose clothes and cool showers help too.',
      medications: { cetirizine: 71, diphenhydramine: 29 },
      withoutMedication: 16,
      recovery: {
        title: 'They usually fade within a day or two',
        text: 'See a clinician if they keep returning for six weeks.',
        takes: ['hours', 'days'],
      },
    },
  },
  ringworm: {
    summary: 'Ringworm is a fungal infection that forms a scaly ring on the skin. No worm is involved.',
    more: 'It passes from people, pets and shared towels. On the scalp it needs tablets instead of a cream.',
    specialists: [PRIMARY_CARE, 'Dermatologist'],
    labs: ['skin_scraping'],
    course: {
      signs: ['rash', 'itching'],
      warnings: ['Patches on the scalp, with hair loss', 'Swelling, pus or a fever'],
      treatment: 'Apply an antifungal cream a little beyond the ring. Steroid creams make it worse.',
      medications: { clotrimazole: 57, terbinafine: 43 },
      recovery: {
        title: 'It clears within two to four weeks',
        text: 'Go on with the cream for a week after the ring is gone.',
        takes: ['weeks'],
      },
    },
  },
  lyme_disease: {
    summary: 'Lyme disease is an infection that ticks pass on, mostly in the Northeast and the upper Midwest.',
    more: 'A red patch that widens over days is its typical first sign. Many people never notice the bite.',
    specialists: [PRIMARY_CARE, 'Infectious disease specialist'],
    labs: ['lyme_antibodies'],
    course: {
      signs: ['rash', 'high_temperature', 'tiredness', 'body_aches', 'headache'],
      warnings: ['A drooping face', 'A racing or uneven heartbeat', 'A severe headache with a stiff neck'],
      treatment: '**See a clinician soon.** Two to three weeks of antibiotics cure nearly all early cases.',
      medications: { doxycycline: 78, amoxicillin: 22 },
      recovery: {
        title: 'Most people are well within a month',
        text: 'Aches and tiredness can take some months to fade.',
        takes: ['weeks', 'months'],
      },
    },
  },
} satisfies Record<string, ConditionProfile>;
