import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { popupScreens } from '../popup-screens';
import { Themed } from '../test/themed';
import { RetryButtons } from './retry-buttons';

const events: string[] = [];
const note = (name: string) => () => void events.push(`${name} over ${openScreens()?.at(-1)}`);
const send = jest.fn(async () => ({ isSuccess: true as const, payload: undefined }));

const CodeScreen = () => (
  <RetryButtons
    timeout={0}
    phone="+16175550111"
    dialCode="+1"
    mode="signin"
    onSubmitPhoneCallback={send}
    showActivity={note('busy')}
    hideActivity={note('idle')}
    handleResponse={note('response')}
  />
);

test('a double tap sends one code, and a call is offered first', async () => {
  const popups = Object.fromEntries(popupScreens.map(({ name, ...popup }) => [name, popup]));
  await renderApp({ code: { component: CodeScreen }, ...popups }, Themed);

  const resend = screen.getByTestId('phone.confirmation.send_another_code');
  await act(async () => {
    fireEvent.press(resend);
    fireEvent.press(resend);
  });
  expect(send.mock.calls).toEqual([['signin', '', '+16175550111', '+1']]);

  fireEvent.press(screen.getByTestId('phone.confirmation.problem_receiving'));
  await act(async () => fireEvent.press(screen.getByText('phone.confirmation.phone_call_ptompt.button')));
  expect(send).toHaveBeenLastCalledWith('signin', '', '+16175550111', '+1', false, true);
  expect(events).toEqual(Array(2).fill(['busy over code', 'idle over code', 'response over code']).flat());
});
