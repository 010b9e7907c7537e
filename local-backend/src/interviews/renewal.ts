import type { OfferItem } from '#/wire/src/payments';
import type { RenewablePrescription } from '#/wire/src/prescriptions';
import { medications } from '../catalogue/medical-terms';
import { severalChoices, yesNo } from './questions/choices';
import { prescriptionDetails, renewalCheckout } from './questions/prescriptions';
import { prescribableSearch } from './questions/searches';
import { factValue, type Script, tells, text } from './script';

/** What the clinic's records show for everybody who has any. */
const PRESCRIPTIONS: RenewablePrescription[] = [
  { _id: 'rx-lisinopril', rx_name: 'Lisinopril', prescribable_name: '10 mg, one tablet a day', quantity: 90 },
  { _id: 'rx-cetirizine', rx_name: 'Cetirizine', prescribable_name: '10 mg, one tablet at night', quantity: 30 },
  {
    _id: 'rx-omeprazole',
    rx_name: 'Omeprazole',
    prescribable_name: '20 mg, one capsule before breakfast',
    quantity: 30,
  },
];

/** Given for a patient who is new to the clinic. */
export const LACKS_RECORDS = 'lacks_records';

/** Without a record, the member names the medication. */
const named = medications.map(
  ({ code, name, form }): RenewablePrescription => ({
    _id: code,
    rx_name: name,
    prescribable_name: `${form}, as prescribed so far`,
    quantity: 30,
  }),
);

const CHOSEN = [...PRESCRIPTIONS.map(({ _id }) => `medications:${_id}`), 'medication'];

/** The clinician's look at the request. The medication itself is paid at the pharmacy. */
const review: OfferItem = {
  _id: 'offer-renewal',
  currency: 'usd',
  priceCents: 3500,
  resolvedContent: { title: 'Review of a renewal', symbolText: '$', pricePerIntervalText: '35' },
};

/** Renews a prescription: which, by whom, and where it will be picked up. */
export const renewal: Script = {
  name: 'renew_rx',
  steps: [
    { id: 'greeting', tell: tells('Let’s renew your prescription, {{name}}.') },
    {
      id: 'medication',
      when: [LACKS_RECORDS],
      question: prescribableSearch('Which medication would you like to renew?'),
    },
    {
      id: 'medications',
      unless: [LACKS_RECORDS],
      question: severalChoices(
        'Which of these would you like to renew?',
        Object.fromEntries(
          PRESCRIPTIONS.map(({ _id, rx_name, prescribable_name }) => [_id, `${rx_name} ${prescribable_name}`]),
        ),
      ),
    },
    {
      id: 'no_prescriptions',
      unless: CHOSEN,
      when: ['medications'],
      tell: tells('Then there is nothing that I can renew. For a new prescription, tell me what is wrong.'),
    },
    {
      id: 'changed',
      whenAny: CHOSEN,
      question: yesNo('Has the dose changed since you last got it?'),
    },
    { id: 'details', when: ['changed'], question: prescriptionDetails('Who prescribed it, and who filled it last?') },
    {
      id: 'checkout',
      when: ['details'],
      question: renewalCheckout(
        'Almost done. Check your request, and choose a pharmacy.',
        ({ facts }) => [
          ...PRESCRIPTIONS.filter(({ _id }) => facts.has(`medications:${_id}`)),
          ...named.filter(({ _id }) => facts.has(`medication:${_id}`)),
        ],
        review,
      ),
    },
    {
      id: 'hand_over',
      when: ['checkout'],
      tell: (interview) => [
        text(
          `Thank you. A clinician now reviews your request, and sends the prescription for ${factValue(interview.facts, 'checkout')}.`,
          interview,
        ),
      ],
      handsOver: true,
    },
  ],
};
