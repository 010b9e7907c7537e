import { getLastStoredVersion, getVersion, setLastStoredVersion } from '#/utils/src/version/version';

/** Resolves with whether the app was updated since somebody was last logged in. */
export async function rememberVersion(): Promise<boolean> {
  const version = getVersion();
  if ((await getLastStoredVersion()) === version) return false;
  await setLastStoredVersion(version);
  return true;
}
