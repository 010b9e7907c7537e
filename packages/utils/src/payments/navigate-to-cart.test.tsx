import { act } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { renderApp } from '#/navigation/src/test/render-app';
import { Routes } from '#/services/src/routes';
import { isCancelled } from '../async/cancelled-error';
import { endSession } from '../async/session-scope';
import { navigateToCart } from './navigate-to-cart';

const Screen = () => <Text>screen</Text>;
const screen = { component: Screen };

async function openCart(flow?: string) {
  await renderApp({ [Routes.AppChat]: screen, [Routes.Payment]: screen });
  const outcome = jest.fn();
  await act(async () => {
    navigateToCart('chat-1', { flow, cart: { total: 5 } }).then(
      (preference) => outcome('paid', preference),
      (error) => outcome(isCancelled(error) ? 'left' : 'failed'),
    );
  });
  const params: Record<string, unknown> & { onDone?: (preference: string) => void } = {
    ...NavService.getCurrentRoute()?.params,
  };
  return { outcome, params };
}

test.each([
  [undefined, 'acute', 'cart'],
  ['data-collection', 'data-collection', 'data_collection'],
])('the flow %p opens the checkout on its track', async (flow, flowName, paymentTrack) => {
  const { outcome, params } = await openCart(flow);
  expect(params).toMatchObject({
    shouldContinueToCheckout: true,
    paymentTrack,
    metadata: { flowName, chatId: 'chat-1', cart: { total: 5 } },
  });
  await act(async () => params.onDone?.('shipping'));
  expect(outcome.mock.calls).toEqual([['paid', 'shipping']]);
});

test('leaving the checkout is told, unless the member has logged out', async () => {
  const first = await openCart();
  await act(async () => NavService.back());
  expect(first.outcome.mock.calls).toEqual([['left']]);

  const second = await openCart();
  await act(async () => {
    endSession();
    NavService.reset(Routes.AppChat);
  });
  expect(second.outcome).not.toHaveBeenCalled();
});
