import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderScreen } from '#/testing/src/render';
import { useWaitTime } from './use-wait-time';

const ESTIMATE = 'GET /patient/api/v1/estimated-wait-time';

const WaitTime = () => <Text>{useWaitTime().getAvailableSectionText()}</Text>;

test.each([
  ['whole minutes', { totalWaitTimeLowerBound: 12.7, totalWaitTimeUpperBound: 20.2 }, /\b12\D+20 min/],
  ['no estimate when half of it is missing', { totalWaitTimeLowerBound: 12.7 }, 'Open now'],
  ['no estimate when it is null', { totalWaitTimeLowerBound: null, totalWaitTimeUpperBound: null }, 'Open now'],
])('members read %s', async (_, body, text) => {
  await logIn('ana');
  backend.fail(ESTIMATE, 200, { body });
  const release = backend.hold(ESTIMATE);
  await renderScreen(<WaitTime />);
  expect(screen.getByText(/^Checking/)).toBeTruthy();
  await release();
  expect(screen.getByText(text)).toBeTruthy();
});
