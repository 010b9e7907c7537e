/*
 * Checks both modes of the button list, once opened through its route and once rendered directly.
 */
import { screen } from '@testing-library/react-native';
import { Routes } from '#/services/src/routes';
import { press, renderRoute, renderScreen } from '#/testing/src/render';
import { ButtonList } from './button-list';

const [never, daily] = [
  { id: 1, label: 'Never' },
  { id: 2, label: 'Daily' },
];

test('in single choice the first press counts, and there is no submit button', async () => {
  const onDone = jest.fn();
  await renderRoute(Routes.ButtonList, { title: 'Habits', buttons: [never, daily], submitTitle: 'Send', onDone });
  await press(await screen.findByText('Daily'));
  await press(screen.getByText('Never'));
  // The single call carries the first press only, and `selected` is still false because single
  // choice marks nothing.
  expect(onDone.mock.calls).toEqual([[{ ...daily, selected: false }]]);
  // A second match would mean that the drawer also shows the route's title.
  expect(screen.getAllByText('Habits')).toHaveLength(1);
  expect(screen.queryByText('Send')).toBeNull();
});

test('in multiple choice a press toggles, and the whole list is handed back once', async () => {
  const onDone = jest.fn();
  await renderScreen(<ButtonList isMultiSelect buttons={[never, daily]} onDone={onDone} />);
  // Two presses on Never cancel out, one on Daily stays, and the second Accept must not call
  // again.
  for (const text of ['Never', 'Daily', 'Never', 'Accept', 'Accept']) await press(screen.getByText(text));
  const list = [
    { ...never, selected: false },
    { ...daily, selected: true },
  ];
  expect(onDone.mock.calls).toEqual([[list]]);
});
