/** Where a blood-pressure cuff sat. */
export const BodySites = {
  UPPER_LEFT: 'upper_left',
  UPPER_RIGHT: 'upper_right',
  LOWER_LEFT: 'lower_left',
  LOWER_RIGHT: 'lower_right',
} as const;
export type BodySites = (typeof BodySites)[keyof typeof BodySites];

export const BodyPositions = {
  LYING_DOWN: 'lying_down',
  SITTING: 'sitting',
  STANDING_UP: 'standing_up',
} as const;
export type BodyPositions = (typeof BodyPositions)[keyof typeof BodyPositions];

/** Names of the pickers. "unit", "number" and "year" are also the `editType` of a profile question. */
export const PickerType = {
  LANGUAGE_PICKER: 'languagePicker',
  MEASUREMENT_UNITS_PICKER: 'unitsPicker',
  UNIT_PICKER: 'unit',
  NUMBER_PICKER: 'number',
  YEAR_PICKER: 'year',
  SELECT_PICKER: 'selectPicker',
  DATE_PICKER: 'datePicker',
  STATE_PICKER: 'statePicker',
  MONTH_PICKER: 'monthYearPicker',
} as const;
export type PickerType = (typeof PickerType)[keyof typeof PickerType];

/** Classes of the health profile's groups, as paths behind the configured `ZELK_ONTOLOGY_NAMESPACE`. */
export const OntologyClass = {
  MEDICATIONS: 'ontology/drugs#DrugExposure',
  CHRONIC_CONDITIONS: 'ontology/chronic-conditions#ChronicConditionOccurrence',
  ALLERGIES: 'ontology/allergies#Allergy',
  SURGERIES: 'ontology/procedures#ProcedureOccurrence',
  FAMILY_HISTORY: 'ontology/family-history#FamilyHistory',
} as const;
export type OntologyClass = (typeof OntologyClass)[keyof typeof OntologyClass];

/** The answer that excludes every other ethnicity, behind the same namespace. */
export const EXCLUSIVE_ETHNICITY = 'ontology/ethnicity#8';

/** Units of height and weight. */
export const MeasurementUnit = {
  INCH: 'http://data.nasa.gov/qudt/owl/unit#Inch',
  CENTIMETER: 'http://data.nasa.gov/qudt/owl/unit#Centimeter',
  POUND: 'http://data.nasa.gov/qudt/owl/unit#PoundMass',
  KILOGRAM: 'http://data.nasa.gov/qudt/owl/unit#Kilogram',
} as const;
export type MeasurementUnit = (typeof MeasurementUnit)[keyof typeof MeasurementUnit];

/** A blood-pressure reading; a field that holds no number is null. */
export interface Measurement {
  /** Local time with its offset, to whole seconds. */
  effectiveDateTime: string;
  systolic: number | null;
  diastolic: number | null;
  pulse: number | null;
  /** One of `BodyPositions`, or the id of an option that the server offered. */
  bodyPosition?: string;
  /** One of `BodySites`, or the id of an option that the server offered. */
  bodySite?: string;
}

/** Where in the member's record an answer belongs. */
export interface CdmParams {
  family?: string;
  key?: string;
  instance_id?: string;
  [field: string]: unknown;
}

/** An answer to a profile question. Without values it removes what `cdm_params` names. */
export interface Observation {
  values: unknown[];
  question_id: string;
  invalidate_previous: boolean;
  cdm_params?: CdmParams;
}

export interface ProfileOption {
  value: unknown;
  title: string;
}

export interface ProfileQuestion {
  type: 'question';
  /** Unique over the whole document. */
  id: string;
  title: string;
  value?: unknown;
  defaultValue?: unknown;
  placeholder?: string;
  set_value_cta?: string;
  answer_request: { cdm_params: CdmParams };
  is_disabled?: boolean;
  valueType: 'select' | 'number' | 'text' | 'unit' | 'date';
  editType: 'select' | 'text' | 'date' | 'unit' | 'number' | 'year';
  editPosition?: 'inline' | 'fold' | 'popup' | 'special';
  isSingleChoice?: boolean;
  options?: ProfileOption[];
  variant?: 'buttons' | 'picker';
  symbol?: string;
  parentFactor?: number;
  parentSymbol?: string;
  min?: number;
  max?: number;
}

/** How an entry is taken out again: the request is built from these values as they are. */
export interface RemoveRequest {
  /** Below "/api/v2/". */
  pathname: string;
  method: string;
  search_params: { question: string; [field: string]: unknown };
  cdm_params: CdmParams;
}

/** One thing that the member has or had: a medication, a surgery. */
export interface FamilyInstance {
  type: 'family_instance';
  title: string;
  items: ProfileQuestion[];
  set_value_cta?: string;
  remove_from_family: RemoveRequest;
  remove_button_title?: string;
  remove_dialog_title?: string;
  remove_dialog_text?: string;
  remove_dialog_keep?: string;
  remove_dialog_remove?: string;
}

/** Class of the ontology that a group holds, as an address or as a small graph. */
export type RootRef = string | { graph: Array<{ '@id': string }>; root: { '@id': string } };

export interface ProfileGroup {
  title: string;
  items: Array<ProfileQuestion | FamilyInstance>;
  root_ref: RootRef;
  variant?: 'minimal' | 'editable';
  frame?: string;
  description?: string;
  collapsible?: boolean;
  expand_button_title?: string;
  add_family_item?: { search_params: { question: string }; cdm_params: CdmParams };
  search_family?: RootRef;
  search_placeholder?: string;
  search_results_title?: string;
  /** Template with `query`. */
  search_add_query_option_title?: string;
  add_button_title?: string;
  edit_button_title?: string;
  confirm_button_title?: string;
  confirm_button_title_empty?: string;
  placeholder_text?: string;
  placeholderIcon?: string;
  always_show_add_button?: boolean;
}

/** The health profile. Screens find its groups by English title or by position. */
export interface ProfileDocument {
  items: ProfileGroup[];
}

/** A hit of the ontology search; `values` of the observation that adds it are its `value`. */
export interface OntologyResult {
  name: string;
  value: unknown[];
  code?: string;
  instance_id?: string;
}

export interface ChronicMedication {
  /** Number of a concept, or address of an ontology class. */
  concept_id?: string;
  /** "name,form,dosage" */
  concept_free_text?: string;
  instance_id: string;
  year_of_start?: number;
}

/** One strength of a medication in one form. Products that share a strength differ by `name`. */
export interface Dosage {
  dosage: string;
  concept_id: string;
  name?: string;
}

export interface MedicationKnowledge {
  name: string;
  dosage_form_enum: string;
  meds_ingredient: { name: string; concept_id: string };
  meds_prescribable_ingredient_maps?: Array<{
    strength_numerator: number;
    strength_numerator_unit?: string;
    strength_denominator?: number;
    strength_denominator_unit?: string;
  }>;
}

export interface RiskFactor {
  alcohol?: number;
  tobacco?: number;
  drugs?: number;
}
