import type { Complaint } from '../complaint';
import { yesNo } from '../questions/choices';
import {
  conditionSelection,
  furtherComplaint,
  medicationSearch,
  prescribableSearch,
  symptomSearch,
} from '../questions/searches';

export const medicationQuestion: Complaint = {
  code: 'medication_question',
  steps: [
    {
      id: 'allergic',
      question: yesNo({
        adult: 'Since taking the medication, have your lips or tongue swollen?',
        child: 'Since taking the medication, have {{name}}’s lips or tongue swollen?',
      }),
    },
    { id: 'medication', question: medicationSearch('Which medication is it about?') },
    {
      id: 'well',
      question: yesNo({
        adult: 'Are you doing well with it otherwise?',
        child: 'Is {{name}} doing well with it otherwise?',
      }),
    },
    {
      id: 'treats',
      when: ['well:no'],
      question: conditionSelection('Which condition is it for?', 'Which condition is it for?', 'I’m not sure'),
    },
    {
      id: 'noticed',
      when: ['well:no'],
      question: symptomSearch({
        adult: 'What have you noticed since you began to take it?',
        child: 'What have you noticed since {{name}} began to take it?',
      }),
    },
    { id: 'anything_else', when: ['well:no'], question: yesNo('Is there another symptom too?') },
    { id: 'further', when: ['anything_else:yes'], question: furtherComplaint('Let’s find it.') },
    {
      id: 'takes_more',
      when: ['well:no'],
      question: yesNo({
        adult: 'Do you take another prescribed medication?',
        child: 'Does {{name}} take another prescribed medication?',
      }),
    },
    { id: 'other_drug', when: ['takes_more:yes'], question: prescribableSearch('Which one?') },
    { id: 'alcohol', when: ['well:no', 'adult'], question: yesNo('Do you drink alcohol on most days?') },
  ],
  redFlags: ['allergic:yes'],
  withoutResults: ['well:yes'],
  conditions: {
    medication_side_effect: { base: 5, 'noticed:dizziness': 2, 'noticed:stomach_pain': 2, 'noticed:rash': 2 },
    drug_interaction: { base: 1, 'takes_more:yes': 5, 'alcohol:yes': 3 },
    viral_infection: { base: 1, 'noticed:fever': 8, 'further:fever': 8 },
  },
};
