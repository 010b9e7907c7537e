/** Symptom of a condition. */
export interface PTTSymptom {
  code: string;
  name: string;
  detailedDescription?: string;
  iconURL?: string;
}

export interface PTTLab {
  code: string;
  fields: { name: string; detailed_description?: string };
  type: 'numeric' | 'categorical';
  lowVal?: number;
  highVal?: number;
  units?: string;
  expectedResult?: string;
  expectedResultTitle?: string;
  associatedWith?: string;
  unlikelyWith?: string;
}

interface NamedProcedure {
  fields: { name: string; detailed_description?: string };
}

/** Whom to see with the condition. */
interface Specializations {
  specializations?: string[];
  specializationsDisplay?: string;
  specializationsTitle?: string;
}

export interface MenuPage {
  type: 'menu';
  pttNotAvailable?: boolean;
  symptomText?: string;
  readMoreButtonText?: string;
  readLessButtonText?: string;
  whatNextTitle?: string;
  components: Array<{
    type: 'tldr';
    /** `id` is the index of the page that the line leads to. */
    content: Array<{ id?: number; text: { value: string }; tldrTitle?: string }>;
  }>;
}

export interface SymptomPage {
  type: 'symptom';
  concerningSymptoms?: Array<{ value: string; displayValue: string }>;
  concerningSymptomTitle?: string;
  concerningSymptomBody?: string;
  mySymptoms?: PTTSymptom[];
  symptomHeader?: string;
  mySymptomsTitle?: string;
  potentialSymptoms?: PTTSymptom[];
  potentialSymptomTitle?: string;
  potentialSymptomBody?: string;
}

export interface TestPage {
  type: 'test';
  labsTitle?: string;
  labs?: PTTLab[];
  imagingTitle?: string;
  imaging?: NamedProcedure[];
  proceduresTitle?: string;
  procedures?: NamedProcedure[];
  indicesNormal?: string;
}

export interface PTTMedication {
  percentages?: number;
  /** Markdown. */
  warnings?: string[];
  medsFields: {
    name: string;
    brand_names?: string[];
    category?: string;
    description?: string;
    prescription?: string;
  };
}

export interface TreatmentPage extends Specializations {
  type: 'treatment';
  treatmentHeaderTitle?: string;
  howToTreatTitle?: string;
  howToTreatCondition?: string;
  medicationsTitle?: string;
  noMeds?: boolean;
  medsNoDat?: string;
  medsNoMeds?: string;
  medsBody?: string;
  medsNoPercents?: string;
  brandNamePrefix?: string;
  categoryPrefix?: string;
  medications?: PTTMedication[];
}

export interface RecoveryPage {
  type: 'recovery';
  recoveryHeader?: string;
  recoveryTitle?: string;
  condition?: string;
  range?: number[];
  position?: number;
  hours?: string;
  days?: string;
  weeks?: string;
  months?: string;
  years?: string;
  lifetime?: string;
}

/** The one page of a condition that is shown without the others. */
export interface AlphaConditionPage extends Specializations {
  type: 'ac_ptv';
  symptomText?: string;
  readMoreButtonText?: string;
  readLessButtonText?: string;
  headerText?: string;
  severeHeaderText?: string;
  introText?: string;
  severeIntroText?: string;
  tests?: Omit<TestPage, 'type'>;
  testsHeader?: string;
  tldrNone?: string;
  condition?: string;
  labsTitle?: string;
  imagingTitle?: string;
  proceduresTitle?: string;
  indicesNormal?: string;
}

export type PTTPage = MenuPage | SymptomPage | TestPage | TreatmentPage | RecoveryPage | AlphaConditionPage;

/** What people like the member had and did, for one condition. */
export interface PTTRecord {
  /** In the order shown. */
  results: PTTPage[];
  conditionId: string;
  plm: number;
  headerTitle?: string;
  headerSubTitle?: string;
  /** Markdown, like the next. */
  headerDescription?: string;
  headerDescriptionSubtitle?: string;
}
