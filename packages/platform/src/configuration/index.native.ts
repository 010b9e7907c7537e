import Constants from 'expo-constants';
import type { BuildConfiguration } from './types';

export const buildConfiguration: BuildConfiguration = { ...Constants.expoConfig?.extra?.configuration };
