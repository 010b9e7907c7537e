import { createBuildConfiguration } from '../../../../configuration/create-build-configuration';
import { editions } from '../../../../configuration/editions';
import type { BuildConfiguration } from './types';

const ofEdition = (edition: string): BuildConfiguration =>
  createBuildConfiguration({ edition, environment: 'local', backend: 'http://localhost:4000', variables: {} });

/** The main edition's table, against a local backend; tests change single keys in place. */
export const buildConfiguration: BuildConfiguration = ofEdition('zelk');

/** For tests that look at all of them. */
export const editionNames = Object.keys(editions);

export const fakeConfiguration = {
  /** Takes the whole table of another edition, and undoes earlier changes. */
  switchEdition(edition: string) {
    for (const key of Object.keys(buildConfiguration)) delete buildConfiguration[key];
    Object.assign(buildConfiguration, ofEdition(edition));
  },
  reset() {
    fakeConfiguration.switchEdition('zelk');
  },
};
