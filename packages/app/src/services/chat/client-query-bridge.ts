import { pushNotifications } from '#/platform/src/push-notifications';
import { Container } from '#/services/src/container';
import type { ClientQuery } from '#/services/src/contracts/client-query';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import {
  getLocationPermissionsState,
  getLocationRegistrationState,
  transformToBackend,
  triggerLocationRegistration,
} from '#/utils/src/location/location-permission';
import { createLogger } from '#/utils/src/logging/create-logger';
import { NetworkMessageTypes } from '#/wire/src/chat';
import { closeZelkMd, openZelkMd } from './zelk-md-session';

const log = createLogger('app/src/services/chat/client-query-bridge');

const { ANSWER, CLIENT_QUERY_ANSWER } = NetworkMessageTypes;

type Answer = ReturnType<ClientQuery['message']>;

/** By subtype. What the phone can't tell is answered as null, so that the conversation goes on. */
const queries: Record<string, () => Answer> = {
  async notification() {
    const notificationState = await pushNotifications
      .checkPermission()
      .then(transformToBackend, failed('Failed to get the notification permission'));
    return { type: CLIENT_QUERY_ANSWER, data: { notificationState, support_yes_no_popup: true }, hideFooter: true };
  },
  async location() {
    const locationState = await getLocationPermissionsState().catch(failed('Failed to get location, error'));
    return { type: ANSWER, data: { locationState }, hideFooter: true };
  },
  async 'system-location'() {
    await askForLocation().catch(failed('Failed to get system-location permission, error'));
    return { type: ANSWER, data: { value: 'ok' }, hideFooter: true };
  },
  async 'system-notification'() {
    await pushNotifications.requestPermission().catch(failed('Failed to ask for the notification permission'));
    return { type: ANSWER, data: { value: 'ok' } };
  },
  init_timeout_for_answer: async () => ({ type: ANSWER, hideFooter: true }),
  zelk5c_hidden_message: async () => undefined,
  open_zelkmd: async () => void openZelkMd(),
  close_zelkmd: async () => void closeZelkMd(),
};

export class ClientQueryBridge implements ClientQuery {
  async message({ subtype = 'notification' }: { subtype?: string }): Answer {
    if (Object.hasOwn(queries, subtype)) return queries[subtype]?.();
    log.warn('The server asks for something that the app does not know', undefined, { subtype });
    return undefined;
  }
}

async function askForLocation(): Promise<void> {
  await triggerLocationRegistration();
  const isGranted = (await getLocationRegistrationState()) === 'granted';
  const { LOCATION_PERMISSION_ALLOW, LOCATION_PERMISSION_DENY } = ButtonPressTargets;
  void Container.getInstance(Ids.Analytics).trackButtonPress(
    isGranted ? LOCATION_PERMISSION_ALLOW : LOCATION_PERMISSION_DENY,
  );
}

function failed(message: string): (error: unknown) => null {
  return (error) => {
    log.error(message, error);
    return null;
  };
}
