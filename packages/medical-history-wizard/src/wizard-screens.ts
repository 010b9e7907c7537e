/*
 * Builds the wizard's stack navigator and registers it as a single screen, with the steps nested
 * inside. Each route is paired with a loader that picks one component out of a dynamically
 * imported module. The parameter types come from the model table in `step-models.ts`, so a new
 * step needs an entry both there and in the navigator's table.
 */
import { createStackNavigator } from '#/navigation/src/create-stack-navigator';
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { MedicalHistoryRoutes as ROUTES, Routes } from '#/services/src/routes';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { IntroParams } from './intro/intro-view';
import type { StepRouteParams } from './step-models';

/**
 * Merges the wizard's routes into the app-wide parameter types. The intro is listed by hand
 * because `stepModels` has no entry for it; the container takes the same parameters.
 */
declare module '#/navigation/src/route-params' {
  interface RouteParams extends StepRouteParams {
    [Routes.MedicalHistoryWizard]: IntroParams;
    [ROUTES.INTRO]: IntroParams;
  }
}

/**
 * Wraps a loader in the `{ screen }` shape that `createStackNavigator` reads, with the loader's
 * type taken from `lazyScreen` itself.
 */
const step = (load: Parameters<typeof lazyScreen>[0]) => ({ screen: lazyScreen(load) });
/**
 * The import runs only when the function is called. Screens that share a module, such as the five
 * main ones, share its one evaluation.
 */
const main = () => import('./main/main-screens');
const search = () => import('./search/search-screens');
const edit = () => import('./edit/edit-screens');
const general = () => import('./general/general-screens');

function createMedicalHistoryNavigator() {
  // The intro has to stay first: no `initialRouteName` is given, so the stack opens on the first
  // route of this table.
  return createStackNavigator({
    [ROUTES.INTRO]: step(async () => (await import('./intro/intro-view')).IntroView),
    [ROUTES.MAIN_MEDICATIONS]: step(async () => (await main()).MainMedications),
    [ROUTES.MAIN_CHRONIC_CONDITIONS]: step(async () => (await main()).MainChronicConditions),
    [ROUTES.MAIN_ALLERGIES]: step(async () => (await main()).MainAllergies),
    [ROUTES.MAIN_SURGERIES]: step(async () => (await main()).MainSurgeries),
    [ROUTES.MAIN_FAMILY_HISTORY]: step(async () => (await main()).MainFamilyHistory),
    [ROUTES.SEARCH_MEDICATION]: step(async () => (await search()).SearchMedication),
    [ROUTES.SEARCH_CHRONIC_CONDITIONS]: step(async () => (await search()).SearchChronicConditions),
    [ROUTES.SEARCH_ALLERGIES]: step(async () => (await search()).SearchAllergies),
    [ROUTES.SEARCH_SURGERIES]: step(async () => (await search()).SearchSurgeries),
    [ROUTES.SEARCH_FAMILY_HISTORY]: step(async () => (await search()).SearchFamilyHistory),
    [ROUTES.EDIT_MEDICATION]: step(async () => (await edit()).EditMedications),
    [ROUTES.EDIT_CHRONIC_CONDITIONS]: step(async () => (await edit()).EditChronicConditions),
    [ROUTES.EDIT_ALLERGIES]: step(async () => (await edit()).EditAllergies),
    [ROUTES.EDIT_SURGERIES]: step(async () => (await edit()).EditSurgeries),
    [ROUTES.EDIT_FAMILY_HISTORY]: step(async () => (await edit()).EditFamilyHistory),
    [ROUTES.GENERAL_ETHNICITY]: step(async () => (await general()).GeneralEthnicityView),
    [ROUTES.GENERAL_HEIGHT_WEIGHT]: step(
      async () => (await import('./general/general-height-weight')).GeneralHeightWeightView,
    ),
    [ROUTES.GENERAL_RISK_FACTOR]: step(async () => (await general()).GeneralRiskFactorView),
    [ROUTES.GENERAL_CASE_NOTE]: step(async () => (await general()).GeneralCaseNoteView),
  });
}

export const medicalHistoryWizardScreens: ScreenRegistration[] = [
  { name: Routes.MedicalHistoryWizard, component: createMedicalHistoryNavigator() },
];
