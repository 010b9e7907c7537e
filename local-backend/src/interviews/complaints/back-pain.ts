import { bodyAreas } from '../../services/content/body/body-areas';
import type { Complaint } from '../complaint';
import { icon, note, primaryCareButton } from '../notices';
import {
  bodyMap,
  hasSymptom,
  icons,
  profileFeature,
  severalValues,
  valueOnWheel,
  whichAnswer,
} from '../questions/findings';

const code = 'back_pain';
const { back } = bodyAreas;

export const backPain: Complaint = {
  code,
  steps: [
    { id: 'where', question: bodyMap(code) },
    { id: 'kind', question: icons(code, 'kind_of_pain', { isSingleChoice: true }) },
    { id: 'since', question: valueOnWheel(code, 'duration') },
    { id: 'after', unless: ['since:months'], question: severalValues(code, 'after_lifting') },
    { id: 'tingling', question: whichAnswer('leg_tingling', 'buttons') },
    { id: 'bladder', whenAny: ['tingling:yes', 'tingling:both'], question: hasSymptom('bladder_control') },
    {
      id: 'privacy',
      when: ['adult'],
      tell: () => [icon('lock'), note('note', 'The next answer is **private**: only your clinicians see it.')],
    },
    { id: 'smoking', when: ['adult'], question: profileFeature('smoking') },
    { id: 'lasting', when: ['adult'], whenAny: ['since:weeks', 'since:months'], tell: () => [primaryCareButton()] },
  ],
  isTold: true,
  redFlags: ['bladder:yes'],
  conditions: {
    muscle_strain: { base: 5, 'after:lifting': 3, 'since:months': 0.3 },
    sciatica: {
      base: 1,
      'tingling:yes': 8,
      [`where:${back.legs}`]: 4,
      'kind:burning': 2,
      'smoking:yes': 1.5,
      child: 0.1,
    },
    poor_posture: { base: 2, [`where:${back.neck}`]: 3, 'kind:dull': 2, 'since:months': 2 },
  },
  advice:
    '**What helps meanwhile**\n\n' +
    '- Keep moving gently: bed rest slows healing\n' +
    '- A warm pack for twenty minutes at a time\n' +
    '- No heavy lifting for a few days\n' +
    '\n**See a clinician** if a leg gets weak or numb, or the pain lasts more than two weeks.',
};
