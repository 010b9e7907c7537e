import { createLogger } from '#/utils/src/logging/create-logger';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import type { IdentityVerification } from '#/wire/src/accounts';

const log = createLogger('visit-registration/src/identity-check/poll-verification');

const CHECKS = 4;
const PAUSE = 5000;

interface Question {
  chatId: string | undefined;
  sandbox: boolean | undefined;
  /** Gets the record when the check has passed, nothing when it failed or nobody decided in time. Called once. */
  onVerdict: (passed: IdentityVerification | undefined) => void;
}

/** Asks for the vendor's verdict up to four times. An answer that is already on its way still counts after `stop`. */
export function pollVerification({ chatId, sandbox, onVerdict }: Question): { stop: () => void } {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isStopped = false;

  const check = async (left: number): Promise<void> => {
    const verification = await accountsService.getVerification(chatId, sandbox).catch((error) => {
      log.error('The verdict was not read', error);
      return undefined;
    });
    if (verification?.selfieCheckPassed) onVerdict(verification);
    else if (verification?.selfieCheckPassed === false || left === 1) onVerdict(undefined);
    else if (!isStopped) timer = setTimeout(() => check(left - 1), PAUSE);
  };

  void check(CHECKS);
  return {
    stop() {
      isStopped = true;
      clearTimeout(timer);
    },
  };
}
