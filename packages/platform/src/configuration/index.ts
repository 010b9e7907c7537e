import type { BuildConfiguration } from './types';

/** The page may carry a table of its own: one bundle then serves every edition. */
export const buildConfiguration: BuildConfiguration = readFromPage() ?? readFromBundle();

function readFromPage(): BuildConfiguration | undefined {
  const element = document.getElementById('build-configuration');
  return element?.textContent ? JSON.parse(element.textContent) : undefined;
}

/** The module for it takes a while to run, which the first picture waits for. */
function readFromBundle(): BuildConfiguration {
  const { default: Constants }: typeof import('expo-constants') = require('expo-constants');
  return { ...Constants.expoConfig?.extra?.configuration };
}
