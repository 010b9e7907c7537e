import type { EditionName } from '#/wire/src/editions';

/** What an edition's build has of its own. */
interface Edition {
  /** Shown below the app's icon. */
  appName: string;
  /** Store identity, and the scheme of the app's own links. */
  bundleId: string;
  /** The colour behind the icon's mark. */
  iconGround: string;
}

/** By the names for EDITION. */
export const editions: Record<EditionName, Edition> = {
  zelk: { appName: 'Zelk', bundleId: 'invalid.zelk.redurivore', iconGround: '#2B8FFF' },
  pravel: { appName: 'Pravel', bundleId: 'invalid.zelk.pravel', iconGround: '#FEFEFE' },
  'orvane-cresh': { appName: 'Orvane Cresh', bundleId: 'invalid.zelk.orvanecresh', iconGround: '#FEFFFF' },
  wendril: { appName: 'Wendril', bundleId: 'invalid.zelk.wendril', iconGround: '#CCF6FF' },
};

export function findEdition(name: string): Edition {
  const found = Object.entries(editions).find(([edition]) => edition === name);
  if (!found) throw new Error(`There is no edition "${name}". Choose one of: ${Object.keys(editions).join(', ')}`);
  return found[1];
}
