import { useEffect, useRef, useState } from 'react';
import { AutocompleteLocationSelector } from '#/common-components/src/location-selector/autocomplete-location-selector';
import { SearchEmptyListView } from '#/common-components/src/search/search-empty-list-view';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { PlaceDetails, PlaceSuggestion } from '#/wire/src/search';
import { googleMapsProxy } from './google-maps-proxy';

const log = createLogger('addresses/src/autocomplete-address');

const TYPING_PAUSE = 350;
const SHORTEST_SEARCH = 3;

interface AutocompleteAddressProps {
  placeholder?: string;
  accessibilityLabel?: string;
  /** Unless it is empty the field shows it in place of what was typed. */
  value?: string;
  /** The search of the pharmacies: places are found by their ZIP code too. */
  withPharmacy?: boolean;
  /**
   * For a form, whose first field it isn't: the keyboard stays closed. An address that the search doesn't know can be typed
   * all the same, so nothing is said when none is found.
   */
  takesAnyText?: boolean;
  /** Gets what is typed, and the whole address of a suggestion that was picked. */
  handleChangeAddress?: (text: string) => void;
  handleSelectAddress?: (details: PlaceDetails) => void;
  /** Gets two empty texts while no place is picked. */
  onZipCode?: (zip: string, state: string) => void;
  /** Says whether the place that was picked is being looked up. */
  onSetLoaderAnimation?: (isOn: boolean) => void;
  onCancel?: () => void;
  onSkip?: () => void;
}

/** A field for an address or a place, with suggestions under it. */
export function AutocompleteAddress({
  placeholder,
  withPharmacy = false,
  takesAnyText = false,
  handleSelectAddress,
  onZipCode,
  onSetLoaderAnimation,
  ...field
}: AutocompleteAddressProps) {
  const [suggestions, setSuggestions] = useState<PlaceSuggestion[]>([]);
  const [isSearching, setSearching] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [requests] = useState(() => new NewestRun());
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  /** Whatever the member does next outdates what was asked before. */
  const startOver = () => {
    clearTimeout(pause.current);
    setFailed(false);
    setSearching(false);
    onSetLoaderAnimation?.(false);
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
    setSearching(true);
    pause.current = setTimeout(async () => {
      const found = await googleMapsProxy.autocomplete(text, withPharmacy).catch((error) => {
        log.warn('No addresses were suggested', error);
        return undefined;
      });
      if (!isNewest()) return;
      setSuggestions(found ?? []);
      setFailed(!found && !takesAnyText);
      setSearching(false);
      onZipCode?.('', '');
    }, TYPING_PAUSE);
  };

  const pick = async ({ placeId, description, location }: PlaceSuggestion) => {
    const isNewest = startOver();
    onZipCode?.(location?.zipcode ?? '', location?.state ?? '');
    onSetLoaderAnimation?.(true);
    try {
      const details = await googleMapsProxy.details(placeId);
      if (!isNewest()) return;
      // In this order a form that reads both ends with the street alone.
      field.handleChangeAddress?.(description);
      handleSelectAddress?.(details);
      onZipCode?.(details.address.zipCode ?? location?.zipcode ?? '', details.address.state);
    } catch (error) {
      log.error('The details of an address were not loaded', error);
      if (isNewest()) setFailed(true);
    }
    if (isNewest()) onSetLoaderAnimation?.(false);
  };

  return (
    <AutocompleteLocationSelector
      {...field}
      inputTextPlaceholder={placeholder}
      isAutoFocus={!takesAnyText}
      isInForm={!withPharmacy}
      withPharmacy={withPharmacy}
      emptyView={<SearchEmptyListView />}
      suggestions={suggestions}
      isLoading={isSearching}
      hideSuggestions={(takesAnyText || hasFailed) && suggestions.length === 0}
      error={hasFailed ? 'failed' : undefined}
      onChangeText={search}
      onCancelAutocompleteQueries={() => onZipCode?.('', '')}
      onLocationSelected={pick}
    />
  );
}
