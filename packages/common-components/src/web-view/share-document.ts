/*
 * Downloads a PDF, hands it to the share sheet and reports failures in a popup. `isAwaited` is
 * asked again after each wait that matters, so a person who has left sees neither the sheet nor
 * the popup. Where the file is not handed on to `shareAndUnlinkPDF`, it is removed here.
 */
import { NavService } from '#/navigation/src/nav-service';
import { files } from '#/platform/src/files';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { fetchPDFAsBase64 } from '#/utils/src/files/fetch-pdf-as-base64';
import { shareAndUnlinkPDF } from '#/utils/src/files/share-and-unlink-pdf';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('common-components/src/web-view/share-document');

export interface SharedDocument {
  address: string;
  /**
   * Becomes the shared file's name: "Lab results" ends up as "Lab results.pdf". An empty one
   * counts as none.
   */
  title?: string;
}

/** Offers a PDF to the phone's other apps, unless nobody waits for it any more once it is there. */
export const shareDocument = oneRunAtATime(async ({ address, title }: SharedDocument, isAwaited: () => boolean) => {
  try {
    const { base64Data, filePath } = await fetchPDFAsBase64(address);
    // The `await` in the return keeps a rejected share inside this `try`, so it is reported below.
    if (base64Data && isAwaited())
      return await shareAndUnlinkPDF(base64Data, filePath, { filename: title || undefined });
    // Reached with an empty document or when nobody waits. Removing comes before the throw, so
    // that an empty download leaves no file either.
    await files.remove(filePath);
    if (!base64Data) throw new Error('The document is empty');
  } catch (error) {
    log.error('A document could not be shared', error);
    if (isAwaited()) showFailure();
  }
});

function showFailure(): void {
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('care.plan.tests.bottom.sheet.view.lab.results.error'),
    primaryButtonTitle: content.getString('common.okay'),
    onPressPrimary: (close: () => void) => close(),
  });
}
