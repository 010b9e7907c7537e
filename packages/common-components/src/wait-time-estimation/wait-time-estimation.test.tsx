/*
 * Renders the widget against a faked backend reply and checks what a person sees. The first test
 * mounts it without and with `onPress`, so one reply has to give both the plain text and the
 * button. The second covers replies that leave nothing to draw.
 */
import { screen } from '@testing-library/react-native';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen } from '#/testing/src/render';
import { WaitTimeEstimation } from './wait-time-estimation';

const CHAT = 'chat-waiting-for-clinician';
const WAIT_TIME = 'GET /main/api/v2/chats/*/get_wait_time';

beforeEach(() => logIn('ana'));

// The button's default text has a line break before the bracket; the text query collapses
// whitespace, so the expected titles are written with one space.
test.each([
  ['15 min', 'Estimated start time: in 15 min', 'Start this visit now instead (15 min wait time)'],
  ['-1', 'Estimated start time: after 9:00 am ET', 'Start this visit now instead (earliest: 9am ET)'],
])('the estimate "%s" as a text and as a button', async (body, text, button) => {
  // Used here with the status 200 to set the reply's body, not to make the request fail.
  backend.fail(WAIT_TIME, 200, { body });
  const onPress = jest.fn();
  await renderScreen(
    <>
      <WaitTimeEstimation chatId={CHAT} />
      <WaitTimeEstimation chatId={CHAT} onPress={onPress} />
    </>,
  );
  expect(screen.getByText(text)).toBeOnTheScreen();
  await press(screen.getByText(button));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each([200, 500])('an empty reply with the status %d draws nothing', async (status) => {
  backend.fail(WAIT_TIME, status, { body: '' });
  await renderScreen(<WaitTimeEstimation chatId={CHAT} testId="wait" />);
  expect(screen.queryByTestId('wait')).toBeNull();
});
