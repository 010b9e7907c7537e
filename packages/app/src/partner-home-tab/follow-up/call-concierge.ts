import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { getSupportPhone } from '#/utils/src/links/get-support-phone';
import { openLink } from '#/zelkui/src/links/link-handler';
import { openContentLink } from '../open-content-link';

export function callConcierge(): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.CALL_CONCIERGE);
  const call = (address: string) => openLink(address, { useWebview: false });
  openContentLink('concierge.phone.link', call, `tel:${getSupportPhone()}`);
}
