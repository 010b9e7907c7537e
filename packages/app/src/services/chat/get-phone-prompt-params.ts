import type { PhonePromptParams } from '#/services/src/contracts/login';
import type { RootState } from '../../store/root-reducer';
import { getState } from '../../store/store-holder';
import { emailConfirmed, emailNotConfirmed, isReady, phoneConfirmed } from '../../store/user/user-selectors';

interface PhonePromptParameters extends Partial<PhonePromptParams> {
  metadata?: { loginFlow?: boolean };
}

/** With what the login wizard asks for a phone number: a member who has confirmed one logs in, others sign up. */
export function getPhonePromptParams(parameters: PhonePromptParameters): Partial<PhonePromptParams> {
  if (parameters.metadata?.loginFlow) {
    return { mode: 'signin', withEmailOption: true, emailMode: 'signin', loginFlow: true, ...parameters };
  }
  const defaults = defaultsFor(getState());
  return defaults ? { ...defaults, ...parameters } : {};
}

function defaultsFor(state: RootState): PhonePromptParams | undefined {
  if (phoneConfirmed(state)) return { mode: 'signin', withEmailOption: false };
  if (emailConfirmed(state)) return { mode: 'signup', withEmailOption: true, emailMode: 'signin' };
  if (emailNotConfirmed(state)) return { mode: 'signup', withEmailOption: true, emailMode: 'signup' };
  return isReady(state) ? { mode: 'signup', withEmailOption: false } : undefined;
}
