import { keyValueStore } from '#/platform/src/key-value-store';
import { configuration } from '#/utils/src/configuration/configuration';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/debug/backend-addresses');

/** The services that an employee can point elsewhere. */
export const BACKENDS = [
  { id: 'url', label: 'Main backend', setting: 'ZELK_API_URL', storedAs: '@@DRELM/API_URL' },
  { id: 'identity', label: 'Identity service', setting: 'ZELK_IDENTITY_API_URL', storedAs: '@@DRELM/IDENTITY_API_URL' },
  { id: 'zoriv', label: 'Payments service', setting: 'ZELK_ZORIV_URL', storedAs: '@@DRELM/ZORIV_URL' },
] as const;

type Backend = (typeof BACKENDS)[number];

export type BackendAddresses = Partial<Record<Backend['id'], string>>;

let buildDefaults: BackendAddresses | undefined;

/** Once a run. Only the main backend's stored address comes back by itself. */
export async function setUpBackendAddresses(): Promise<void> {
  if (buildDefaults) return;
  buildDefaults = Object.fromEntries(BACKENDS.map(({ id, setting }) => [id, configuration.get(setting)]));
  const [main] = BACKENDS;
  const stored = await readStored(main);
  if (stored) configuration.set(main.setting, stored);
}

export async function readBackendAddresses(): Promise<BackendAddresses> {
  const read = async (backend: Backend) => [
    backend.id,
    (await readStored(backend)) || configuration.get(backend.setting),
  ];
  return Object.fromEntries(await Promise.all(BACKENDS.map(read)));
}

/** An empty address stands for the build's own. Clients that exist already keep the one that they were made with. */
export function applyBackendAddresses(addresses: BackendAddresses): void {
  for (const { id, setting, storedAs } of BACKENDS) {
    const address = addresses[id] || buildDefaults?.[id] || '';
    configuration.set(setting, address);
    keyValueStore.setItem(storedAs, address).catch((error) => log.warn('An address was not stored', error));
  }
}

async function readStored({ storedAs }: Backend): Promise<string | null> {
  try {
    return await keyValueStore.getItem(storedAs);
  } catch (error) {
    log.warn('A stored address can not be read', error);
    return null;
  }
}
