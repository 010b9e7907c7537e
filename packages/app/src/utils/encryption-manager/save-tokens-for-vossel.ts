import { crashReporter } from '#/platform/src/crash-reporter';
import { nativeTokenMirror } from '#/platform/src/native-token-mirror';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import { inTurn } from './in-turn';

const KEY = 'REDURIVORE_ACCOUNTS_TOKENS';
const log = createLogger('app/src/utils/encryption-manager/save-tokens-for-vossel');

/** Starts to hand the app's native code its copy of the main token pair. */
export function saveTokensForVossel(accessToken?: string, refreshToken?: string): void {
  if (!nativeTokenMirror.isAvailable) return;
  const json = JSON.stringify({ accessToken: accessToken ?? null, refreshToken: refreshToken ?? null });
  const span = crashReporter.startTransaction('saveTokensForVossel');
  inTurn(KEY, () => nativeTokenMirror.saveTokens(KEY, json))
    .then((saved) => span.setAttribute('success', saved))
    .catch((error) => {
      log.error('TOKENS: could not save tokens!', error);
      span.recordException(error);
      Container.getInstance(Ids.PerformanceAnalytics).captureException(error);
    })
    .finally(() => span.end());
}

/** Starts to take the copy away. */
export function resetTokensForVossel(): void {
  const span = crashReporter.startTransaction('resetTokensForVossel');
  saveTokensForVossel();
  span.end();
}
