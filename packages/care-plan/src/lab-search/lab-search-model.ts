import { isAxiosError } from 'axios';
import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';
import {
  EMPTY_ERROR,
  geocodeErrorProcessor,
  type LocationError,
} from '#/common-components/src/location-selector/location-errors';
import { getStatus } from '#/http-client/src/get-status';
import { location } from '#/platform/src/location';
import type { MapPosition } from '#/platform/src/map/types';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import { autoComplete, fetchLocations, type PlaceSuggestion, reverseGeocode } from './lab-queries';
import { DISTANCES, distanceThatFinds, labsWithin, measureDistances, type NearbyLab } from './nearby-labs';

const log = createLogger('care-plan/src/lab-search/lab-search-model');

const TYPING_PAUSE = 350;
const SHORTEST_QUERY = 3;

const NOTHING_FOUND: LocationError = { type: 'empty', message: 'ipc.lab_search.no_providers_found' };

/** Finds laboratories around a place, and places for what is typed. It belongs to one screen. */
export class LabSearchModel {
  suggestions: PlaceSuggestion[] = [];
  isSuggesting = false;
  /** Around which was searched last. */
  place: { description: string; position: MapPosition } | undefined = undefined;
  labs: NearbyLab[] = [];
  isSearching = false;
  /** In miles. */
  distance = 10;
  selected: NearbyLab | undefined = undefined;
  error = EMPTY_ERROR;
  showsLabs = false;
  showsMap = false;

  private pause: ReturnType<typeof setTimeout> | undefined;
  private readonly typed = new NewestRun();
  private readonly searches = new NewestRun();

  constructor() {
    makeObservable(this, {
      suggestions: observableRef,
      isSuggesting: observable,
      place: observableRef,
      labs: observableRef,
      isSearching: observable,
      distance: observable,
      selected: observableRef,
      error: observableRef,
      showsLabs: observable,
      showsMap: observable,
      shownLabs: computed,
      changeText: action,
      focusField: action,
      choose: action,
      chooseDistance: action,
      toggleMap: action,
    });
  }

  get shownLabs(): NearbyLab[] {
    return labsWithin(this.labs, this.distance);
  }

  readonly changeText = (text: string): void => {
    clearTimeout(this.pause);
    const isNewest = this.typed.start();
    this.error = EMPTY_ERROR;
    if (text.length < SHORTEST_QUERY) {
      this.suggestions = [];
      this.isSuggesting = false;
      return;
    }
    this.pause = setTimeout(() => void this.suggest(text, isNewest), TYPING_PAUSE);
  };

  private async suggest(text: string, isNewest: () => boolean): Promise<void> {
    runInAction(() => (this.isSuggesting = true));
    try {
      const suggestions = await autoComplete(text);
      if (isNewest()) runInAction(() => (this.suggestions = suggestions));
    } catch (error) {
      log.warn('No places were found for what was typed', error);
      if (isNewest())
        this.fail({ type: 'error', message: messageOf(error, 'ipc.lab_search.default_autocomplete_error') });
    } finally {
      if (isNewest()) runInAction(() => (this.isSuggesting = false));
    }
  }

  /** Suggestions take the place of the laboratories. */
  readonly focusField = (): void => {
    this.showsLabs = false;
  };

  readonly searchAroundMe = async (): Promise<void> => {
    const isNewest = this.searches.start();
    runInAction(() => {
      this.isSearching = true;
      this.error = EMPTY_ERROR;
    });
    try {
      if ((await location.request()) !== 'granted') throw new Error('PERMISSION_DENIED');
      const { coords } = await location.getPosition({ highAccuracy: false, timeout: 10_000 });
      const position = { latitude: coords.latitude, longitude: coords.longitude };
      if (!isNewest()) return;
      runInAction(() => (this.place = { description: 'Your Location', position }));
      void this.describe(position);
      await this.search();
    } catch (error) {
      if (isNewest()) this.fail(geocodeErrorProcessor(error));
    }
  };

  /** The search doesn't wait for the address of the place. */
  private async describe(position: MapPosition): Promise<void> {
    const description = await reverseGeocode(position).catch(() => undefined);
    if (description && this.place?.position === position) runInAction(() => (this.place = { description, position }));
  }

  /** Around the present place, also once more after a failure. */
  readonly search = async (): Promise<void> => {
    if (!this.place) return;
    const isNewest = this.searches.start();
    runInAction(() => {
      Object.assign(this, { isSearching: true, error: EMPTY_ERROR, labs: [], selected: undefined });
    });
    try {
      const labs = measureDistances(await fetchLocations(this.place.position), this.place.position);
      if (!isNewest()) return;
      const distance = distanceThatFinds(labs);
      runInAction(() => {
        Object.assign(this, { labs, isSearching: false, showsLabs: true, showsMap: true });
        if (distance === undefined) this.error = NOTHING_FOUND;
        else this.distance = distance;
      });
    } catch (error) {
      log.error('The laboratories were not loaded', error);
      if (isNewest()) {
        this.fail({ type: 'searchError', message: messageOf(error, 'ipc.lab_search.default_provider_error') });
      }
    }
  };

  chooseDistance(distance: number): void {
    this.distance = distance;
    this.error = this.labs.length > 0 && this.shownLabs.length === 0 ? NOTHING_FOUND : EMPTY_ERROR;
  }

  /** The one that is chosen already is let go. */
  choose(lab: NearbyLab | undefined): void {
    this.selected = lab === this.selected ? undefined : lab;
  }

  toggleMap(): void {
    this.showsMap = !this.showsMap;
  }

  dispose(): void {
    clearTimeout(this.pause);
    this.typed.drop();
    this.searches.drop();
  }

  private fail(error: LocationError): void {
    runInAction(() => {
      this.error = error;
      this.isSearching = false;
    });
  }
}

export const distanceWheel = DISTANCES.map((value) => ({ value, label: `${value} miles` }));

/** A service that never answered is told apart from one that refused. */
function messageOf(error: unknown, message: TextKey): TextKey {
  const isOffline = isAxiosError(error) && getStatus(error) === undefined;
  return isOffline ? 'ipc.lab_search.network_error' : message;
}
