/*
 * Passes the app's engagement calls on to the Braze SDK, which is started as the module loads if
 * the build has both keys. Most calls go through unchanged; gender and month of birth are first
 * turned into the values that the SDK takes.
 */
import Braze from '@braze/react-native-sdk';
import { buildConfiguration } from '#/platform/src/configuration';
import type { Engagement } from './types';

// The client drops every call until it is started; a build without these keys leaves it that way.
const { ZELK_BRAZE_API_KEY: apiKey, ZELK_BRAZE_ENDPOINT: endpoint } = buildConfiguration;
if (apiKey && endpoint) Braze.initialize(apiKey, endpoint);

export const engagement: Engagement = {
  changeUser: (id) => Braze.changeUser(id),
  addAlias: (value, label) => Braze.addAlias(value, label),
  logCustomEvent: (name, properties) => Braze.logCustomEvent(name, properties),
  setEmail: (email) => Braze.setEmail(email),
  setFirstName: (name) => Braze.setFirstName(name),
  setPhoneNumber: (phone) => Braze.setPhoneNumber(phone),
  setGender: (gender) => Braze.setGender(genderOf(gender)),
  setDateOfBirth: (year, month, day) => {
    // July is 7, and MONTHS[6] is 7. A month of 0 or 13 finds nothing, and the date is then not
    // sent at all. The lookup also narrows a plain number to the twelve that the SDK's type
    // allows.
    const known = MONTHS[month - 1];
    if (known) Braze.setDateOfBirth(year, known, day);
  },
  setCustomUserAttribute: (name, value) => Braze.setCustomUserAttribute(name, value),
  registerPushToken: (token) => Braze.registerPushToken(token),
  requestImmediateDataFlush: () => Braze.requestImmediateDataFlush(),
  refreshContentCards: () => Braze.requestContentCardsRefresh(),
  // Reads what the SDK already holds. A refresh returns no cards itself; new ones reach the
  // listeners below.
  getContentCards: () => Braze.getCachedContentCards(),
  addContentCardsListener: (listener) => Braze.addListener(Braze.Events.CONTENT_CARDS_UPDATED, listener),
  logContentCardImpression: (id) => Braze.logContentCardImpression(id),
  logContentCardPressed: (id) => Braze.logContentCardClicked(id),
  logContentCardDismissed: (id) => Braze.logContentCardDismissed(id),
};

const MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12] as const;

function genderOf(gender: string | null) {
  if (!gender) return null;
  // Matches exact lower-case words only: "female" is found, while "Female" counts as OTHER. An
  // empty text was already turned into null above.
  return { male: Braze.Genders.MALE, female: Braze.Genders.FEMALE }[gender] ?? Braze.Genders.OTHER;
}
