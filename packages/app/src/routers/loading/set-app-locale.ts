import { engagement } from '#/platform/src/engagement';
import { updateLocale } from '../../actions/user/user-actions';
import { dispatch } from '../../store/store-holder';

/** Texts, requests and campaigns follow the locale of the user's record. */
export function setAppLocale(locale: string): void {
  engagement.setCustomUserAttribute('appLocale', locale);
  dispatch(updateLocale(locale));
}
