import { api } from '#/drelmpy-http-api-client/src/api';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getVersion } from '#/utils/src/version/version';

const logger = createLogger('app/src/utils/binary-sync/check-required-update-status');

/** Whether the backend has stopped serving this version. A backend that doesn't answer in time locks nobody out. */
export async function checkRequiredUpdateStatus(): Promise<boolean> {
  try {
    return isNewer(await api.gosv(5000), getVersion());
  } catch (error) {
    logger.warn('failed to fetch gosv', error);
    return false;
  }
}

let early: Promise<boolean> | undefined;

/** For the first welcome screen, which shows no buttons before it knows: the answer can come while the app loads. */
export function askForRequiredUpdate(): void {
  early = checkRequiredUpdateStatus();
}

/** The answer that the loader asked for serves one screen. A later one asks again. */
export function takeRequiredUpdateStatus(): Promise<boolean> {
  const answer = early ?? checkRequiredUpdateStatus();
  early = undefined;
  return answer;
}

/** False also for a text that is no version, "5.2.0". */
function isNewer(required: string | undefined, installed: string): boolean {
  const [wanted, present] = [required, installed].map((version) => readVersion(version));
  if (!wanted || !present) return false;
  const length = Math.max(wanted.length, present.length);
  for (let index = 0; index < length; index += 1) {
    const difference = (wanted[index] ?? 0) - (present[index] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}

function readVersion(version = ''): number[] | undefined {
  return /^\s*\d+(\.\d+)*\s*$/.test(version) ? version.split('.').map(Number) : undefined;
}
