import Flower2 from 'lucide-react-native/icons/flower-2';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import Pill from 'lucide-react-native/icons/pill';
import Slice from 'lucide-react-native/icons/slice';
import Users from 'lucide-react-native/icons/users';
import type { KeyBefore } from '#/services/src/contracts/content';
import type { TextKey } from '#/services/src/contracts/text-keys';
import type { IconEntry } from '#/theme/src/icons/icon-entry';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import {
  fetchAllergenClasses,
  fetchMedications,
  fetchRxNorms,
  fetchSurgeries,
  fetchZelkConditions,
} from '../clinical-search/section-searches';
import type { CodedSection, HistoryItem } from './history-items';

/** What tells one coded section from another. */
export interface SectionKind {
  /** The content key of a text is this prefix and the text's name. */
  prefix: KeyBefore<'searchSaveTitle'>;
  /** The default texts. */
  texts: Record<'title' | 'emptyTitle' | 'description' | 'noneButtonTitle' | 'searchTitle', string>;
  icon: IconEntry['source'];
  fetchResults(text: string, offset: number, pageSize: number): Promise<HistoryItem[]>;
  isPaged: boolean;
  /** What the search offers before anything is typed: by code, the content key of the name. */
  common?: { isOffered(): boolean; label: [key: TextKey, text: string]; items: [code: string, nameKey: TextKey][] };
}

export const codedSections: Record<CodedSection, SectionKind> = {
  allergies: {
    prefix: 'medical.history.section.allergies.',
    texts: {
      title: 'Allergies',
      emptyTitle: 'No known allergies',
      description: 'E.g., penicillins, sulfa drugs, NSAIDs, nuts, seafood, bee stings, etc.',
      noneButtonTitle: 'I don’t have any',
      searchTitle: 'Search allergies',
    },
    icon: Flower2,
    fetchResults: async (...page) =>
      (await Promise.all([fetchMedications(...page), fetchAllergenClasses(...page)])).flat(),
    isPaged: true,
    common: {
      isOffered: () => readFlag('enable-allergies-search-common-results', false),
      label: ['search.common.searches.allergies.title', 'COMMON ALLERGIES'],
      items: [
        ['204466', 'commonConditions.allergy.penicillin'],
        ['91939003', 'commonConditions.allergy.sulfa'],
        ['243998', 'commonConditions.allergy.iodine'],
        ['293610009', 'commonConditions.allergy.nsaids'],
        ['104899', 'commonConditions.allergy.aspirine'],
        ['91935009', 'commonConditions.allergy.peanuts'],
        ['424213003', 'commonConditions.allergy.beesting'],
        ['294532003', 'commonConditions.allergy.cephalosporins'],
        ['91937001', 'commonConditions.allergy.seafood'],
      ],
    },
  },

  conditions: {
    prefix: 'medical.history.section.chronicConditions.',
    texts: {
      title: 'Chronic conditions',
      emptyTitle: 'No chronic conditions',
      description:
        'E.g., high blood pressure, high cholesterol, diabetes, GERD, gout, asthma, migraines depression, etc.',
      noneButtonTitle: 'I don’t have any',
      searchTitle: 'Search chronic conditions',
    },
    icon: HeartPulse,
    fetchResults: fetchZelkConditions,
    isPaged: false,
    common: {
      isOffered: () => readFlag('enable-chronic-conditions-search-common-results', false),
      label: ['search.common.searches.chronic.conditions.title', 'COMMON CONDITIONS'],
      items: [
        ['J45.901', 'primary.care.chronic_conditions.asthma'],
        ['F41.9', 'bh.treatmentSelection.anxiety'],
        ['J44.9', 'coronavirus.appstring.chat.e201_chronic_lung_disease.copd'],
        ['N18', 'coronavirus.appstring.chat.e201_chronic_lung_disease.kidney_disease'],
        ['E11.9', 'commonConditions.diabetes_type_2'],
        ['F32.A', 'bh.treatmentSelection.depression'],
        ['M10.9', 'primary.care.chronic_conditions.gout'],
        ['I50.9', 'commonConditions.heart_failure'],
        ['I10', 'profile.high_blood_pressure'],
        ['E78.0', 'management.onboarding.dyslipidemia.abnormal_lipid_level.options.cholesterol.label'],
      ],
    },
  },

  family_histories: {
    prefix: 'medical.history.section.familyHistory.',
    texts: {
      title: 'Family health history',
      emptyTitle: 'No known conditions in family',
      description: 'E.g., high cholesterol, breast cancer, thyroid problems, IBD, etc.',
      noneButtonTitle: 'No known family conditions',
      searchTitle: 'Search chronic conditions',
    },
    icon: Users,
    fetchResults: fetchZelkConditions,
    isPaged: false,
    common: {
      isOffered: () => readFlag('enable-family-history-search-common-results', false),
      label: ['search.common.searches.family.history.title', 'COMMON CONDITIONS'],
      items: [
        ['I10', 'profile.high_blood_pressure'],
        ['E11.9', 'profile.diabetes'],
        ['E78.5', 'primary.care.chronic_conditions.cholesterol_issues'],
        ['J45.901', 'coronavirus.appstring.chat.e201_chronic_lung_disease.asthma'],
        ['C50', 'commonConditions.breast_cancer'],
        ['C19', 'commonConditions.colorectal_cancer'],
        ['I25.9', 'commonConditions.ischemic_heart_disease'],
        ['N18', 'coronavirus.appstring.chat.e201_chronic_lung_disease.kidney_disease'],
        ['M81', 'commonConditions.osteoporosis'],
      ],
    },
  },

  medications: {
    prefix: 'medical.history.section.medications.',
    texts: {
      title: 'Medications & supplements',
      emptyTitle: 'No medications or supplements',
      description: 'Include everything you take regularly',
      noneButtonTitle: 'Not taking any',
      searchTitle: 'Search medications & supplements',
    },
    icon: Pill,
    fetchResults: fetchRxNorms,
    isPaged: true,
  },

  procedures: {
    prefix: 'medical.history.section.surgeries.',
    texts: {
      title: 'Surgeries & medical procedures',
      emptyTitle: 'No surgeries or procedures',
      description: 'E.g., Appendectomy, cataract, cholecystectomy, hernia repair surgery, etc.',
      noneButtonTitle: 'I haven’t had any',
      searchTitle: 'Search surgeries',
    },
    icon: Slice,
    fetchResults: fetchSurgeries,
    isPaged: true,
    common: {
      isOffered: () => readFlag('enable-surgeries-search-common-results', false),
      label: ['search.common.searches.surgeries.title', 'COMMON SURGERIES'],
      items: [
        ['p214', 'commonConditions.appendectomy'],
        ['p2', 'commonConditions.cataract'],
        ['p232', 'commonConditions.gallbladder_removal'],
        ['p131', 'commonConditions.cabg'],
        ['p44', 'commonConditions.tonsils_removal'],
        ['p191', 'commonConditions.bariatric_surgery'],
      ],
    },
  },
};
