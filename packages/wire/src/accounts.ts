/** Links a user to the record that a hospital keeps of them. */
export interface LinkExternalPayload {
  givenName: string;
  familyName: string;
  /** "YYYY-MM-DD" */
  birthDate: string;
  /** Digits without "+"; empty when there is none. */
  phoneNumber: string;
  legalSex: string;
  address: {
    addressOne: string;
    city: string;
    state: string;
    zipCode: string;
    line1: string;
    line2?: string;
  };
  email: string;
  /** "NNN-NN-NNNN" */
  ssn?: string;
}

/** A user as the accounts service keeps them. */
export interface AccountUser {
  onboarding?: { completed?: boolean; intent?: { id: string } };
}

/** A family member to add to the account. */
export interface NewPatient {
  firstName: string;
  lastName: string;
  relationship: string;
  sex: 'MALE' | 'FEMALE';
  /** "YYYY-MM-DD" */
  dob: string;
  phoneNumber?: string;
  state: string;
  city: string;
  zipCode: string;
  addressOne: string;
  line1: string;
  line2?: string;
  /** "NNN-NN-NNNN" */
  ssn?: string;
}

export interface PatientChanges {
  race?: string;
  religion?: string;
  maritalStatus?: string;
  ethnicity?: string;
  newEpicPatient?: boolean;
  employmentStatus?: string;
}

/** What the check of an identity card and a selfie found. */
export interface IdentityVerification {
  /** Null or absent while it is undecided. */
  selfieCheckPassed?: boolean | null;
  firstName?: string;
  lastName?: string;
  sex?: string;
  /** "YYYY-MM-DD", like the next. */
  birthdate?: string;
  expirationDate?: string;
  address?: { street1?: string; street2?: string; city?: string; subdivision?: string; postalCode?: string };
}
