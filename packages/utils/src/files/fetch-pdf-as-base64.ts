import { files } from '#/platform/src/files';
import { random } from '#/platform/src/random';

export interface FetchedPDF {
  base64Data: string;
  /** Of the temporary file; `shareAndUnlinkPDF` deletes it. */
  filePath: string;
}

export async function fetchPDFAsBase64(url: string): Promise<FetchedPDF> {
  const filePath = `${files.cacheFolder}/${random.uuid()}.pdf`;
  try {
    const { status } = await files.download(url, filePath);
    if (status < 200 || status > 299) throw new Error(`The document could not be fetched: status ${status}`);
    return { base64Data: await files.readBase64(filePath), filePath };
  } catch (error) {
    await files.remove(filePath);
    throw error;
  }
}
