import { keyValueStore } from '#/platform/src/key-value-store';

/** The deployment that testers chose in place of the environment's own; builds for the stores don't look. */
export const readRemoteInfraNamespace = () => keyValueStore.getItem('remoteInfraNamespace');
