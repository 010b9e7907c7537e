import { useEffect, useRef, useState } from 'react';
import { AutocompleteLocationSelector } from '#/common-components/src/location-selector/autocomplete-location-selector';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { PlaceDetails, PlaceSuggestion } from '#/wire/src/search';
import { googleMapsProxy } from './google-maps-proxy';

const log = createLogger('addresses/src/autocomplete-address');

const TYPING_PAUSE = 350;
const SHORTEST_SEARCH = 3;

interface AutocompleteAddressProps {
  value: string;
  accessibilityLabel: string;
  handleChangeAddress: (text: string) => void;
  handleSelectAddress: (details: PlaceDetails) => void;
}

/** A form's field for a street, with suggestions under it. An address that the search doesn't know can still be typed. */
export function AutocompleteAddress({ handleSelectAddress, ...field }: AutocompleteAddressProps) {
  const [suggestions, setSuggestions] = useState<PlaceSuggestion[]>([]);
  const [hasFailed, setFailed] = useState(false);
  const [requests] = useState(() => new NewestRun());
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** Whatever the member does next outdates what was asked before. */
  const startOver = () => {
    clearTimeout(pause.current);
    setFailed(false);
    return requests.start();
  };

  useEffect(
    () => () => {
      clearTimeout(pause.current);
      requests.drop();
    },
    [requests],
  );

  const search = (text: string) => {
    const isNewest = startOver();
    if (text.length < SHORTEST_SEARCH) return setSuggestions([]);
    pause.current = setTimeout(async () => {
      const found = await googleMapsProxy.autocomplete(text).catch((error) => {
        log.warn('No addresses were suggested', error);
        return [];
      });
      if (isNewest()) setSuggestions(found);
    }, TYPING_PAUSE);
  };

  const pick = async ({ placeId }: PlaceSuggestion) => {
    const isNewest = startOver();
    try {
      const details = await googleMapsProxy.details(placeId);
      if (isNewest()) handleSelectAddress(details);
    } catch (error) {
      log.error('The details of an address were not loaded', error);
      if (isNewest()) setFailed(true);
    }
  };

  return (
    <AutocompleteLocationSelector
      {...field}
      isInForm
      suggestions={suggestions}
      hideSuggestions={suggestions.length === 0}
      error={hasFailed ? 'details' : undefined}
      onChangeText={search}
      onLocationSelected={pick}
    />
  );
}
