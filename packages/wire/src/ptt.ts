/** Symptom of a condition. */
export interface PTTSymptom {
  code: string;
  name: string;
  detailedDescription?: string;
  iconURL?: string;
}

export interface PTTTest {
  fields?: { name: string; detailed_description?: string };
}

export interface PTTLab extends PTTTest {
  code: string;
  type: 'numeric' | 'categorical';
  lowVal?: number;
  highVal?: number;
  units?: string;
  expectedResult?: string;
  expectedResultTitle?: string;
  associatedWith?: string;
  unlikelyWith?: string;
}

/** Whom to see with the condition. */
export interface Specializations {
  specializations?: string[];
  specializationsDisplay?: string;
  specializationsTitle?: string;
}

export interface ConditionDescription {
  /** Markdown. What follows the first "&nbsp;" is shown on request. */
  symptomText?: string;
  readMoreButtonText?: string;
  readLessButtonText?: string;
}

export interface MenuItem {
  /** The index of the page that the line leads to. */
  id?: number;
  text?: { value: string };
  tldrTitle?: string;
}

export interface MenuPage extends ConditionDescription {
  type: 'menu';
  whatNextTitle?: string;
  /** Only blocks of the type "tldr" are shown. */
  components?: Array<{ type: string; content?: MenuItem[] }>;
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
  imaging?: PTTTest[];
  proceduresTitle?: string;
  procedures?: PTTTest[];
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
  /** The share of people who took no medication, in percent. */
  noMeds?: number;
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
  /** Steps of the scale, from 0 for hours to 5 for a lifetime. */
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
export interface AlphaConditionPage extends ConditionDescription, Specializations {
  type: 'ac_ptv';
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

export type PTTPage = (MenuPage | SymptomPage | TestPage | TreatmentPage | RecoveryPage | AlphaConditionPage) & {
  /** On the first page: there are no figures on the condition. */
  pttNotAvailable?: boolean;
};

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
