import { isAxiosError } from 'axios';
import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import {
  EMPTY_ERROR,
  geocodeErrorProcessor,
  type LocationError as LabSearchError,
} from '#/common-components/src/location-selector/location-errors';
import { getStatus } from '#/http-client/src/get-status';
import { location } from '#/platform/src/location';
import type { MapPosition } from '#/platform/src/map/types';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import { autoComplete, fetchLocations, type PlaceSuggestion, reverseGeocode } from './lab-queries';
import {
  calculateProviderDistances,
  filterSettings,
  getSmallestFilter,
  type NearbyLab,
  providersWithin,
} from './nearby-labs';

const log = createLogger('care-plan/src/lab-search/lab-search-model');

const TYPING_PAUSE = 350;
const SHORTEST_QUERY = 3;

/** How far the member draws the panel until the map opens or closes. */
export const DRAG = 25;

const NOTHING_FOUND: LabSearchError = { type: 'empty', message: 'ipc.lab_search.no_providers_found' };

interface UserLocation {
  /** In words. */
  description: string;
  location: MapPosition;
}

/** Finds laboratories around a place, and places for what is typed. It belongs to one screen. */
export class LabSearchModelDefaultImplementation {
  suggestions: PlaceSuggestion[] = [];
  autocompleteLoading = false;
  /** Around which was searched last. */
  userLocation: UserLocation | undefined = undefined;
  providerLocations: NearbyLab[] = [];
  loading = false;
  /** In miles. */
  filterSetting = 10;
  markerSelected: NearbyLab | undefined = undefined;
  error = EMPTY_ERROR;
  showLocations = false;
  showMap = false;
  showFilter = false;
  /** Whether the panel follows the finger. */
  shouldUsePanResponder = false;

  private debouncedAutocomplete: ReturnType<typeof setTimeout> | undefined;
  private readonly outstandingAutocompleteQueries = new NewestRun();
  private readonly outstandingLocationQueries = new NewestRun();

  constructor() {
    makeObservable(this, {
      suggestions: observableRef,
      autocompleteLoading: observable,
      userLocation: observableRef,
      providerLocations: observableRef,
      loading: observable,
      filterSetting: observable,
      markerSelected: observableRef,
      error: observableRef,
      showLocations: observable,
      showMap: observable,
      showFilter: observable,
      shouldUsePanResponder: observable,
      filteredProviders: computed,
      changeTextHandler: action,
      autocompleteFocusHandler: action,
      markerSelectedHandler: action,
      firstFilterItemSelectedHandler: action,
      setFilterShown: action,
      toggleMap: action,
      setError: action,
    });
  }

  get filteredProviders(): NearbyLab[] {
    return providersWithin(this.providerLocations, this.filterSetting);
  }

  readonly changeTextHandler = (text: string): void => {
    clearTimeout(this.debouncedAutocomplete);
    const isNewest = this.outstandingAutocompleteQueries.start();
    this.setError(EMPTY_ERROR);
    if (text.length < SHORTEST_QUERY) {
      this.suggestions = [];
      this.autocompleteLoading = false;
      return;
    }
    this.debouncedAutocomplete = setTimeout(() => void this.getAutoCompleteResults(text, isNewest), TYPING_PAUSE);
  };

  private async getAutoCompleteResults(text: string, isNewest: () => boolean): Promise<void> {
    runInAction(() => (this.autocompleteLoading = true));
    try {
      const suggestions = await autoComplete(text);
      if (isNewest()) this.updateSuggestions(suggestions);
    } catch (error) {
      log.warn('No places were found for what was typed', error);
      if (isNewest()) this.setError(autoCompleteErrorProcessor(error));
    } finally {
      if (isNewest()) runInAction(() => (this.autocompleteLoading = false));
    }
  }

  private updateSuggestions(suggestions: PlaceSuggestion[]): void {
    runInAction(() => (this.suggestions = suggestions));
  }

  /** Suggestions take the place of the laboratories. */
  readonly autocompleteFocusHandler = (): void => {
    this.showLocations = false;
  };

