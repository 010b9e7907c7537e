import type { Complaint } from '../complaint';
import { buttons, severalChoices, yesNo } from '../questions/choices';
import { freeText, temperature, year } from '../questions/inputs';

export const soreThroat: Complaint = {
  code: 'sore_throat',
  steps: [
    {
      id: 'since',
      question: buttons(
        { adult: 'How long has your throat been sore?', child: 'How long has {{name}}’s throat been sore?' },
        { today: 'Since today', days: 'For a few days', weeks: 'For more than a week' },
      ),
    },
    {
      id: 'swallowing',
      question: yesNo({
        adult: 'Do you drool, because you can’t swallow your own saliva?',
        child: 'Is {{name}} drooling, and unable to swallow?',
      }),
    },
    {
      id: 'fever',
      question: yesNo({ adult: 'Do you have a fever?', child: 'Does {{name}} have a fever?' }),
    },
    {
      id: 'temperature',
      when: ['fever:yes'],
      question: temperature('What was the highest temperature, in °F or °C?', { high: 102, very_high: 104 }),
    },
    {
      id: 'temperature_slip',
      when: ['temperature:slip'],
      question: buttons('Nobody can have that temperature.', { again: 'Enter it again' }),
      asksAgain: 'temperature',
    },
    {
      id: 'with',
      question: severalChoices('Which of these came with it?', {
        cough: 'A cough',
        runny_nose: 'A runny nose',
        white_spots: 'White spots on the tonsils',
        swollen_glands: 'Swollen glands in the neck',
      }),
    },
    { id: 'smoking', when: ['adult'], question: yesNo('Do you smoke or vape?') },
    { id: 'smoking_since', when: ['smoking:yes'], question: year('In which year did you start?') },
    { id: 'more', question: freeText('Is there anything else that I should know?') },
  ],
  isTold: true,
  redFlags: ['swallowing:yes', 'temperature:very_high'],
  conditions: {
    common_cold: { base: 5, 'with:cough': 2, 'with:runny_nose': 2, 'temperature:high': 0.3, 'since:weeks': 0.4 },
    strep_throat: { base: 2, child: 2, 'fever:yes': 2, 'with:white_spots': 4, 'with:cough': 0.3 },
    mononucleosis: { base: 1, 'since:weeks': 4, 'with:swollen_glands': 3 },
  },
  worthKnowing: { tonsil_abscess: [] },
  advice:
    '**What helps meanwhile**\n\n' +
    '- Warm drinks, or something ice cold\n' +
    '- Soft food\n' +
    '- Rest, also for the voice\n' +
    '\n**See a clinician** if a fever lasts more than two days, or the pain more than a week.',
};
