import { engagement } from '#/platform/src/engagement';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { AppTargets } from '#/services/src/targets/app-targets';

/** Marks whoever comes through that campaign. */
export function louisianaCampaignHandler({ data }: { data?: { louisiana_campaign?: unknown } }): void {
  if (!data?.louisiana_campaign) return;
  void Container.getInstance(Ids.Analytics).trackAppEvent(AppTargets.LOUISIANA_CAMPAIGN_ATTRIBUTION);
  engagement.setCustomUserAttribute('attribution_campaign', 'louisiana_campaign');
}
