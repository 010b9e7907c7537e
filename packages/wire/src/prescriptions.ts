import type { OfferItem } from './payments';

/** A prescription that a chat offers to renew. */
export interface RenewablePrescription {
  _id: string;
  rx_name: string;
  /** Dosage and regimen. */
  prescribable_name: string;
  /** Days that it lasts. */
  quantity: number;
}

/** What a chat's option hands to the checkout of a renewal. */
export interface RenewalOrder {
  prescriptions?: RenewablePrescription[];
  product?: { _id: string };
  /** The clinician's review; without one there is nothing to pay. */
  offer_item?: OfferItem;
  skip_payments?: boolean;
}

/** The checkout's answer. */
export interface RenewalChoice {
  prescription_ids: string[];
  /** "name, address, zip, city, state" */
  pharmacy: string;
}

/** Who prescribed and who filled a prescription, as a chat's answer. */
export interface PrescriptionInfo {
  /** "name, address, phone" */
  pharmacy: string;
  prescriber_name: string;
  /** "March 2024", in English. */
  date: string;
}
