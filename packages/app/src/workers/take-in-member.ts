import { engagement } from '#/platform/src/engagement';
import { setStoredLanguage } from '#/utils/src/locale/stored-language';
import { createLogger } from '#/utils/src/logging/create-logger';
import { completeOnboarding } from '../actions/onboarding';
import { writeNow } from '../store/state-writer';
import { dispatch, getState } from '../store/store-holder';
import { getDob, getGender, locale as getLocale, getUsername } from '../store/user/user-getters';
import { isIsraeliUser } from '../store/user/user-selectors';
import { setLanguage } from '../utils/locale/app-language';
import { unfinishedLogin } from '../utils/login/unfinished-login';

const log = createLogger('app/src/workers/take-in-member');

/** Somebody who lacks one of these has to go through the onboarding. */
export function hasCompleteProfile(): boolean {
  const { user } = getState();
  return !!(getGender(user) && getUsername(user) && getDob(user));
}

/** The member may use the app, which speaks their language from now on, and so do the campaigns. */
export function takeInMember(): void {
  dispatch(completeOnboarding(isIsraeliUser(getState())));
  const language = { locale: getLocale(getState().user), gender: getGender(getState().user) };
  setLanguage(language);
  if (language.locale) engagement.setCustomUserAttribute('appLocale', language.locale);
  setStoredLanguage(language).catch((error) => log.error('error saving language', error));
}

/** The next start finds the member in the store. */
export async function keepMember(): Promise<void> {
  if (await writeNow()) await unfinishedLogin.forget();
}
