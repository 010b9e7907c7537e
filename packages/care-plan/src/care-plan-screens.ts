/*
 * Connects the care plan's routes with their screens and with the types of their params. The
 * screens sit behind dynamic imports, and the imports from their modules at the top are of types
 * alone, so loading this list does not load the screens. A new route needs an entry both in the
 * params and in the list.
 */
import type { ScreenRegistration } from '#/navigation/src/screen-registration';
import { Routes } from '#/services/src/routes';
import type { CarePlanNote, CarePlanPrescription } from '#/wire/src/care-plan';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';
import type { ItemInfoParams } from './item-info/item-info-screen';
import type { LabDetailsParams } from './lab-search/lab-details-screen';
import type { LabOverviewParams } from './lab-search/lab-overview-screen';
import type { PlanLab, PlanTask } from './plan/build-care-plan';

/**
 * Merges these entries into the shared RouteParams interface, so the module path has to be the one
 * under which that interface is declared. It exists for the type checker and leaves nothing at run
 * time.
 */
declare module '#/navigation/src/route-params' {
  interface RouteParams {
    [Routes.CarePlanItemInfoScreen]: ItemInfoParams;
    [Routes.ArchivedDoctorNotes]: { archives: CarePlanNote[] };
    [Routes.ArchivedLabs]: { archives: PlanLab[]; title: string };
    [Routes.ArchivedPrescription]: { archives: CarePlanPrescription[]; title: string };
    [Routes.ArchivedTasks]: { archives: PlanTask[]; title: string };
    [Routes.LabOverview]: LabOverviewParams;
    [Routes.LabDetails]: LabDetailsParams;
  }
}

const InfoScreen = lazyScreen(async () => (await import('./item-info/item-info-screen')).InfoScreen);

/**
 * The name is limited to what the archive module exports, so renaming a screen there breaks the
 * build here and not the navigation. Each call makes a lazy screen of its own, though all four
 * draw on the same module.
 */
const archive = (name: keyof typeof import('./archives/archive-screens')) =>
  lazyScreen(async () => (await import('./archives/archive-screens'))[name]);
const LabOverview = lazyScreen(async () => (await import('./lab-search/lab-overview-screen')).LabOverview);
const LabDetails = lazyScreen(async () => (await import('./lab-search/lab-details-screen')).LabDetails);

export const carePlanScreens: ScreenRegistration[] = [
  { name: Routes.CarePlanItemInfoScreen, component: InfoScreen },
  { name: Routes.ArchivedDoctorNotes, component: archive('DoctorNotesArchiveScreen') },
  { name: Routes.ArchivedLabs, component: archive('LabsArchiveScreen') },
  { name: Routes.ArchivedPrescription, component: archive('PrescriptionsArchiveScreen') },
  { name: Routes.ArchivedTasks, component: archive('TasksArchiveScreen') },
  { name: Routes.LabOverview, component: LabOverview },
  { name: Routes.LabDetails, component: LabDetails },
];
