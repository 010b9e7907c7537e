/** What choosing a result of the symptom search starts. */
export const IntentResultAction = {
  PrimaryCare: 'primary_care',
  BehavioralHealth: 'bh',
  StartHealthDialogue: 'start_health_dialogue',
  ChooseChiefComplaint: 'choose_chief_complaint',
  Covid: 'covid',
  SubAcute: 'sub_acute',
} as const;
export type IntentResultAction = (typeof IntentResultAction)[keyof typeof IntentResultAction];

export const IntentType = {
  Intent: 'intent',
  Sav: 'sav',
  Condition: 'condition',
  Symptom: 'symptom',
} as const;
export type IntentType = (typeof IntentType)[keyof typeof IntentType];

/** Kinds of place that the address search is asked for. */
export const AutoCompleteTypes = {
  address: 'address',
  zipcode: 'zipcode',
} as const;
export type AutoCompleteTypes = (typeof AutoCompleteTypes)[keyof typeof AutoCompleteTypes];

/** A result of the symptom search. */
export interface IntentResult {
  code: string;
  /** A text, or a title followed by hints. */
  name: string | string[];
  action: IntentResultAction;
  extra?: { primary_care_chat_id?: string; bh_chat_id?: string };
  type?: 'symptom' | 'condition';
  iconURL?: string;
  subtitle?: string;
}

/** A reason for a visit, as a new case carries it. */
export interface SelectedIntent {
  id: string | number;
  label: string;
  type: IntentType;
}

/** An intent of the medical-chat service. */
export interface ChatIntentRecord extends SelectedIntent {
  /** Without a scheme: "//host/…". */
  icon?: string;
  isChronic?: boolean;
}

/** An intent of the clinical search. */
export interface ClinicalIntent {
  id: string | number;
  displayName: string;
  /** On hits of the hosted search. */
  label?: string;
  icon?: string;
  type: IntentType;
  isChronic?: boolean;
  tags?: string[];
  active?: boolean;
}

/** A hit of the clinical search's symptom index. */
export interface SymptomHit {
  _id?: string;
  id?: string;
  displayName: string;
  icon?: string;
}

/** A medical term with its code in some terminology. */
export interface Coding {
  code: string;
  display: string;
  system?: string;
  /** "ALLERGY", "MEDICATION" */
  type?: string;
}

/** A hit of the clinical search's index of allergies or of procedures. */
export interface CodedHit {
  displayName: string;
  code: Coding;
}

export interface CodedResult {
  code: string;
  name: string;
}

export interface ServedState {
  /** Two letters. */
  code: string;
  name: string;
}

export interface PlaceSuggestion {
  description: string;
  mainText: string;
  secondaryText: string;
  placeId: string;
  location?: { zipcode?: string; state?: string };
}

export interface PlaceDetails {
  address: { line1: string; line2?: string; city: string; state: string; zipCode?: string };
}
