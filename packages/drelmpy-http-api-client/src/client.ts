import type { ClientSettings, HttpClient } from '#/http-client/src/create-http-client';
import { defineClient } from '#/http-client/src/define-client';
import { encryptMarkedIds } from './encrypted';

/** What start-up knows of the app and some operations tell the backend. */
export interface AppFacts {
  /** A build for automated runs. */
  isBot: boolean;
  locale: string;
  os: string;
}

const client = defineClient('API client', encryptMarkedIds);
let appFacts: AppFacts | undefined;

export const { getApi } = client;

export function init(settings: ClientSettings, facts: AppFacts): HttpClient {
  appFacts ??= facts;
  return client.init(settings);
}

export const getAppFacts = () => appFacts;
