import { configuration } from '#/utils/src/configuration/configuration';
import { createLogger } from '#/utils/src/logging/create-logger';
import { readRemoteInfraNamespace } from '../app/remote-infra-namespace';
import { runInitialisers } from './run-initialisers';

const log = createLogger('app/src/initialisers/prepare-services');

export async function prepareServices(): Promise<void> {
  if (configuration.isTrue('ZELK_ALLOW_REMOTE_INFRA_OVERRIDE')) await applyRemoteInfraNamespace();
  runInitialisers();
}

/** Comes before the services' clients, which read their addresses once. */
async function applyRemoteInfraNamespace(): Promise<void> {
  try {
    const namespace = await readRemoteInfraNamespace();
    if (namespace) configuration.setRemoteInfraNamespace(namespace);
  } catch (error) {
    log.error('The infrastructure namespace can not be read', error);
  }
}
