/** A patient's details as the forms hold them. */
export interface PatientForm {
  email?: string;
  phone?: string;
  firstName?: string;
  lastName?: string;
  guardianFirstName?: string;
  guardianLastName?: string;
  dob?: Date | null;
  street?: string;
  addressDetails?: string;
  city?: string;
  state?: string;
  zipCode?: string;
  idValidatedByOcr?: boolean | null;
  photoId?: string;
  selfie?: string;
}
