/** A retail pharmacy. The prescribe-me service spells its fields so. */
export interface Pharmacy {
  PharmacyId: number;
  StoreName: string;
  Address1: string;
  Address2?: string;
  City: string;
  State: string;
  ZipCode: string;
  PrimaryPhone: string;
  /** The one that the patient's prescriptions go to. */
  IsDefault?: boolean;
  /** Decimal degrees, like the next. */
  Latitude?: number;
  Longitude?: number;
}

export interface PharmacyList {
  Items?: Pharmacy[];
}
