import type { LoginAlert } from '#/services/src/contracts/login';

export interface CodeProblem {
  text: string | undefined;
  /** The code was not to blame: the same one may be sent once more. */
  canRepeat: boolean;
  /** The one that was sent. */
  code?: string;
}

interface Refusal {
  error?: string;
  alert?: LoginAlert;
}

/** What to say below a code that did not get through. */
export function getCodeProblem({ error, alert }: Refusal, invalidCode: string | undefined): CodeProblem {
  // During a login the service says the same of an unknown number, which the alert therefore speaks of.
  if (error === 'not_valid') return { text: invalidCode, canRepeat: false };
  return { text: alert?.message ?? alert?.title, canRepeat: error !== 'expired' && error !== 'existing' };
}
