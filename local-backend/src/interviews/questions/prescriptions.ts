import type { OfferItem } from '#/wire/src/payments';
import type { RenewablePrescription, RenewalOrder } from '#/wire/src/prescriptions';
import { say } from '../../chats/say';
import { type Interview, type Question, text, type Wording } from '../script';
import { answer } from './choices';

export const UNKNOWN_PRESCRIBER = 'unknown';

/**
 * A form on which the patient writes who filled and who prescribed the medication. The value is the prescriber, unless the
 * old prescription isn't at hand.
 */
export function prescriptionDetails(prompt: Wording): Question {
  const details = { pharmacy: 'Main Street Pharmacy, 1 Main Street, +16175550100', prescriber_name: 'Ruth Lindqvist' };
  return onScreen(prompt, 'Enter the details', 'prescription-info-screen', () => ({}), {
    isAnswered: ({ pharmacy, prescriber_name, date }) => !!(pharmacy && prescriber_name && date),
    values: ({ prescriber_name }) => [String(prescriber_name)],
    orElse: { value: UNKNOWN_PRESCRIBER, display: 'I don’t know' },
    sample: () => ({ ...details, date: 'March 2026' }),
  });
}

/** The value is the pharmacy's name, or "later". The app has stored the choice by then. */
export function pharmacyChoice(prompt: Wording): Question {
  return onScreen(prompt, 'Choose a pharmacy', 'pharmacy-picker', () => ({}), {
    isAnswered: () => true,
    values: ({ StoreName }) => [typeof StoreName === 'string' ? StoreName : 'later'],
    sample: () => ({ StoreName: 'Main Street Pharmacy' }),
  });
}

/**
 * The review of a renewal is bought on a screen of its own, which also asks for the pharmacy. The value says what goes
 * where: "Lisinopril to Harbor Pharmacy".
 */
export function renewalCheckout(
  prompt: Wording,
  prescriptionsOf: (interview: Interview) => RenewablePrescription[],
  isOffered: (interview: Interview, id: string) => boolean,
  offer_item: OfferItem,
): Question {
  const order = (interview: Interview): RenewalOrder => ({
    prescriptions: prescriptionsOf(interview).filter(({ _id }) => isOffered(interview, _id)),
    product: { _id: 'product-renewal' },
    offer_item,
    skip_payments: false,
  });
  return onScreen(prompt, 'Review and confirm', 'prescription-checkout-screen', order, {
    isAnswered: ({ prescription_ids: ids, pharmacy }, interview) =>
      Array.isArray(ids) &&
      ids.length > 0 &&
      ids.every((id) => prescriptionsOf(interview).some(({ _id }) => _id === id)) &&
      !!pharmacy,
    values: ({ prescription_ids: ids, pharmacy }, interview) => {
      const renewed = prescriptionsOf(interview).filter(({ _id }) => Array.isArray(ids) && ids.includes(_id));
      const [name] = String(pharmacy).split(', ');
      return [`${renewed.map(({ rx_name }) => rx_name).join(', ')} to ${name}`];
    },
    sample: (interview) => ({
      prescription_ids: prescriptionsOf(interview).map(({ _id }) => _id),
      pharmacy: 'Main Street Pharmacy, 1 Main Street, 02139, Cambridge, MA',
    }),
  });
}

interface ScreenAnswer {
  isAnswered(value: Record<string, unknown>, interview: Interview): boolean;
  /** What the interviewer remembers of it. */
  values?(value: Record<string, unknown>, interview: Interview): string[];
  sample(interview: Interview): object;
  /** A second button, for whoever can't fill in the form. */
  orElse?: { value: string; display: string };
}

function onScreen(
  prompt: Wording,
  display: string,
  subtype: string,
  dataFor: (interview: Interview) => object,
  { isAnswered, values, sample, orElse }: ScreenAnswer,
): Question {
  return {
    ask(interview) {
      const valueHandler = { type: 'value-override-wizard', data: { subtype, ...dataFor(interview) } } as const;
      return [
        text(prompt, interview),
        say({
          type: 'question',
          subtype: 'button',
          data: { options: [{ display, valueHandler }, ...(orElse ? [orElse] : [])] },
        }),
      ];
    },
    read({ data }, interview) {
      if (orElse && data?.value === orElse.value) return [orElse.value];
      const value = Object(data?.value);
      return isAnswered(value, interview) ? (values?.(value, interview) ?? []) : undefined;
    },
    samples: (interview) => [
      answer(sample(interview), display),
      ...(orElse ? [answer(orElse.value, orElse.display)] : []),
    ],
  };
}
