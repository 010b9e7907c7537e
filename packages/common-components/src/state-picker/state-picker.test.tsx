import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { US_STATES } from '#/wire/src/states';
import { FormsStatePicker } from './forms-state-picker';
import { runStatePickerConfirmation } from './run-state-picker-confirmation';

const REGION = 'PATCH /main/api/v2/chats/*/last_visit/region';

beforeEach(() => logIn('ana'));

async function approve(state: string): Promise<void> {
  await press(await screen.findByText(state, {}, { timeout: 10_000 }));
  await press(screen.getByTestId('wheelpicker-submit'));
}

async function confirm() {
  const settled = jest.fn();
  await renderScreen(null);
  await settle(() => runStatePickerConfirmation('chat-new').then(settled));
  return settled;
}

function Form() {
  const [state, setState] = useState('');
  const [isLeft, setLeft] = useState(false);
  if (isLeft) return null;
  return (
    <>
      <FormsStatePicker
        options={US_STATES}
        value={state}
        placeholder="State"
        onItemApproved={({ value }) => setState(value)}
      />
      <Text onPress={() => setLeft(true)}>Leave</Text>
    </>
  );
}

test('a form’s field shows the code of the state that is chosen on the wheel', async () => {
  await renderScreen(<Form />);
  await press(screen.getByText('State'));
  await approve('New York');
  expect(await screen.findByText('NY')).toBeTruthy();
  expect(openScreens()).toEqual([TEST_ROUTE]);
});

test('a form’s wheel opens at the state that the member is in', async () => {
  await renderScreen(<Form />);
  await press(screen.getByText('State'));
  await press(await screen.findByTestId('wheelpicker-submit', {}, { timeout: 10_000 }));
  expect(await screen.findByText('MA')).toBeTruthy();
});

test('a form that is gone before the member’s state is known opens no wheel', async () => {
  await renderScreen(<Form />);
  fireEvent.press(screen.getByText('State'));
  fireEvent.press(screen.getByText('Leave'));
  await settle();
  expect(openScreens()).toEqual([TEST_ROUTE]);
});

test('after a state without clinicians the member goes on only with another', async () => {
  const settled = await confirm();
  await approve('Hawaii');
  await press(screen.getByText('Continue'));
  await press(screen.getByText('Hawaii'));
  await approve('Ohio');
  expect(backend.requests(REGION)).toHaveLength(1);
  await press(screen.getByText('Continue'));
  expect(backend.requests(REGION).at(-1)?.body).toEqual({ selected_state: { value: 'OH', display: 'Ohio' } });
  expect([settled.mock.calls, openScreens()]).toEqual([[[true]], [TEST_ROUTE]]);
});

test('any other failure offers another try', async () => {
  const settled = await confirm();
  backend.fail(REGION, 500, { times: 1 });
  await approve('Ohio');
  await settle(() => fakeAlerts.press('Try again'));
  expect(settled).toHaveBeenCalledWith(true);
});

test('leaving the sheet gives false, and a late success closes no other screen', async () => {
  const settled = await confirm();
  const release = backend.hold(REGION);
  await approve('Ohio');
  await settle(() => NavService.back());
  await settle(() => NavService.navigate(Routes.UpdateZelk));
  await release();
  expect([settled.mock.calls, openScreens()]).toEqual([[[false]], [TEST_ROUTE, Routes.UpdateZelk]]);
});
