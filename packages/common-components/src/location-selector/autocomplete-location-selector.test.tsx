import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { PlaceSuggestion } from '#/wire/src/search';
import { AutocompleteLocationSelector } from './autocomplete-location-selector';
import { createClient } from './maps-client';

const onLocationSelected = jest.fn();

function AddressSearch() {
  const [suggestions, setSuggestions] = useState<PlaceSuggestion[]>([]);
  const [error, setError] = useState('');
  const search = async (searchTerm: string) => {
    try {
      const { client } = createClient('/google-maps-proxy');
      const { data } = await client.post('/autocomplete', { searchTerm, limit: 5, types: ['address'] });
      setSuggestions(data.results);
      setError('');
    } catch {
      setError('failed');
    }
  };
  return <AutocompleteLocationSelector {...{ suggestions, error, onLocationSelected }} onChangeText={search} />;
}

const type = (text: string) => settle(() => fireEvent.changeText(screen.getByLabelText(/Search by address/), text));
const firstSuggestion = () => screen.queryByTestId('autocomplete_suggestion_0');

beforeEach(async () => {
  await logIn('ana');
  await renderScreen(<AddressSearch />);
});

test('suggestions come with the third character, and none opens again after a pick', async () => {
  await type('bo');
  expect(firstSuggestion()).toBeNull();
  await type('bos');
  const release = backend.hold('POST /maps');
  await type('bost');
  await press(screen.getByTestId('autocomplete_suggestion_0'));
  await release();

  expect(screen.getByDisplayValue(onLocationSelected.mock.calls[0][0].description)).toBeOnTheScreen();
  expect(firstSuggestion()).toBeNull();
  expect(screen.queryByText(/No results found/)).toBeNull();
});

test('a failed search is repeated with the same text, whose signs mean nothing', async () => {
  backend.fail('POST /maps', 500, { times: 1 });
  await type('bos(');
  await press(screen.getByText('Try again'));
  expect(screen.queryByText(/Uh oh/)).toBeNull();
});
