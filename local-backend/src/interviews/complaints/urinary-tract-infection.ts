import type { Complaint } from '../complaint';
import { MAY_BE_PREGNANT } from '../interviewer';
import { buttons, severalChoices, wayOut, yesNo } from '../questions/choices';

/** Only a woman whom it burns to pass urine, who isn’t pregnant and has no sign of more, can be treated from here. */
export const urinaryTractInfection: Complaint = {
  code: 'urinary_tract_infection',
  steps: [
    {
      id: 'kidneys',
      question: severalChoices('Is any of this happening too?', {
        fever: 'A fever or chills',
        side: 'Pain in the side or the back',
        vomiting: 'Nausea or vomiting',
      }),
    },
    {
      id: 'at_once',
      whenAny: ['kidneys:fever', 'kidneys:side', 'kidneys:vomiting'],
      question: wayOut(
        'These can be signs of a kidney infection, which can’t wait. **Please be seen in person now**, at an urgent care center or an emergency room.',
        'Back to home',
        'go_to_home',
      ),
    },
    {
      id: 'burning',
      question: buttons('Does it burn or hurt to pass urine?', { yes: 'Yes', no: 'No' }),
    },
    {
      id: 'pregnant',
      when: [MAY_BE_PREGNANT],
      unless: ['burning:no'],
      question: yesNo({ adult: 'Are you pregnant, or could you be?', child: 'Is {{name}} pregnant, or could she be?' }),
    },
    {
      id: 'in_person',
      whenAny: ['male', 'child', 'pregnant:yes', 'burning:no'],
      question: wayOut(
        'This has to be looked at in person, with a urine test. **Please see a doctor or an urgent care center today.** If a fever, chills or pain in the side begins, go to an emergency room.',
        'Back to home',
        'go_to_home',
      ),
    },
    {
      id: 'since',
      question: buttons('How long has this been going on?', {
        today: 'Since today',
        days: 'For a few days',
        weeks: 'For weeks or longer',
      }),
    },
    {
      id: 'with',
      question: severalChoices('Which of these came with it?', {
        often: 'Having to go often, and at once',
        itching: 'Itching, or an unusual discharge',
      }),
    },
  ],
  redFlags: [],
  conditions: {
    urinary_tract_infection: { base: 4, 'with:often': 3, 'since:weeks': 0.5 },
    yeast_infection: { base: 1, 'with:itching': 12 },
  },
  advice:
    '**What helps meanwhile**\n\n' +
    '- Plenty of water\n' +
    '- Going as soon as you feel the need\n' +
    '- A warm pack on the lower belly\n' +
    '\n**See a clinician today**: an infection of the bladder usually needs an antibiotic.' +
    '\n\n**Go to an emergency room** if a fever, chills, vomiting or pain in the side begins.',
};
