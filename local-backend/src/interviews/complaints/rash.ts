import { bodyAreas } from '../../services/content/body/body-areas';
import type { Complaint } from '../complaint';
import { note } from '../notices';
import { wayOut } from '../questions/choices';
import { bodyMap, hasSymptom, icons } from '../questions/findings';
import { optionalPhoto } from '../questions/photos';

const code = 'rash';

export const rash: Complaint = {
  code,
  steps: [
    { id: 'lips', question: hasSymptom('swollen_lips') },
    { id: 'where', question: bodyMap(code) },
    { id: 'look', question: icons(code, 'look_of_rash') },
    { id: 'contact', question: icons(code, 'contact') },
    {
      id: 'stop',
      when: ['contact:medicine'],
      question: wayOut(
        'A rash after a new medicine can be an allergy to it. **Before the next dose, ask a pharmacist or a doctor in person, today.** If the lips or the face swell, or breathing gets hard, call 911.',
        'Back to home',
        'go_to_home',
      ),
    },
    { id: 'fever', when: ['child'], question: hasSymptom('high_temperature') },
    { id: 'photo', question: optionalPhoto('Would you like to add a photo of the rash? It helps a clinician.', code) },
    { id: 'noted', tell: () => [note('oval', 'Rash noted at {{localTime}}')] },
  ],
  redFlags: ['lips:yes'],
  conditions: {
    contact_dermatitis: {
      base: 3,
      'contact:plants': 4,
      'contact:products': 4,
      [`where:${bodyAreas.front.hands}`]: 2,
      'look:blisters': 2,
    },
    hives: { base: 2, 'look:welts': 6, 'contact:insects': 2 },
    lyme_disease: { base: 0.2, 'look:ring': 8, 'contact:insects': 6 },
    ringworm: { base: 1, 'look:ring': 10, 'contact:insects': 0.2 },
    viral_infection: { base: 1, child: 2, 'look:dots': 3, 'fever:yes': 4 },
  },
  advice:
    '**What helps meanwhile**\n\n' +
    '- A cool, damp cloth\n' +
    '- Mild soap without perfume\n' +
    '- Short nails, and no scratching\n' +
    '\n**See a clinician** if it spreads quickly, blisters, or comes with a fever.',
};
