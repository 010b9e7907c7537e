import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { fetchLaunchdarklyBoolean } from '#/utils/src/feature-flags/read-flag';
import { createLogger } from '#/utils/src/logging/create-logger';
import { handleResult, type IdScanResult } from './scan-record';
import type { ScannedDocument } from './scanned-document';

const log = createLogger('common-components/src/photo-upload/document-scan/scan');

/** Reads a photo ID. Gives an empty record where the scanner can't work, and nothing when the member leaves it. */
export async function scan({ scanBothSides = false } = {}): Promise<Partial<IdScanResult> | undefined> {
  const keepsBothSides = (await fetchLaunchdarklyBoolean('enable-blink-id-scan-both-sides', false)) || scanBothSides;
  if (Container.getInstance(Ids.Vezodadev).featureIsBot) return {};

  const outcome = await launchScreen<ScannedDocument | { error: unknown }>(({ resolve }) => {
    const onError = (error: unknown) => resolve({ error });
    NavService.directNavigate(Routes.DocumentScan, { keepsBothSides, onScanned: resolve, onError });
  }, 'The scan was left').catch(() => undefined);

  if (!outcome) return undefined;
  if ('error' in outcome) {
    log.error('The document was not scanned', outcome.error);
    return {};
  }
  void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.SCAN_ID_SUCCESS);
  return handleResult(outcome);
}
