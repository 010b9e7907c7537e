import { NavService } from '#/navigation/src/nav-service';
import { fakeNetwork } from '#/platform/src/network/fake';
import { Routes } from '#/services/src/routes';
import { renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { FailedState } from './failed-state';

test.each([
  ['is tried again when the connection is back', () => {}, 1],
  ['waits while another screen lies over it', () => NavService.navigate(Routes.SmallPopupModal, { title: 'Hello' }), 0],
])('what did not load %s', async (_, prepare, tries) => {
  const retry = jest.fn();
  await renderScreen(<FailedState onRetry={retry} />);
  await settle(prepare);
  await settle(() => fakeNetwork.change(true));
  expect(retry).toHaveBeenCalledTimes(tries);
});
