import { bodyAreas } from '../../services/content/body/body-areas';
import type { Complaint } from '../complaint';
import { warning } from '../notices';
import { yesNo } from '../questions/choices';
import { bodyMap, hasSymptom, severalValues, whichAnswer } from '../questions/findings';
import { earInfectionPopup } from '../questions/popups';

const code = 'ear_pain';

const AT_HOME =
  '**What helps meanwhile**\n\n' +
  '- A warm cloth on the ear\n' +
  '- Keeping the ear dry\n' +
  '- Nothing in the ear, not even a cotton swab\n';
const LATER = '**See a clinician** if fluid comes out, or the pain lasts more than two days.';

export const earPain: Complaint = {
  code,
  steps: [
    { id: 'mood', question: whichAnswer('mood', 'icons') },
    {
      id: 'watch_and_wait',
      when: ['child', 'mood:a_little'],
      unless: ['infant'],
      question: earInfectionPopup({
        title: 'About ear pain in children',
        first_paragraph: 'Mild ear pain often **passes by itself** within two or three days.',
        second_paragraph: 'A clinician can’t look into the ear from afar, and may ask you to come in.',
        cta: 'Go on',
        secondary_button: 'Back to home',
      }),
    },
    { id: 'fever', question: hasSymptom('high_temperature') },
    {
      id: 'no_aspirin',
      when: ['child', 'fever:yes'],
      tell: () => [warning('No aspirin for children', 'With a fever it can harm a child’s liver and brain.')],
    },
    { id: 'swelling', when: ['fever:yes'], question: hasSymptom('swelling_behind_ear') },
    { id: 'elsewhere', when: ['child'], question: yesNo('Does it hurt anywhere else?') },
    { id: 'where', when: ['elsewhere:yes'], question: bodyMap(code) },
    { id: 'signs', question: severalValues(code, 'ear_signs') },
    { id: 'after', question: severalValues(code, 'after_swimming') },
  ],
  redFlags: ['swelling:yes'],
  conditions: {
    middle_ear_infection: { base: 3, child: 2, 'fever:yes': 3, 'signs:cold': 2, 'mood:a_lot': 1.5 },
    swimmers_ear: { base: 2, 'after:swimming': 6, 'signs:itchy_ear': 3 },
    common_cold: { base: 2, 'signs:cold': 2, [`where:${bodyAreas.front.neck}`]: 3 },
  },
  advice: {
    adult: `${AT_HOME}\n${LATER}`,
    child: `${AT_HOME}\n${LATER}`,
    infant: `${AT_HOME}\n**See a clinician today**: at this age an ear should be looked at.`,
  },
};
