/*
 * Covers headaches and the strains of everyday life that often show as one, namely too little
 * sleep and lasting stress, as entries for the table of all conditions. Each has a course, but how
 * much of it is filled in varies, from five medications for migraine to none for stress. Headache
 * is among the signs of every entry, so a sign can't identify a condition by itself. Warnings hold
 * what needs quick action, including the number to call, since no entry here is flagged as urgent.
 */
import { type ConditionProfile, PRIMARY_CARE } from '../condition-profile';

/**
 * Stress is the entry that tests the optional parts: it has no medications, no withoutMedication,
 * and a recovery without takes, since its text promises no fixed time. Code that reads takes must
 * therefore accept undefined even when recovery is present. Lack of sleep has a single medication,
 * which carries the whole 100, next to a separate withoutMedication of 78; the two are not shares
 * of one total. Migraine spreads the same 100 over five: 34 + 30 + 14 + 12 + 10. Its recovery
 * takes hours and days, matching the title's four hours to three days.
 */
export const head = {
  migraine: {
    summary: 'A migraine is a throbbing headache, often on one side, that comes in attacks.',
    more: 'Missed meals, poor sleep, stress and hormones are common triggers. Some people see flickering lights beforehand.',
    specialists: [PRIMARY_CARE, 'Neurologist'],
    examinations: ['head_mri'],
    course: {
      signs: ['headache', 'light_sensitivity', 'vomiting', 'dizziness'],
      warnings: [
        'A sudden headache, the worst ever',
        'Weakness, numbness or slurred speech',
        'A fever with a stiff neck',
      ],
      treatment:
        'Lie down in a dark room, and take your medication at the first sign if a doctor has chosen one. A diary helps to find your triggers.',
      medications: { ibuprofen: 34, sumatriptan: 30, naproxen: 14, acetaminophen: 12, ondansetron: 10 },
      withoutMedication: 8,
      recovery: {
        title: 'An attack lasts from four hours to three days',
        text: 'If you have more than four a month, ask about prevention.',
        takes: ['hours', 'days'],
      },
    },
  },
  tension_headache: {
    summary: 'A tension headache feels like a tight band around the head. It is the most common kind, and harmless.',
    more: 'Stress, long hours at a screen and tight neck muscles bring it on. Unlike a migraine, it doesn’t get worse with movement.',
    specialists: [PRIMARY_CARE],
    course: {
      signs: ['headache', 'stiffness', 'tiredness'],
      warnings: [
        'A sudden headache, the worst ever',
        'A headache after a blow to the head',
        'Changes in sight or speech',
      ],
      treatment: 'Water, a walk and warmth on the neck often do. Take painkillers on no more than two days a week.',
      medications: { ibuprofen: 45, acetaminophen: 40, naproxen: 15 },
      withoutMedication: 33,
      recovery: {
        title: 'It usually passes within hours',
        text: 'Regular sleep and breaks make it rarer.',
        takes: ['hours'],
      },
    },
  },
  lack_of_sleep: {
    summary: 'Too little sleep affects the whole body, and often shows as headaches and low energy.',
    more: 'Most adults need seven to nine hours, and children more. Loud snoring with pauses is worth telling a clinician about.',
    specialists: [PRIMARY_CARE, 'Sleep specialist'],
    course: {
      signs: ['tiredness', 'headache', 'poor_sleep', 'dizziness'],
      warnings: ['Nodding off while driving', 'Pauses in breathing during sleep'],
      treatment:
        'Get up at the same time every day. Avoid caffeine after noon, and screens in the last hour before bed.',
      medications: { melatonin: 100 },
      withoutMedication: 78,
      recovery: {
        title: 'A few good nights make a difference',
        text: 'A new rhythm takes about two weeks to settle.',
        takes: ['days', 'weeks'],
      },
    },
  },
  stress: {
    summary: 'Lasting stress keeps the body on alert. The aches and the tiredness that it causes are real.',
    more: 'It is a normal response to heavy demands, and not a weakness. Help makes a difference, and it is never too early to ask.',
    specialists: [PRIMARY_CARE, 'Therapist'],
    course: {
      signs: ['poor_sleep', 'headache', 'tiredness', 'stomach_pain'],
      warnings: ['Thoughts of harming yourself: call or text 988 at any hour', 'Chest pain or a racing heart'],
      treatment:
        'Daily movement, regular sleep and talking to somebody help most. A few sessions of therapy teach skills that last.',
      recovery: {
        title: 'Everyone has their own pace',
        text: 'Many feel a change within weeks of easing the load or finding support.',
      },
    },
  },
} satisfies Record<string, ConditionProfile>;
