import { act } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { Container } from '#/services/src/container';
import type { WebFlowSpec } from '#/services/src/contracts/web-flows-registry';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideService } from '#/services/src/testing/provide-service';
import { triggerWebflow } from './trigger-webflow';
import { WEB_FLOWS } from './web-flow-names';
import { WebFlowsRegistry } from './web-flows-registry';

const registry = new WebFlowsRegistry();
const trackFunnelEvent = jest.fn();
Container.registerProvider(Ids.WebFlowsRegistry, () => registry);

const { ED_ASSESSMENT } = WEB_FLOWS;
const call = jest.fn();
const flowActions: WebFlowSpec['flowActions'] = {
  done: {
    callback: (payload) => {
      NavService.back();
      return payload;
    },
    isTerminating: true,
  },
  reload: { callback: () => registry.triggerFlow(ED_ASSESSMENT, true) },
  broken: {
    callback: () => {
      throw new Error('no such chat');
    },
  },
  default: { callback: call },
};

const Blank = () => null;
const post = (message: unknown) =>
  act(async () => {
    const params = NavService.getCurrentRoute()?.params;
    if (!params || !('onMessage' in params) || typeof params.onMessage !== 'function') throw new Error('no page');
    params.onMessage({ data: typeof message === 'string' ? message : JSON.stringify(message) });
  });

async function open() {
  let outcome: Promise<unknown> = Promise.resolve('not opened');
  await act(async () => {
    outcome = triggerWebflow(ED_ASSESSMENT);
  });
  return { outcome };
}

beforeEach(async () => {
  trackFunnelEvent.mockClear();
  registry.registerFlow(ED_ASSESSMENT, async () => ({
    source: { uri: 'https://pages.invalid/ed' },
    flowActions,
    analyticsScreenName: 'web_flow',
  }));
  const screens = { [Routes.Homepage]: { component: Blank }, [Routes.WebviewCard]: { component: Blank } };
  const { analytics } = await renderApp(screens);
  provideService(Ids.Analytics, { ...analytics, trackFunnelEvent });
});

test('a page ends its flow with the result of a terminating action, also when that closes the page', async () => {
  const { outcome } = await open();
  await post('tel:911');
  await post({ action: 'constructor' });
  await post({ action: 'broken' });
  expect(call.mock.calls).toEqual([['tel:911'], ['{"action":"constructor"}']]);
  await post({ action: 'done', payload: { isEligible: true } });
  await expect(outcome).resolves.toEqual({ isEligible: true });
  expect(openScreens()).toEqual([Routes.Homepage]);
  expect(trackFunnelEvent).toHaveBeenCalledTimes(1);
});

test('whoever waits for a page that starts anew gets the outcome of the new one', async () => {
  const { outcome } = await open();
  await post({ action: 'reload' });
  expect(openScreens()).toEqual([Routes.Homepage, Routes.WebviewCard]);
  await post({ action: 'done', payload: 'second' });
  await expect(outcome).resolves.toBe('second');
  expect(trackFunnelEvent).toHaveBeenCalledTimes(1);
});

test('a page that is closed ends its flow with nothing', async () => {
  const { outcome } = await open();
  await act(async () => NavService.back());
  await expect(outcome).resolves.toBeUndefined();
});

test('a flow that can not be opened keeps nobody waiting', async () => {
  registry.registerFlow(ED_ASSESSMENT, () => Promise.reject(new Error('WebFlow url is not defined')));
  await expect(triggerWebflow(ED_ASSESSMENT)).rejects.toThrow('not defined');
  await expect(triggerWebflow('unknown')).resolves.toBeUndefined();
  expect(() => registry.triggerFlow('unknown')).toThrow('could not find flow getter');
  expect(openScreens()).toEqual([Routes.Homepage]);
});
