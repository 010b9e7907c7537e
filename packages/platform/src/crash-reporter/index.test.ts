import { buildConfiguration } from '#/platform/src/configuration';
import { crashReporter } from './index';

test('a report names the places in the scripts, and nothing else that a stack holds', async () => {
  Object.assign(buildConfiguration, { ZELK_ANALYTICS_URL: 'https://example.com' });
  const fetched = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  const error = new SyntaxError('"I smoke" is not valid');
  const places = [
    '    at draw (https://app.invalid/_expo/tab-1f.js:51:26)',
    'draw@https://app.invalid/_expo/tab-1f.js:51:26',
  ];
  error.stack = [`SyntaxError: ${error.message}`, ...places, '    at https://app.invalid/?token=secret:1:2'].join('\n');
  crashReporter.captureException(error);
  await new Promise((resolve) => setTimeout(resolve, 1500));
  const sent = String(fetched.mock.calls[0]?.[1]?.body);
  expect(JSON.parse(sent)).toMatchObject([{ error: 'SyntaxError', stack: places.join('\n') }]);
  expect(sent).not.toMatch(/smoke|secret/);
});
