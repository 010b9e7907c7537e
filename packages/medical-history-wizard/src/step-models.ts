import type { ReactNode } from 'react';
import { MedicalHistoryRoutes as ROUTES } from '#/services/src/routes';
import type { FamilyInstance } from '#/wire/src/profile';
import { EditModel } from './edit/edit-model';
import type { GeneralCaseNoteModel } from './general/general-case-note-model';
import { GeneralEthnicityModel } from './general/general-ethnicity-model';
import { GeneralHeightWeightModel } from './general/general-height-weight-model';
import { GeneralRiskFactorModel } from './general/general-risk-factor-model';
import { MainModel } from './main/main-model';
import type { MedicationEditData } from './medications';
import { SearchModel } from './search/search-model';
import { idOf } from './sections';
import type { Store } from './store';

export type WizardRoute = (typeof ROUTES)[keyof typeof ROUTES];

/** For an edit step: its entry, or the title of one that was just added, or its medication. */
export type ModelArgument = string | FamilyInstance | MedicationEditData;

/** How the health profile opens a step by itself. */
export interface StepOverrides {
  /** Runs after a successful save, in place of the move to the next step. */
  navigateOnSubmitOverride?: () => Promise<void>;
  /** Drawn in place of the Previous button. */
  previousButtonOverride?: () => ReactNode;
  continueButtonTitleOverride?: string;
}

const main = (store: Store): MainModel => new MainModel(store);
const search = (store: Store): SearchModel => new SearchModel(store, new MainModel(store));
const edit = (store: Store, subject?: ModelArgument): EditModel => {
  if (typeof subject === 'string') return new EditModel(store, subject);
  if (subject && 'title' in subject) return new EditModel(store, subject.title, undefined, idOf(subject));
  return new EditModel(store, undefined, subject);
};

/** The model of each step. A line here also declares the parameters of its route; its screen stands in `wizard-screens.ts`. */
const stepModels = {
  [ROUTES.MAIN_MEDICATIONS]: main,
  [ROUTES.MAIN_CHRONIC_CONDITIONS]: main,
  [ROUTES.MAIN_ALLERGIES]: main,
  [ROUTES.MAIN_SURGERIES]: main,
  [ROUTES.MAIN_FAMILY_HISTORY]: main,
  [ROUTES.SEARCH_MEDICATION]: search,
  [ROUTES.SEARCH_CHRONIC_CONDITIONS]: search,
  [ROUTES.SEARCH_ALLERGIES]: search,
  [ROUTES.SEARCH_SURGERIES]: search,
  [ROUTES.SEARCH_FAMILY_HISTORY]: search,
  [ROUTES.EDIT_MEDICATION]: edit,
  [ROUTES.EDIT_CHRONIC_CONDITIONS]: edit,
  [ROUTES.EDIT_ALLERGIES]: edit,
  [ROUTES.EDIT_SURGERIES]: edit,
  [ROUTES.EDIT_FAMILY_HISTORY]: edit,
  [ROUTES.GENERAL_ETHNICITY]: (store: Store): GeneralEthnicityModel => new GeneralEthnicityModel(store),
  [ROUTES.GENERAL_HEIGHT_WEIGHT]: (store: Store): GeneralHeightWeightModel => new GeneralHeightWeightModel(store),
  [ROUTES.GENERAL_RISK_FACTOR]: (store: Store): GeneralRiskFactorModel => new GeneralRiskFactorModel(store),
  [ROUTES.GENERAL_CASE_NOTE]: (store: Store): GeneralCaseNoteModel => store.caseNote,
};

export type StepRouteParams = {
  [Route in keyof typeof stepModels]: { model: ReturnType<(typeof stepModels)[Route]> } & StepOverrides;
};

const factories: Record<string, ((store: Store, argument?: ModelArgument) => object) | undefined> = {
  ...stepModels,
  // The intro made the store, and keeps it.
  [ROUTES.INTRO]: (store) => ({ store }),
};

export function getModelForRoute(route: string, store: Store, argument?: ModelArgument): object {
  const create = factories[route];
  if (!create) throw new Error(`trying to get model for unknown route: ${route}`);
  return create(store, argument);
}
