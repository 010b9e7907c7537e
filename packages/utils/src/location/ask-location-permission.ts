import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { keyValueStore } from '#/platform/src/key-value-store';
import { location } from '#/platform/src/location';
import { Status } from '#/platform/src/permissions/status';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { DisclaimerTargets } from '#/services/src/targets/disclaimer-targets';
import { inThisSession } from '#/utils/src/async/session-scope';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getEditionRules } from '../editions/edition-rules';
import { findPosition } from './find-position';

const log = createLogger('utils/src/location/ask-location-permission');
const STORED_ANSWER = 'DID_ACCEPT_LOCATION';

/**
 * Asks for the location in the app's own words, where the edition does, and tells the patient service what is known. Nobody
 * waits for that: whoever has checked in wants to get to their chat.
 */
export async function tryAskLocationPermissionAndUpdate(): Promise<void> {
  const isSameSession = inThisSession();
  try {
    await askLocationPermission();
    if (isSameSession()) void updateUserLocationInSFIfAble();
  } catch (error) {
    log.error('Error handling ', error);
  }
}

export async function updateUserLocationInSFIfAble(): Promise<void> {
  const coords = (await findPosition())?.coords;
  log.info('updating sf location');
  try {
    await patientService.updateUserPatientProfile({
      zelk5CRecentLocationLatitude: coords?.latitude,
      zelk5CRecentLocationLongitude: coords?.longitude,
    });
  } catch (error) {
    log.warn('error writing location to SF', error);
  }
}

/** Whoever has answered once is not asked again, unless it was a yes that was taken back in the phone's settings. */
async function askLocationPermission(): Promise<void> {
  if (!getEditionRules().asksForLocation || (await location.check()) === Status.granted) return;
  const answer = await keyValueStore.getItem(STORED_ANSWER);
  if (answer && answer !== Status.granted) return;
  const accepted = await openPopup();
  if (accepted === undefined) return;
  await keyValueStore.setItem(STORED_ANSWER, accepted ? await location.request() : 'skipped');
}

/** Nothing when the popup went away without an answer. */
function openPopup(): Promise<boolean | undefined> {
  const content = Container.getInstance(Ids.Content);
  const body = content.getLongString('location.popup.message');
  void Container.getInstance(Ids.Analytics).trackDisclaimerView(DisclaimerTargets.SHARE_YOUR_LOCATION, body ?? '');
  const canSkip = ld.readFlag('enable-location-skip-button', false);
  return launchScreen<boolean>((accepted) => {
    const answer = (isAccepted: boolean) => (close: () => void) => {
      accepted.resolve(isAccepted);
      close();
    };
    NavService.navigate(Routes.PopupModal, {
      body,
      primaryButtonTitle: content.getString(canSkip ? 'location.popup.accept' : 'common.continue'),
      onPressPrimary: answer(true),
      ...(canSkip && {
        secondaryButtonTitle: content.getString('location.popup.decline'),
        onPressSecondary: answer(false),
      }),
      bodyTextAlignment: 'center',
      showClose: false,
      enableBackdropPress: false,
    });
  }, 'canceled location popup').catch(() => undefined);
}
