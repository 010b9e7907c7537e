/*
 * Decides what the button of a lab order says and where it leads. An order with a results file
 * opens that document; otherwise the performer's name is matched against a short list of
 * laboratories with a booking page. What remains is a map search, whose form depends on the map
 * apps found and on the system. The title and the press go through the same tests in the same
 * order, so a change to one needs the same change in the other.
 */
import { actionSheet } from '#/platform/src/action-sheet';
import { device } from '#/platform/src/device';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { configuration } from '#/utils/src/configuration/configuration';
import { labNameBuilder } from '#/utils/src/labs/lab-name-builder';
import { getAvailableMapApps, type MapApp } from '#/utils/src/links/get-available-map-apps';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { LabOrderRecord } from '#/wire/src/care-plan';
import { openDocument } from '../open-document';

const log = createLogger('app/src/care-plan-tab/labs/lab-actions');

/** What the lab's button does, depends on how far its tests are. */
export function getLabActionButtonTitle({ labPerformer, resultRef }: LabOrderRecord): string {
  const content = Container.getInstance(Ids.Content);
  // The file counts, not the result record: an order whose results have no file is still sent to
  // the laboratory.
  if (resultRef?.fileUrl) return content.getString('care.plan.tests.see.results.button.title', 'See Results');
  // Covers both a laboratory that is not on the list and one whose button text is empty.
  return findKnownLab(labPerformer)?.button || content.getString('care.plan.tests.locate.me.button', 'Locate Lab');
}

/**
 * Returns at once. Nobody awaits the way to the lab, so a failure is caught and logged here.
 */
export function followLab(lab: LabOrderRecord): void {
  const results = lab.resultRef?.fileUrl;
  if (results) handleOrderResults(results, lab.order?.id);
  else handleScheduleTests(lab).catch((error) => log.error('The way to the lab did not open', error));
}

function handleOrderResults(uri: string, labOrderId: string | undefined): void {
  const ctaText = Container.getInstance(Ids.Content).getString('care.plan.tests.bottom.sheet.view.lab.results');
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.LAB_RESULTS, { ctaText, labOrderId });
  openDocument(uri, 'care.plan.tests.bottom.sheet.view.lab.results.share', ScreenViewTargets.LAB_RESULTS);
}

/** On the page of a laboratory that takes appointments; any other is looked for on the map. */
async function handleScheduleTests({ order, labPerformer }: LabOrderRecord): Promise<void> {
  // Only the tracking needs the order's id; the laboratory opens without it as well.
  if (order?.id) void Container.getInstance(Ids.Analytics).trackLabSchedulingTapped(order.id, labPerformer);
  // A listed laboratory whose page is missing or empty falls through to the map search, like an
  // unknown one.
  const page = findKnownLab(labPerformer)?.page;
  if (page) await links.openURL(page);
  else await searchLabLocations(labNameBuilder(labPerformer) ?? '');
}

interface KnownLab {
  name: string;
  button: string;
  /** Where appointments are made. */
  page: string | undefined;
}

/**
 * Built anew on each call, because names, labels and pages come from the content.
 */
function findKnownLab(performer: string | undefined): KnownLab | undefined {
  const content = Container.getInstance(Ids.Content);
  const known: KnownLab[] = [
    {
      name: content.getString('care.plan.tests.quest', 'Quest'),
      button: content.getString('care.plan.tests.schedule.button', 'Schedule'),
      page: content.getString('care.plan.tests.quest.location.search.url'),
    },
    {
      name: content.getString('care.plan.tests.labcorp', 'LabCorp'),
      button: content.getString('care.plan.tests.schedule.button', 'Schedule'),
      page: content.getString('care.plan.tests.labcorp.location.search.url'),
    },
    {
      name: content.getString('care.plan.tests.orvane', 'Orvane Clinic Laboratories'),
      button: content.getString('care.plan.tests.orvane.schedule.button', 'Schedule Orvane'),
      page: content.getString(
        'care.plan.tests.orvane.search.url',
        `${configuration.get('ZELK_ORVANE_PORTAL_URL')}/patientportal`,
      ),
    },
    {
      name: content.getString('care.plan.tests.wendril', 'Wendril'),
      button: content.getString('care.plan.tests.wendril.schedule.button', 'Schedule'),
      page: content.getString(
        runtimeKey('care.plan.tests.wendril.search.url'),
        `${configuration.get('ZELK_WENDRIL_PORTAL_URL')}/Mychart/Authentication/Login`,
      ),
    },
  ];
  // The match is exact, so a name in the content has to equal what labNameBuilder makes of the
  // performer. A difference in case or spacing is enough to lose the booking page.
  const name = labNameBuilder(performer);
  return known.find((lab) => lab.name === name);
}

/**
 * For example, "Smith & Sons #2" becomes "Smith %26 Sons %232", with its blanks kept.
 */
async function searchLabLocations(lab: string): Promise<void> {
  // Blanks may stay; these characters would end the name.
  const query = lab.replace(/[%&#+?]/g, encodeURIComponent);
  const apps = await getAvailableMapApps();
  const [app] = apps;
  // With no map app the search goes to the browser, and if the content has no address for that,
  // nothing opens.
  if (!app) {
    const page = Container.getInstance(Ids.Content).getString('browser.maps.search.url.prefix', undefined, { query });
    if (page) await links.openURL(page);
  } else if (apps.length === 1) await openMapApp(app, query);
  else if (device.os === 'android') await openAndroidURL(query);
  else openIOSActionSheetWithOptions(apps, query);
}

/**
 * The replacement is a function because replace gives a plain string's dollar signs a special
 * meaning. Only the first placeholder is filled.
 */
const openMapApp = ({ url }: MapApp, query: string) => links.openURL(url.replace('{{query}}', () => query));

/** The system asks which app shall open it. */
function openAndroidURL(query: string): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  return links.openURL(
    content.getString('care.plan.google.maps.url.android', 'geo:0,0?q={{query}} lab locations', { query }),
  );
}

function openIOSActionSheetWithOptions(mapApps: MapApp[], query: string): void {
  const cancel = Container.getInstance(Ids.Content).getString('common.cancel', 'Cancel');
  // Cancel takes index 0, so the apps are shifted by one: with two apps, index 2 opens mapApps[1].
  // Cancel looks up mapApps[-1], which is undefined, and nothing opens.
  actionSheet.show([cancel, ...mapApps.map(({ name }) => name)], 0, (index) => {
    const app = mapApps[index - 1];
    // Needs its own catch: the choice comes after the sheet was shown, when the promise watched by
    // followLab may long have settled.
    if (app) openMapApp(app, query).catch((error) => log.error('The map app did not open', error));
  });
}
