/*
 * Describes trouble caused by medications themselves, either as a side effect or through one
 * changing how another works, as data for the table of all conditions. The side effect has a
 * course, while the interaction stops at general information and specialists. Neither entry lists
 * medications to take, and both name a pharmacist beside PRIMARY_CARE.
 */
import { type ConditionProfile, PRIMARY_CARE } from '../condition-profile';

/**
 * The interaction entry, with only summary, more and specialists, passes the type check, so labs,
 * examinations, course and isUrgent are all optional. It has no course and no urgent flag, which
 * means that a missing course alone must not be read as an emergency. In the side effect, the
 * order of the treatment text matters: it first says not to stop a prescribed medicine unasked,
 * and then gives the exception for a new rash or a swollen face. Shortening it to either half
 * would reverse the advice for some readers.
 */
export const medicines = {
  medication_side_effect: {
    summary:
      'A side effect is an unwanted reaction to a medication, most often soon after starting it or changing the dose.',
    more: 'Many are mild and pass as the body adjusts. For the others there is usually another dose, or another medication.',
    specialists: [PRIMARY_CARE, 'Pharmacist'],
    examinations: ['medication_review'],
    course: {
      signs: ['vomiting', 'dizziness', 'tiredness', 'headache', 'rash'],
      warnings: ['Swollen lips or tongue, or trouble breathing: call 911', 'A rash with blisters or a fever'],
      treatment:
        'Your pharmacist, or whoever prescribed it, can tell you today. Don’t stop or double a prescribed medicine before that. Only with a new rash or a swollen face stop at once, and call 911 if it gets hard to breathe.',
      recovery: {
        title: 'Mild ones often fade within two weeks',
        text: 'After a change of medication, most are gone within days.',
        takes: ['days', 'weeks'],
      },
    },
  },
  drug_interaction: {
    summary: 'In a drug interaction, one medication changes how another works.',
    more: 'Supplements, alcohol and grapefruit can do the same. A pharmacist can check all that you take in a few minutes.',
    specialists: [PRIMARY_CARE, 'Pharmacist'],
  },
} satisfies Record<string, ConditionProfile>;
