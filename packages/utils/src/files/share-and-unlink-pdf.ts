import { device } from '#/platform/src/device';
import { files } from '#/platform/src/files';
import { random } from '#/platform/src/random';
import { sharing } from '#/platform/src/sharing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { resetAtLogout } from '../async/session-scope';

const logger = createLogger('utils/src/files/share-and-unlink-pdf');

const SHARED = `${files.cacheFolder}/shared`;
const MINUTE = 60_000;

/**
 * Shares a document under its name and never fails. The document may hold health data, so no copy stays on the phone,
 * also when nothing came of the sharing.
 */
export async function shareAndUnlinkPDF(
  base64Data: string,
  filePath: string,
  { filename = 'document' }: { filename?: string } = {},
): Promise<void> {
  const folder = `${SHARED}/${random.uuid()}`;
  const path = `${folder}/${toFileName(filename)}`;
  try {
    // What an earlier run of the app left behind.
    await files.remove(SHARED);
    await files.writeBase64(path, base64Data);
    await sharing.shareFile(path, 'application/pdf');
  } catch (error) {
    logger.error('Error while sharing or unlinking file:', error);
  }
  await remove(filePath);
  // On Android the other app reads the document after the sheet has closed.
  if (device.os === 'android') setTimeout(() => remove(folder), MINUTE);
  else await remove(folder);
}

resetAtLogout(() => void remove(SHARED));

async function remove(path: string): Promise<void> {
  try {
    await files.remove(path);
  } catch (error) {
    logger.error('Error while sharing or unlinking file:', error);
  }
}

/** Phones take a path as an address, in which more characters mean something than in a file's name. */
function toFileName(title: string): string {
  return title.replace(/[/\\:?#%[\]|^]/g, ' ').replace(/(\.pdf)?$/i, '.pdf');
}
