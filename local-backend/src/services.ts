/*
 * Connects the parts of the backend when this module is first loaded, then lists the services to
 * be mounted. The statements before the list hand functions and cards down to folders that use
 * them later, so that those folders need not import the ones above them. The effects of this
 * wiring live in the other modules: in their listener collections, in the `sendables` array and in
 * what `prepareChats` and `followObstacles` were given. An entry of the list pairs a path with its
 * routes, as `accountsService` does, so a new service has to be both imported and listed here.
 */
import { carePlanControl } from './care-plan/care-plan-control';
import { carePlanService } from './care-plan/care-plan-service';
import { carePlanDocumentsService } from './care-plan/documents';
import { prepareChats } from './chats/chat';
import { sendables } from './clinician/sendables';
import { clock } from './core/clock';
import type { LocalService } from './core/service';
import { preparedChats } from './dialogue/prepared-chats';
import { identityCheckControl, identityCheckService } from './identity-check/identity-check-service';
import { answerListeners, askAnew } from './prescribing/medicine-check';
import { holdAgainstRecords, keepFreeVisitsFree } from './prescribing/take-back';
import { lossListeners, recordListeners } from './profile/health-records';
import { accountClientService } from './services/account-client/account-client-service';
import { accountsService } from './services/accounts/accounts-service';
import { analyticsControl } from './services/analytics/analytics-control';
import { analyticsService } from './services/analytics/analytics-service';
import { assetsService } from './services/assets/assets-service';
import { cardProcessorService } from './services/card-processor/card-processor-service';
import { clinicalSearchService } from './services/clinical-search/clinical-search-service';
import { firstGenerationSearchService } from './services/clinical-search/first-generation-service';
import { contentControl } from './services/content/content-control';
import { contentService } from './services/content/content-service';
import { controlService } from './services/control/control-service';
import { eligibilityService } from './services/eligibility/eligibility-service';
import { flagControl } from './services/flags/flag-control';
import { flagService } from './services/flags/flag-service';
import { flowManagerService } from './services/flow-manager/flow-manager-service';
import { googleServicesService } from './services/google-services/google-services-service';
import { identityService } from './services/identity/identity-service';
import { liveControl } from './services/live/live-control';
import { liveService } from './services/live/live-service';
import { logControl, logService } from './services/logs/log-service';
import { chatControl } from './services/main-backend/chat-control';
import { mainBackendService } from './services/main-backend/main-backend-service';
import { mapsService } from './services/maps/maps-service';
import { medicalChatService } from './services/medical-chat/medical-chat-service';
import { messagingService } from './services/messaging/messaging-service';
import { pagesService } from './services/pages/pages-service';
import { tokenPagesService } from './services/pages/token-pages';
import { patientService } from './services/patient/patient-service';
import { syncControl } from './services/patient/sync-control';
import { paymentControl } from './services/payments/payment-control';
import { paymentsService } from './services/payments/payments-service';
import { peopleControlService } from './services/people-control/people-control-service';
import { clinicianControl } from './services/phone-frame/clinician-control';
import { panelCards } from './services/phone-frame/panel-cards';
import { phoneFrameService } from './services/phone-frame/phone-frame-service';
import { prescribeMeService } from './services/prescribe-me/prescribe-me-service';
import { pushControl } from './services/pushes/push-control';
import { regionService } from './services/region/region-service';
import { treatmentControl } from './services/treatments/treatment-control';
import { uploadsService } from './services/uploads/uploads-service';
import { videoControl } from './services/video/video-control';
import { videoService } from './services/video/video-service';
import { goOnWithOrders, tellOfObstacle } from './treatments/clinician-review';
import { followObstacles } from './treatments/parcels';

// What the lower folders get from above.
prepareChats(() => preparedChats(clock.now()));
// The cards go into the array that `sendables` already is, so a module that imported it earlier
// sees them as well. A module body runs once, which keeps the cards from being added twice; the
// same push inside a function called for each new backend would repeat them. The spread matters
// too: without it the array would get one list as a single element.
sendables.push(...panelCards);

// What follows from a changed health record, from the question before a medicine, and for an order that has to wait.
recordListeners.add(holdAgainstRecords).add(keepFreeVisitsFree);
// Health records report a loss to whoever is registered, without knowing the medicine check.
// Losses have a collection of their own, so the two functions added above are not called through
// this one.
lossListeners.add(askAnew);
// The medicine check both supplies `askAnew` and owns these listeners: it asks, and what is to
// happen after an answer is registered here. Without this line `goOnWithOrders` would not learn of
// answers through them, and the orders would have to be taken up some other way.
answerListeners.add(goOnWithOrders);
// Here a function is passed to a function, not added to a collection. Parcels and the clinician's
// review are in the same folder, and joining them here spares parcels an import of the review for
// this purpose.
followObstacles(tellOfObstacle);

/** One folder and one line a service. */
export const services: LocalService[] = [
  accountClientService,
  accountsService,
  analyticsControl,
  analyticsService,
  assetsService,
  cardProcessorService,
  carePlanControl,
  carePlanDocumentsService,
  carePlanService,
  chatControl,
  clinicalSearchService,
  clinicianControl,
  contentControl,
  contentService,
  controlService,
  eligibilityService,
  firstGenerationSearchService,
  flagControl,
  flagService,
  flowManagerService,
  googleServicesService,
  identityCheckControl,
  identityCheckService,
  identityService,
  liveControl,
  liveService,
  logControl,
  logService,
  mainBackendService,
  mapsService,
  medicalChatService,
  messagingService,
  pagesService,
  patientService,
  paymentControl,
  paymentsService,
  peopleControlService,
  phoneFrameService,
  prescribeMeService,
  pushControl,
  regionService,
  syncControl,
  tokenPagesService,
  treatmentControl,
  uploadsService,
  videoControl,
  videoService,
];
