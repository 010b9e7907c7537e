import { fireEvent, screen } from '@testing-library/react-native';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { Coding } from '#/wire/src/search';
import { fetchAllergenClasses } from '../clinical-search/section-searches';
import type { GenericSearchParams } from './generic-search-params';

async function open(more: Partial<GenericSearchParams<Coding>>) {
  const callbacks = { onSelected: jest.fn(), onCancel: jest.fn() };
  const params: GenericSearchParams<Coding> = {
    title: 'Allergies',
    fetchResults: (query, offset) => fetchAllergenClasses(query, offset, 20),
    itemExtractor: ({ code, display }) => ({ id: code, title: display, isRemovable: true }),
    ...callbacks,
    ...more,
  };
  await logIn('ana');
  await renderRoute(Routes.GenericSearch, params);
  return callbacks;
}

test('picks become chips and empty the field; the back key hands the whole selection back', async () => {
  const eggs = { code: '91930004', display: 'Eggs' };
  const { onCancel } = await open({ isMultiSelect: true, saveLabel: 'Save', selected: [eggs] });
  await press(await screen.findByTestId('option+Latex'));
  expect(screen.queryByText('Eggs')).toBeNull();

  fireEvent.changeText(screen.getByTestId('search_text_input'), 'pea');
  await press(screen.getByTestId('option+Peanuts'));
  expect(screen.getByTestId('search_text_input')).toHaveDisplayValue('');
  await press(screen.getByRole('button', { name: 'Remove Latex' }));

  await settle(handleHardwareBack);
  expect(onCancel.mock.calls).toEqual([[[eggs, expect.objectContaining({ display: 'Peanuts' })]]]);
});

test('a member who finds nothing can pick the catch-all intent', async () => {
  fakeFeatureFlagClient.flags = { 'intent-search-escape-path': true };
  const { onSelected } = await open({});
  await press(await screen.findByText('Can’t find what you’re looking for?'));
  expect(onSelected.mock.calls).toEqual([[[{ id: 261, label: 'Another concern' }]]]);
});

test('a search that failed can be tried again, with and without what was found before', async () => {
  const fetchResults = jest.fn(async (query: string) => [{ code: '1', display: query || 'Latex' }]);
  fetchResults.mockRejectedValueOnce(new Error('offline'));
  await open({ fetchResults });
  await press(await screen.findByText('Try again'));
  await screen.findByText('Latex');

  fetchResults.mockRejectedValueOnce(new Error('offline'));
  fireEvent.changeText(screen.getByTestId('search_text_input'), 'pea');
  await press(await screen.findByText('Try again'));
  expect(await screen.findByText('pea')).toBeOnTheScreen();
  expect(screen.queryByText('Try again')).toBeNull();
});
