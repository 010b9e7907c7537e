import type { Complaint } from '../complaint';
import { comparing } from '../offers';
import { symptomCards } from '../questions/cards';
import { explained, searchedChoices, severalChoices, singleChoice, yesNo, yesNoNotSure } from '../questions/choices';
import { yesNoPopup } from '../questions/popups';

const ADVICE =
  '**What helps meanwhile**\n\n' +
  '- Warm drinks, and plenty of rest\n' +
  '- Moist air\n' +
  '- Keeping away from smoke\n' +
  '\n**See a clinician** if breathing gets harder, or the cough lasts more than three weeks.';

const ADVICE_FOR_INFANTS =
  '**What helps meanwhile**\n\n' +
  '- Milk in small amounts, more often\n' +
  '- Moist air\n' +
  '- Keeping away from smoke\n' +
  '\n**See a clinician today** if there is a fever, or {{name}} drinks less than usual.';

export const cough: Complaint = {
  code: 'cough',
  steps: [
    {
      id: 'blood',
      question: yesNoPopup({
        adult: 'Have you been **coughing up blood**?',
        child: 'Has {{name}} been **coughing up blood**?',
      }),
    },
    {
      id: 'since',
      question: singleChoice('When did the cough begin?', {
        today: 'Today',
        yesterday: 'Yesterday',
        days: 'A few days ago',
        one_week: 'A week ago',
        two_weeks: 'Two weeks ago',
        one_month: 'A month ago',
        months: 'Several months ago',
      }),
    },
    {
      id: 'with',
      question: symptomCards('Which of these came with it?', ['high_temperature', 'runny_nose', 'tiredness']),
    },
    { id: 'phlegm', when: ['adult'], question: yesNoNotSure('Do you cough up yellow or green phlegm?') },
    { id: 'barking', when: ['child'], question: yesNoNotSure('Does {{name}}’s cough sound like a bark?') },
    {
      id: 'worse',
      question: severalChoices('When is it worse?', {
        night: 'At night',
        morning: 'In the morning',
        meals: 'After meals',
        outdoors: 'Outdoors',
        exercise: 'With exercise',
        cold_air: 'In cold air',
      }),
    },
    {
      id: 'lungs',
      question: explained(yesNo('Is there a lung condition, such as asthma?'), 'interview.why_we_ask.lungs'),
    },
    {
      id: 'tried',
      unless: ['infant'],
      question: searchedChoices(
        'Has anything helped so far?',
        {
          honey: 'Tea with honey',
          syrup: 'Cough syrup',
          steam: 'Steam',
          antihistamine: 'Allergy tablets',
        },
        {
          title: 'What counts?',
          body: 'Home remedies and anything from the pharmacy, with or without a prescription.',
        },
      ),
    },
    { id: 'comparing', tell: () => [comparing()] },
  ],
  redFlags: ['blood:yes'],
  conditions: {
    common_cold: { base: 5, 'with:runny_nose': 2, 'since:one_month': 0.2, 'since:months': 0.1 },
    acute_bronchitis: { base: 2, 'phlegm:yes': 5, 'since:two_weeks': 3, 'lungs:yes': 2, infant: 0.2 },
    flu: { base: 1, 'with:high_temperature': 6, 'with:tiredness': 4 },
    covid_19: { base: 0.7, 'with:high_temperature': 3, 'with:tiredness': 2 },
    pneumonia: { base: 0.3, 'with:high_temperature': 3, 'phlegm:yes': 3 },
    seasonal_allergy: {
      base: 1,
      'worse:outdoors': 6,
      'tried:antihistamine': 4,
      'with:high_temperature': 0.1,
      infant: 0,
    },
    acid_reflux: { base: 0.5, 'worse:meals': 8, 'since:months': 4, child: 0.3 },
    viral_infection: { base: 0.5, 'barking:yes': 20 },
  },
  worthKnowing: { pneumonia: [] },
  advice: { adult: ADVICE, child: ADVICE, infant: ADVICE_FOR_INFANTS },
  checksForCovid: true,
  offersChoice: true,
};
