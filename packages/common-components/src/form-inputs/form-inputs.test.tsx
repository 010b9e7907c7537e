import { fireEvent, screen } from '@testing-library/react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { StatefulSelectInput } from './stateful-select-input';
import { Username } from './username';

const box = (name: string) => screen.getByRole('checkbox', { name });

test('a single choice whose value is false shows as chosen, and follows a press at once', async () => {
  await renderScreen(
    <StatefulSelectInput isSingleChoice options={[true, false]} identity={(yes) => yes} title={String} value={false} />,
  );
  expect(box('false')).toBeChecked();
  await press(box('true'));
  expect(box('true')).toBeChecked();
  expect(box('false')).not.toBeChecked();
});

test('several choices are compared by content, and a new one goes to the end', async () => {
  const onValueChange = jest.fn();
  await renderScreen(
    <StatefulSelectInput
      options={['a', 'b']}
      identity={(id) => ({ id })}
      title={String}
      value={[{ id: 'b' }]}
      onValueChange={onValueChange}
    />,
  );
  await press(box('a'));
  await press(box('b'));
  expect(onValueChange.mock.calls).toEqual([[[{ id: 'b' }, { id: 'a' }]], [[{ id: 'a' }]]]);
});

async function rename(from: string, to: string) {
  if (!screen.queryByDisplayValue(from)) await press(screen.getByText(from));
  fireEvent.changeText(screen.getByDisplayValue(from), to);
  await settle(() => fireEvent(screen.getByDisplayValue(to), 'submitEditing'));
}

test('the account holder’s name is refused with a digit, and stored without its blanks', async () => {
  await logIn('ana');
  await renderScreen(<Username memberName="Ana" />);
  await rename('Ana', 'Ana 2');
  await rename('Ana 2', ' Ana O’Neil ');
  expect(screen.getByText("Ana O'Neil")).toBeOnTheScreen();
  expect(Container.getInstance(Ids.UserProvider).userName).toBe("Ana O'Neil");
});

test('the account holder’s name that was not saved stays in its field, and can be sent again', async () => {
  await logIn('ana');
  const mend = backend.fail('PATCH /main/api/v2/users/me');
  await renderScreen(<Username />);
  await rename('Ana Rivera', 'Ana Lind');
  expect(screen.getByText(/went wrong/)).toBeOnTheScreen();
  mend();
  await settle(() => fireEvent(screen.getByDisplayValue('Ana Lind'), 'submitEditing'));
  expect(screen.queryByText(/went wrong/)).toBeNull();
  expect(screen.getByText('Ana Lind')).toBeOnTheScreen();
});

test('a child’s name that was not saved comes back, with the failure', async () => {
  await logIn('ana');
  backend.fail('PATCH /main/api/v2/members');
  await renderScreen(<Username memberName="Leo" memberId="leo" />);
  await rename('Leo', 'Leon');
  expect(screen.getByDisplayValue('Leo')).toBeOnTheScreen();
  expect(screen.getByText(/went wrong/)).toBeOnTheScreen();
});
