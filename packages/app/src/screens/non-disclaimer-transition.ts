import { useEffect } from 'react';
import { finalizeOnboarding } from '../services/onboarding/finalize-onboarding';

/** Shows nothing and ends the onboarding: a chat leads here where it has nothing more to ask. */
export function NonDisclaimerTransition() {
  useEffect(() => finalizeOnboarding({ searchOnMount: true }), []);
  return null;
}
