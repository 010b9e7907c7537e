import { fakeStoreRating } from '#/platform/src/store-rating/fake';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { requestRateApp } from './rate-app-handler';

test.each([
  [true, ['rate_app_popup_triggered', 'rate_app_popup_displayed']],
  [false, ['rate_app_popup_triggered']],
])('where the store has a rating prompt: %s', async (isAvailable, expected) => {
  const { trackFunnelEvent } = provideService(Ids.Analytics, { trackFunnelEvent: jest.fn() });
  fakeStoreRating.isAvailable = isAvailable;
  requestRateApp('deeplink');
  await new Promise((resolve) => setTimeout(resolve, 0));
  expect(trackFunnelEvent.mock.calls.map(([target]) => target)).toEqual(expected);
});
