import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { press, renderRoute, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { settleOnce } from '#/utils/src/async/settle-once';

const radio = (name: string) => screen.findByRole('radio', { name });

test('the sheet submits one choice at a time, stays after a failure and leaves after a success', async () => {
  const first = settleOnce<void>();
  const onSubmit = jest.fn().mockReturnValueOnce(first.promise);
  const items = ['Never', 'Daily'].map((title, value) => ({ title, value }));
  await renderRoute(Routes.BottomModal, { title: 'Smoking', items, selected: 'Never', onSubmit });
  await press(await radio('Daily'));
  await press(await radio('Never'));
  await settle(() => first.reject(new Error('offline')));
  expect(await radio('Daily')).toBeChecked();

  await press(await radio('Never'));
  expect(onSubmit.mock.calls).toEqual([[1], [0]]);
  expect(NavService.getCurrentRouteName()).toBe(TEST_ROUTE);
});

test('pills toggle by their value, and the search narrows them without touching the selection', async () => {
  const onSelected = jest.fn();
  const [mother, father, sister] = [
    { key: 'Mother', value: 1 },
    { key: 'Father', value: 2 },
    { key: 'Sister', value: 3 },
  ];
  await renderRoute(Routes.MultiselectModal, {
    title: 'Family history',
    options: [mother, father, sister],
    selected: [{ ...mother }, father],
    saveTitle: 'Save',
    removeTitle: 'Remove',
    onSelected,
    onRemove: jest.fn(),
    onCancel: jest.fn(),
  });
  await press(await radio('Mother'));
  fireEvent.changeText(screen.getByTestId('search_text_input'), 'sis');
  expect(screen.queryByText('Father')).toBeNull();
  await press(await radio('Sister'));
  await press(screen.getByText('Save'));
  expect(onSelected.mock.calls).toEqual([[[father, sister]]]);
});
