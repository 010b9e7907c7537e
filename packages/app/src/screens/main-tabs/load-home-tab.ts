import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Only the edition's own home tab is fetched. */
export async function loadHomeTab() {
  if (Container.getInstance(Ids.Vezodadev).isZelk) return (await import('../../home-tab/pc-home-tab')).PcHomeTab;
  return (await import('../../partner-home-tab/home-tab-2024')).HomeTab2024;
}
