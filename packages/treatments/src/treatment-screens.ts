/*
 * Ties the treatment routes to the screens shown for them, once for the type checker and once for
 * the running app. The type side adds to the navigation package's `RouteParams`, so that a route
 * name fixes which parameters go with it. The running side wraps the screens in `lazyScreen` and
 * pairs them with the same names in `treatmentScreens`. A new screen therefore needs its
 * parameters, its wrapper and its place in the list. Models and records are imported as types, so
 * listing the screens loads none of those modules.
 */
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { StateOption } from '#/wire/src/states';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { AcceptTreatmentPlanScreenModelDefaultImplementation } from './accept/accept-model';
import type { Address, AddressPickerDefaultImpl } from './address/address-picker-model';
import type { TreatmentFlowParams } from './flow/navigation-controller';
import type { TreatmentPreferencesModelImplementation } from './preferences/preferences-model';
import type { MedicationOption } from './records/options';
import type { TreatmentPlan } from './records/treatment-plan';
import type { TreatmentPlanStatusScreenModelDefaultImplementation } from './status/status-model';
import type { TreatmentSelectModelImplementation } from './step-by-step/select-model';

/**
 * Declaration merging: these keys join the interface that the named module already has, so the
 * path must go on naming that module. A computed key is allowed here only while its type is one
 * single literal or unique symbol, which the members of `Routes` must therefore keep.
 */
declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.TreatmentPlanNavigation]: TreatmentFlowParams;
    /**
     * Whoever opens the screen hands over a ready model, not plain data, so these parameters can't
     * be rebuilt from text such as a URL.
     */
    [Routes.TreatmentPreferencesScreen]: { model: TreatmentPreferencesModelImplementation };
    [Routes.SelectMedicationScreen]: {
      medicationOptions: MedicationOption[];
      /**
       * The key itself is required and only its value may be undefined: a caller has to say openly
       * that nothing is selected yet.
       */
      selectedMedication: MedicationOption | undefined;
      onMedicationChanged: (medication: MedicationOption) => Promise<void>;
    };
    [Routes.TreatmentSelectScreen]: { model: TreatmentSelectModelImplementation };
    [Routes.AddressPicker]: { model: AddressPickerDefaultImpl };
    [Routes.AddressEditor]: {
      address?: Address;
      /** `isChanged` says whether the form holds something else than it was given. */
      onSubmit: (address: Address, isChanged: boolean) => Promise<void>;
      states: readonly StateOption[];
      introText?: string;
      footnoteText?: string;
    };
    [Routes.AcceptTreatmentPlanScreen]: { model: AcceptTreatmentPlanScreenModelDefaultImplementation };
    [Routes.TreatmentPlanStatusScreen]: { model: TreatmentPlanStatusScreenModelDefaultImplementation };
    [Routes.TakeAssessmentScreen]: { treatmentPlan: TreatmentPlan; chatId?: string };
    [Routes.AssessmentRejectedScreen]: {
      enableAssessment: boolean;
      webflowName?: string;
      /** Gets what the assessment came to. */
      onDone: (result?: unknown) => void;
      onCancel: () => void;
    };
    [Routes.TreatmentWelcomeScreen]: { chatId: string; chatStage: string };
  }
}

/**
 * The import stands inside a function, so the module loads when `lazyScreen` calls it and not when
 * this list is read. The wrapper is made once at module level because React tells components apart
 * by identity: one made anew on each render would lose its screen's state.
 */
const NavigationController = lazyScreen(
  async () => (await import('./flow/navigation-controller-screen')).NavigationController,
);
const TreatmentPreferencesScreen = lazyScreen(
  async () => (await import('./preferences/preferences-screen')).TreatmentPreferencesScreen,
);
const SelectMedicationScreen = lazyScreen(
  async () => (await import('./preferences/select-medication-screen')).SelectMedicationScreen,
);
const TreatmentSelectScreen = lazyScreen(
  async () => (await import('./step-by-step/select-screen')).TreatmentSelectScreen,
);
const AddressPickerScreen = lazyScreen(
  async () => (await import('./address/address-picker-screen')).AddressPickerScreen,
);
const AddressEditorScreen = lazyScreen(
  async () => (await import('./address/address-editor-screen')).AddressEditorScreen,
);
const AcceptTreatmentPlanScreen = lazyScreen(
  async () => (await import('./accept/accept-screen')).AcceptTreatmentPlanScreen,
);
const TreatmentPlanStatusScreen = lazyScreen(
  async () => (await import('./status/status-screen')).TreatmentPlanStatusScreen,
);
const TakeAssessmentScreen = lazyScreen(
  async () => (await import('./assessment/take-assessment-screen')).TakeAssessmentScreen,
);
const AssessmentRejectedScreen = lazyScreen(
  async () => (await import('./assessment/assessment-rejected-screen')).AssessmentRejectedScreen,
);
const TreatmentWelcomeScreen = lazyScreen(
  async () => (await import('./assessment/treatment-welcome-screen')).TreatmentWelcomeScreen,
);

/**
 * The names here are the same `Routes` members that key the parameters above; change a route in
 * both places.
 */
export const treatmentScreens: ScreenRegistration[] = [
  { name: Routes.TreatmentPlanNavigation, component: NavigationController },
  { name: Routes.TreatmentPreferencesScreen, component: TreatmentPreferencesScreen },
  { name: Routes.SelectMedicationScreen, component: SelectMedicationScreen },
  { name: Routes.TreatmentSelectScreen, component: TreatmentSelectScreen },
  { name: Routes.AddressPicker, component: AddressPickerScreen },
  { name: Routes.AddressEditor, component: AddressEditorScreen },
  { name: Routes.AcceptTreatmentPlanScreen, component: AcceptTreatmentPlanScreen },
  { name: Routes.TreatmentPlanStatusScreen, component: TreatmentPlanStatusScreen },
  { name: Routes.TakeAssessmentScreen, component: TakeAssessmentScreen },
  { name: Routes.AssessmentRejectedScreen, component: AssessmentRejectedScreen },
  { name: Routes.TreatmentWelcomeScreen, component: TreatmentWelcomeScreen },
];
