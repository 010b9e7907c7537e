import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { openDeeplinkInCurrentEnv } from '#/utils/src/links/open-deeplink-in-current-env';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/services/payments/open-membership-landing-page');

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
