import type { OfferItem } from '#/wire/src/payments';
import type { RenewablePrescription } from '#/wire/src/prescriptions';
import { severalChoices, yesNo } from './questions/choices';
import { prescriptionDetails, renewalCheckout } from './questions/prescriptions';
import { type Script, tells } from './script';

/** What the clinic's records show for every patient. */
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
      id: 'medications',
      question: severalChoices(
        'Which of these would you like to renew?',
        Object.fromEntries(
          PRESCRIPTIONS.map(({ _id, rx_name, prescribable_name }) => [_id, `${rx_name} ${prescribable_name}`]),
        ),
      ),
    },
    {
      id: 'no_prescriptions',
      unless: PRESCRIPTIONS.map(({ _id }) => `medications:${_id}`),
      when: ['medications'],
      tell: tells('Then there is nothing that I can renew. For a new prescription, tell me what is wrong.'),
    },
    {
      id: 'changed',
      whenAny: PRESCRIPTIONS.map(({ _id }) => `medications:${_id}`),
      question: yesNo('Has the dose changed since you last got it?'),
    },
    { id: 'details', when: ['changed'], question: prescriptionDetails('Who prescribed it, and who filled it last?') },
    {
      id: 'checkout',
      when: ['details'],
      question: renewalCheckout(
        'Almost done. Check your request, and choose a pharmacy.',
        ({ facts }) => PRESCRIPTIONS.filter(({ _id }) => facts.has(`medications:${_id}`)),
        review,
      ),
    },
    {
      id: 'hand_over',
      when: ['checkout'],
      tell: tells('Thank you. A clinician now reviews your request, and sends the prescription to your pharmacy.'),
      handsOver: true,
    },
  ],
};
