/**
 * @jest-environment jsdom
 * @jest-environment-options {"url": "https://signup.clinic.test/start"}
 */

import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { configuration } from '#/utils/src/configuration/configuration';
import { pageScript } from './page-script';

// The jsdom address matters: its host, signup.clinic.test, contains the configured clinic.test,
// which switches the sign-up part on.
test('what a page posts reaches the app, and the clinic’s sign-up page offers a clinic number once', () => {
  const postMessage = jest.fn();
  Object.assign(window, { ReactNativeWebView: { postMessage } });
  configuration.set('ZELK_CLINIC_SIGNUP_HOST', 'clinic.test');
  provideService(Ids.Vezodadev, { getAccountUIServiceUrl: () => 'https://account.test' });
  // The script looks for exactly this link target and this container id.
  document.body.innerHTML = '<a target="#vsk_message">Why?</a><div id="lb-content"></div>';

  // Adding a script element with text runs it at once, so the configuration and the service have
  // to be in place before.
  document.head.append(Object.assign(document.createElement('script'), { textContent: pageScript() }));
  window.postMessage('paid');
  expect(postMessage).toHaveBeenCalledWith('paid');

  // The second click finds the block by its id and adds no other.
  const link = document.querySelector('a');
  link?.click();
  link?.click();
  expect([...document.querySelectorAll('#lb-content a')].map((offer) => offer.getAttribute('href'))).toEqual([
    'https://account.test/orvane-cresh/clinic-number/create',
  ]);
});
