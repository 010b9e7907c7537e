import { sharing } from '#/platform/src/sharing';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/services/home/share-zelk');

/** Opens the share sheet with an invitation to the app, in a campaign's own words where the content has them. */
export async function shareZelk(campaign?: string): Promise<void> {
  const content = Container.getInstance(Ids.Content);
  const ofCampaign = (text: string) => campaign && content.getString(runtimeKey(`sharezelk.${text}.${campaign}`), '');
  const body = ofCampaign('emailBody') || content.getLongString('sharezelk.emailBody');
  const link = ofCampaign('url') || content.getString('sharezelk.url');
  try {
    await sharing.share({
      title: ofCampaign('title') || content.getString('sharezelk.title'),
      subject: ofCampaign('subject') || content.getString('sharezelk.subject'),
      message: `${body} ${link}`,
    });
  } catch (error) {
    log.error('Could not share Zelk', error);
  }
}
