import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { isPartner } from '#/wire/src/editions';

/** The partners' chats stand on light ground, also where their palette has a dark colour for the chat. */
export function hasLightChat(): boolean {
  return isPartner(Container.getInstance(Ids.Vezodadev).getPartnerType());
}
