import Constants from 'expo-constants';
import type { BuildConfiguration } from './types';

/** The page may carry a table of its own: one bundle then serves every edition. */
export const buildConfiguration: BuildConfiguration = readFromPage() ?? {
  ...Constants.expoConfig?.extra?.configuration,
};

function readFromPage(): BuildConfiguration | undefined {
  const element = document.getElementById('build-configuration');
  return element?.textContent ? JSON.parse(element.textContent) : undefined;
}
