import type { MEDICAL_HISTORY_SYNC_PREP_ROUTES as SYNC, PRE_VISIT_PREP_ROUTES as VISIT } from '#/services/src/routes';
import type { FlowCancel, FlowEnd } from './flow-manager-context';

/** Who asked for the flow, and for which chat. */
export interface FlowParams {
  chatId?: string;
  /** The chat's patient. Without one the flow is about the active member. */
  memberId?: string;
  /** Awaited before the flow's screens close. */
  onDone?: FlowEnd;
  onCancel?: FlowCancel;
}

/** What an identity document says of its holder. */
export interface PatientDetailsParams {
  firstName?: string;
  lastName?: string;
  /** The names may not be as the document has them. */
  isNameUnsure?: boolean;
  sex?: string;
  street?: string;
  city?: string;
  /** As printed: two letters or a name. */
  state?: string;
  zipCode?: string;
  /** "YYYY-MM-DD" from the identity check, local midnight from a scan; like the next. */
  dob?: string | Date;
  expirationDate?: string | Date;
}

/** Screens inside the stacks of the two flows. */
export interface StageRouteParams {
  [VISIT.INSTRUCTIONS]: FlowParams;
  [VISIT.EMAIL_VERIFICATION]: { unverifiedEmail?: string };
  [VISIT.PHOTO_ID_UPLOAD]: undefined;
  [VISIT.PHOTO_ID_AGE_WARNING]: PatientDetailsParams;
  [VISIT.PHOTO_ID_AGE_ERROR]: undefined;
  [VISIT.PERSONA_POLLING]: { sandbox?: boolean };
  [VISIT.PERSONA_FAILURE]: undefined;
  [VISIT.PATIENT_DETAILS]: PatientDetailsParams;
  [VISIT.SELFIE_INSTRUCTIONS]: undefined;
  [VISIT.SELFIE_TAKE]: undefined;
  /** The photo as the camera hands it on. */
  [VISIT.SELFIE_REVIEW]: { pictureData: object | undefined };
  [VISIT.EMERGENCY_CONTACT]: { isBhChat?: boolean };
  [VISIT.PHARMACY_SELCTOR]: undefined;
  [VISIT.INSURANCE_FLOW]: undefined;
  [VISIT.ADDITIONAL_DETAILS]: undefined;
  [SYNC.GOVERNMENT_ID]: FlowParams;
  [SYNC.PERSONA_POLLING]: { sandbox?: boolean };
  [SYNC.EPIC_LOOKUP]: PatientDetailsParams;
}

declare module '#/navigation/src/route-params' {
  interface RouteParams extends StageRouteParams {}
}
