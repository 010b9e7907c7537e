import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { isPDFContent } from '#/utils/src/files/pdf';

const LONGEST_LABEL = 25;
const KEPT_AT_EACH_END = 11;

/** What a bare link of a message reads: a shared file by its title, a long address by its two ends. */
export function getToUrlLabelCallback(contentType: string | undefined, attachmentTitle: string | undefined) {
  return (link: string, kind: string): string => {
    if (!link) return link;
    if (isAttachment(link, contentType)) {
      return attachmentTitle || Container.getInstance(Ids.Content).getString('zelkmd.text-message.attachment') || link;
    }
    if (kind === 'email' || link.length <= LONGEST_LABEL) return link;
    return `${link.slice(0, KEPT_AT_EACH_END)}...${link.slice(-KEPT_AT_EACH_END)}`;
  };
}

export function isAttachment(link: string, contentType: string | undefined): boolean {
  const uploads = configuration.get('ZELK_UPLOAD_BUCKET');
  const uploadHost = configuration.get('ZELK_UPLOAD_STORAGE_HOST');
  const shared = configuration.get('ZELK_PUBLIC_BUCKET');
  const sharedHost = configuration.get('ZELK_PUBLIC_STORAGE_HOST');
  // Each ends in a slash, so that a foreign host which only begins like ours doesn't pass.
  const folders = [
    `https://${uploads}.${uploadHost}/`,
    `https://${uploadHost}/${uploads}/`,
    `https://${sharedHost}/${shared}/shared-with-patient/`,
  ];
  return isPDFContent(contentType) || folders.some((folder) => link.startsWith(folder));
}