  readonly searchAroundMe = async (): Promise<void> => {
    const isNewest = this.outstandingLocationQueries.start();
    runInAction(() => {
      this.loading = true;
      this.error = EMPTY_ERROR;
    });
    try {
      if ((await location.request()) !== 'granted') throw new Error('PERMISSION_DENIED');
      const { coords } = await location.getPosition({ highAccuracy: false, timeout: 10_000 });
      if (isNewest()) await this.geocodeHandler({ latitude: coords.latitude, longitude: coords.longitude });
    } catch (error) {
      if (isNewest()) this.setError(geocodeErrorProcessor(error));
    }
  };

  /** The search doesn't wait for the address of the place. */
  private async geocodeHandler(position: MapPosition): Promise<void> {
    this.updateLocation({ description: 'Your Location', location: position });
    reverseGeocode(position).then(
      (description) => {
        if (description && this.userLocation?.location === position) {
          this.updateLocation({ description, location: position });
        }
      },
      (error) => log.warn('The address of the place was not found', error),
    );
    await this.lookupProviders(position);
  }

  private updateLocation(userLocation: UserLocation): void {
    runInAction(() => (this.userLocation = userLocation));
  }

  readonly retryHandler = (): void => {
    if (this.userLocation) void this.lookupProviders(this.userLocation.location);
  };

  private async lookupProviders(place: MapPosition): Promise<void> {
    const isNewest = this.outstandingLocationQueries.start();
    runInAction(() => {
      Object.assign(this, { loading: true, error: EMPTY_ERROR, providerLocations: [], markerSelected: undefined });
    });
    try {
      const providers = calculateProviderDistances(await fetchLocations(place), place);
      if (isNewest()) this.updateProviders(providers);
    } catch (error) {
      log.error('The laboratories were not loaded', error);
      if (isNewest()) this.setError(providerSearchErrorProcessor(error));
    }
  }

  private updateProviders(providerLocations: NearbyLab[]): void {
    const filterSetting = getSmallestFilter(providerLocations);
    runInAction(() => {
      Object.assign(this, { providerLocations, loading: false, showLocations: true });
      this.toggleMap(true);
      if (filterSetting === undefined) this.setError(NOTHING_FOUND);
      else this.filterSetting = filterSetting;
    });
  }

  firstFilterItemSelectedHandler(filterSetting: number): void {
    this.filterSetting = filterSetting;
    // Where the search brought none at all, no distance changes what is said of it.
    if (this.providerLocations.length) this.error = this.filteredProviders.length ? EMPTY_ERROR : NOTHING_FOUND;
  }

  setFilterShown(isShown: boolean): void {
    this.showFilter = isShown;
  }

  /** The one that is chosen already is let go. */
  markerSelectedHandler(lab: NearbyLab | undefined): void {
    this.markerSelected = lab === this.markerSelected ? undefined : lab;
  }

  toggleMap(showMap: boolean): void {
    this.showMap = showMap;
    if (showMap) this.shouldUsePanResponder = true;
  }

  chevronPressHandler(): void {
    this.toggleMap(!this.showMap);
  }

  setError(error: LabSearchError): void {
    this.error = error;
    this.loading = false;
    this.shouldUsePanResponder = error.type !== '';
  }

  /** Where the panel stands while it is drawn by `dy`. From its limit on the map opens or closes, and the panel is back. */
  followDrag(dy: number): number {
    const isOnItsWay = this.showMap ? dy <= 0 : dy >= 0;
    if (!this.shouldUsePanResponder || !isOnItsWay) return 0;
    if (Math.abs(dy) <= DRAG) return dy;
    this.toggleMap(!this.showMap);
    return 0;
  }

  resetState(): void {
    clearTimeout(this.debouncedAutocomplete);
    this.outstandingAutocompleteQueries.drop();
    this.outstandingLocationQueries.drop();
  }
}

function autoCompleteErrorProcessor(failure: unknown): LabSearchError {
  return { type: 'error', message: messageOf(failure, 'ipc.lab_search.default_autocomplete_error') };
}

function providerSearchErrorProcessor(failure: unknown): LabSearchError {
  return { type: 'searchError', message: messageOf(failure, 'ipc.lab_search.default_provider_error') };
}

/** A service that never answered is told apart from one that refused. */
function messageOf(failure: unknown, message: TextKey): TextKey {
  const isOffline = isAxiosError(failure) && getStatus(failure) === undefined;
  return isOffline ? 'ipc.lab_search.network_error' : message;
}

export const filterWheel = filterSettings.map((value) => ({ value, label: `${value} miles` }));
