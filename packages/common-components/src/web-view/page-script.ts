/*
 * Builds the JavaScript text that is injected into web pages. The app's values are read when
 * `pageScript` is called and written into the text as literals, so a later change of configuration
 * does not reach a script already built. In the page, the script first replaces
 * `window.postMessage`, then attaches the sign-up help now or on `load`, depending on how far the
 * page is.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';

/**
 * Runs in every page. What a page posts to its own window reaches the app, and the clinic's sign-up page tells people
 * without a clinic number where to get one.
 */
export function pageScript(): string {
  // `JSON.stringify` adds the quotes and escapes, so the value lands in the script as a complete
  // string literal. An empty host turns the sign-up part off.
  const signUpHost = JSON.stringify(configuration.get('ZELK_CLINIC_SIGNUP_HOST') ?? '');
  const accountPages = Container.getInstance(Ids.Vezodadev).getAccountUIServiceUrl() ?? '';
  const numberPage = JSON.stringify(`${accountPages}/orvane-cresh/clinic-number/create`);
  // The closing `true;` gives the injected script a plain value as its result, as
  // react-native-webview advises.
  return `(function () {
  window.postMessage = function (message) {
    window.ReactNativeWebView.postMessage(message);
  };

  function offerClinicNumber() {
    var content = document.getElementById('lb-content');
    if (!content || document.getElementById('redurivore-link')) return;
    var block = document.createElement('div');
    block.id = 'redurivore-link';
    block.style.cssText = 'background-color: #c9d7f5; text-align: center; padding: 10px';
    var heading = document.createElement('h2');
    heading.textContent = "Don't Have a Orvane Clinic Number?";
    var link = document.createElement('a');
    link.textContent = 'Click Here';
    link.href = ${numberPage};
    block.append(heading, link);
    content.append(block);
  }

  function extendSignUp() {
    if (!${signUpHost} || !location.host.includes(${signUpHost})) return;
    document.querySelectorAll('a[target="#vsk_message"]').forEach(function (link) {
      link.addEventListener('click', offerClinicNumber);
    });
  }

  // Android runs this script when the page has loaded already.
  if (document.readyState === 'complete') extendSignUp();
  else window.addEventListener('load', extendSignUp);
})();
true;`;
}
