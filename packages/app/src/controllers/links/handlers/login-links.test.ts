import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { cachedParseUrl } from '../parsed-url';
import { accountCreateInHandler, accountCreateLoggedOutHandler } from './account-create-handlers';
import { chatLinkLoggedOutHandler } from './chat-link-logged-out-handler';
import { emailLoginConfirmationHandler } from './email-login-confirmation-handler';
import { loginWithPasswordHandler } from './login-with-password-handler';
import { commonUrlHandlers } from './sets/common';
import { loggedInUrlHandlers } from './sets/logged-in';
import { loggedOutUrlHandlers } from './sets/logged-out';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
configuration.set('ZELK_IDENTITY_API_URL', 'https://identity.example.com/base');
configuration.set('WEB_APP_UNIVERSAL_LINK_DOMAIN_PRIMARY', 'care.example.com');

const app = 'invalid.zelk.redurivore://';
const names = new Map([
  [emailLoginConfirmationHandler, 'confirms an e-mail'],
  [loginWithPasswordHandler, 'logs in with a password'],
  [accountCreateLoggedOutHandler, 'welcomes'],
  [chatLinkLoggedOutHandler, 'logs in'],
  [accountCreateInHandler, 'signs up'],
]);

test.each([
  ['https://identity.example.com/api/v1/login_email?code=1', ['confirms an e-mail']],
  ['https://care.example.com/login_email?code=1', ['confirms an e-mail']],
  ['https://evil.example/login_email?code=1', []],
  ['ftp://identity.example.com/login_email', []],
  [`${app}login_email?code=1`, ['confirms an e-mail']],
  ['other://login_email?code=1', []],
  [`${app}?login_with_password=true`, ['logs in with a password']],
  [`${app}?login_with_password=1`, []],
  [`${app}?account_create=true`, ['welcomes', 'signs up']],
  [`${app}?launch_chat=true&chat_id=7`, ['logs in']],
  [`${app}?launch_chat=true&chat_id=`, []],
  [`${app}?add_child=true`, ['logs in']],
])('%s', (link, expected) => {
  const handlers = [...commonUrlHandlers, ...loggedOutUrlHandlers, ...loggedInUrlHandlers];
  const applicable = handlers.filter((handler) => handler.isApplicable(link, cachedParseUrl(link)!));
  expect(applicable.flatMap((handler) => names.get(handler) ?? [])).toEqual(expected);
});
