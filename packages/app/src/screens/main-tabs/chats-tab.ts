/*
 * Chooses between two chats tabs and imports only the chosen one. A partner edition gets the visit
 * intake tab without a look at the flag; elsewhere the flag decides, with `false` as its default.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { readFlag } from '#/utils/src/feature-flags/read-flag';
import { isPartner } from '#/wire/src/editions';
import { lazyScreen } from '#/zelkui/src/lazy-load-screen-proxy/lazy-screen';

/** One of the two chats tabs, chosen when it is first shown. */
export const ChatsTab = lazyScreen(async () => {
  const edition = Container.getInstance(Ids.Vezodadev).getPartnerType();
  return isPartner(edition) || readFlag('enable-visit-intake-chats-tab', false)
    ? (await import('../../chats-tab/visits/chats-tab-visit-intake')).ChatsTabVisitIntake
    : (await import('../../chats-tab/main-edition/chat-tab-zidiru')).ChatTabZidiru;
});
