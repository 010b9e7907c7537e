import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';

/** Shows an order's or a result's PDF. It is shared under the given text's name. */
export function openDocument(uri: string, shareKey: TextKey, analyticsScreenName?: string): void {
  NavService.navigate(Routes.WebviewCard, {
    uri,
    useAndroidEmbeddedPdfViewer: true,
    showShareButton: true,
    showShareButtonTitle: Container.getInstance(Ids.Content).getString(shareKey),
    analyticsScreenName,
  });
}

export const handleReferralPdf = (uri: string): void => openDocument(uri, 'care.plan.imagings.share.title');
