import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getSupportPhone } from '../links/get-support-phone';
import { formatPhone } from '../signup/format-phone';

/** For whoever is older than account holders may be: who can help them. */
export function explainOldestAge(): string | undefined {
  const phone = formatPhone(getSupportPhone(), layoutDirection.isRTL());
  return Container.getInstance(Ids.Content).getString('onboarding.details.oldest_age', undefined, { phone });
}
