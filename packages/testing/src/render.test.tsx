/*
 * Checks that the whole app starts on the expected route with no reported error, and that drawing
 * a single screen is over only when requests set off by earlier replies are answered too.
 */
import { screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { api } from '#/drelmpy-http-api-client/src/api';
import { openScreens } from '#/navigation/src/test/render-app';
import { Routes } from '#/services/src/routes';
import { logIn, reportedErrors } from './app';
import { ORIGIN } from './backend';
import { renderApp, renderScreen } from './render';

afterEach(() => jest.useRealTimers());

test.each([
  ['ana', 'fake', Routes.MainScreenTabsMenu],
  ['', 'fake', Routes.Welcome],
  ['', 'real', Routes.Welcome],
])('the app starts without an error for "%s" on %s timers', async (person, timers, route) => {
  // Comes before the login and the drawing, so that timers started by either are already fake.
  if (timers === 'fake') jest.useFakeTimers();
  if (person) await logIn(person);
  await renderApp();
  expect(openScreens()).toEqual([route]);
  expect(reportedErrors()).toEqual([]);
});

/**
 * The second request goes out only from the effect that runs again once the first reply has set
 * `hasFirst`.
 */
function TwoRequests() {
  const [hasFirst, setHasFirst] = useState(false);
  const [type, setType] = useState<string | null>(null);
  useEffect(() => {
    if (!hasFirst) void api.getHomepage().then(() => setHasFirst(true));
    else void fetch(`${ORIGIN}/assets/intents/Cough.svg`).then(({ headers }) => setType(headers.get('content-type')));
  }, [hasFirst]);
  return <Text>{type}</Text>;
}

test('drawing waits also for the requests that a reply leads to', async () => {
  await logIn('ana');
  await renderScreen(<TwoRequests />);
  // `getByText` doesn't retry, so the type must be drawn by the time `renderScreen` returns.
  expect(screen.getByText(/^image\/svg/)).toBeTruthy();
});
