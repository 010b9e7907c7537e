import { bodyAreas } from '../../services/content/body/body-areas';
import type { Complaint } from '../complaint';
import { MAY_BE_PREGNANT } from '../interviewer';
import { note } from '../notices';
import { bodyMap, hasSymptom, oneValue, profileFeature, severalValues, whichAnswer } from '../questions/findings';

const code = 'stomach_pain';

export const stomachPain: Complaint = {
  code,
  steps: [
    { id: 'where', question: bodyMap(code) },
    { id: 'strength', question: oneValue(code, 'severity') },
    {
      id: 'tender',
      whenAny: ['strength:moderate', 'strength:severe'],
      question: whichAnswer('tender_belly', 'buttons'),
    },
    { id: 'worse', question: severalValues(code, 'worse_with') },
    { id: 'vomiting', question: hasSymptom('vomiting') },
    { id: 'history', when: ['adult'], tell: () => [note('divider', 'Your health history')] },
    { id: 'surgery', when: ['adult'], question: profileFeature('surgery') },
    { id: 'diabetes', when: ['adult'], question: profileFeature('diabetes') },
  ],
  isTold: true,
  redFlags: ['strength:unbearable', 'tender:yes', `where:${bodyAreas.front.chest}`],
  conditions: {
    stomach_flu: { base: 3, child: 2, 'vomiting:yes': 4 },
    acid_reflux: { base: 2, child: 0.3, 'worse:lying': 3, 'worse:eating': 2 },
    gastritis: { base: 2, 'worse:hunger': 4 },
    constipation: { base: 2, 'surgery:yes': 1.5, 'diabetes:yes': 1.5, 'vomiting:yes': 0.4 },
  },
  worthKnowing: { appendicitis: [], pregnancy: [MAY_BE_PREGNANT] },
  advice:
    '**What helps meanwhile**\n\n' +
    '- Small sips, often\n' +
    '- Light meals such as rice or toast\n' +
    '- Staying upright for a while after eating\n' +
    '\n**See a clinician** if there is blood, nothing stays down, or the pain lasts more than two days.',
};
