import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '../logging/create-logger';
import { openDeeplinkInCurrentEnv } from './open-deeplink-in-current-env';

const log = createLogger('utils/src/links/open-membership-landing-page');

/** The content names the page that offers the membership; where it names none, nothing opens. */
export function openMembershipLandingPage(): void {
  const link = Container.getInstance(Ids.Content).getField({
    type: 'config',
    code: 'membership.zelkmd.landingPageUrl',
    name: 'textValue',
    defaultValue: '',
  });
  if (link) openDeeplinkInCurrentEnv(link).catch((error) => log.warn('The membership page did not open', error));
}
