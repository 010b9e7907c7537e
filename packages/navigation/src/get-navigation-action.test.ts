/*
 * Checks how a requested screen name is turned into a request for the container that holds it,
 * with the key passed on unchanged.
 */
import { MainScreenTabsMenuRoutes, Routes } from '#/services/src/routes';
import { getNavigationAction } from './get-navigation-action';

const scanId = { wizardName: Routes.AccountWizardScanId };

// "selfie_take" belongs to several wizards. Those marked `sharesNames` match only when
// `wizardName` names them, so without it the request falls through to the selfie wizard. A
// container's own name opens its first screen, as "home_tab" shows.
test.each([
  [MainScreenTabsMenuRoutes.CHATS_TAB, undefined, Routes.MainScreenTabsMenu, 'chats_tab'],
  [Routes.MainScreenTabsMenu, undefined, Routes.MainScreenTabsMenu, 'home_tab'],
  [Routes.ChatUploadImagePreview, { uri: 'a' }, 'uplaod_image_wizard', 'chat_photo_review'],
  ['selfie_take', undefined, Routes.PlexaUploadSelfieWizard, 'selfie_take'],
  ['selfie_take', scanId, Routes.AccountWizardScanId, 'selfie_take'],
  ['selfie_take', { wizardName: Routes.PreshareAccountWizard }, Routes.PreshareAccountWizard, 'selfie_take'],
  [Routes.PreshareAccountWizard, undefined, Routes.PreshareAccountWizard, 'first_screen'],
  ['useremail', undefined, Routes.AccountWizard, 'useremail'],
  ['useremail', scanId, Routes.AccountWizardScanId, 'useremail'],
])('%s with %j opens %s at %s', (name, params, container, screen) => {
  expect(getNavigationAction(name, params, 'k')).toEqual({ name: container, params: { screen, params }, key: 'k' });
});

// No container lists this route, so its parameters aren't nested under `screen`.
test('a screen of the root stack is asked for as it is', () => {
  const params = { chatId: '1' };
  expect(getNavigationAction(Routes.AppChat, params, 'k')).toEqual({ name: Routes.AppChat, params, key: 'k' });
});
