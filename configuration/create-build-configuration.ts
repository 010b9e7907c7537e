import type { EditionName } from '#/wire/src/editions';
import type { Edition } from './edition';
import { orvaneCresh } from './editions/orvane-cresh';
import { pravel } from './editions/pravel';
import { wendril } from './editions/wendril';
import { zelk } from './editions/zelk';
import { deployed } from './environments/deployed';
import { local } from './environments/local';
import { shared } from './shared';

/** Names for EDITION. */
export const editions: Record<string, Edition> = {
  zelk,
  pravel,
  'orvane-cresh': orvaneCresh,
  wendril,
} satisfies Record<EditionName, Edition>;

export interface BuildChoice {
  edition: string;
  environment: string;
  /** Address of the local backend, for the environment "local". */
  backend: string;
  /** The build machine's variables; one that bears a build key's name overrules that key. */
  variables: Record<string, string | undefined>;
}

/** The flat table of text values that a build carries. */
export function createBuildConfiguration({ edition, environment, backend, variables }: BuildChoice) {
  const chosen = findEdition(edition);
  const table = {
    ...shared,
    ...(environment === 'local' ? local(backend, edition) : deployed(environment, chosen, variables)),
    ...chosen.values,
    ZELK_BUNDLE_ID: chosen.bundleId,
    ZELK_APPSTORE_ID_ANDROID: chosen.bundleId,
    ZELK_PRODUCTION_SCHEME_PREFIX: zelk.bundleId,
  };
  return { ...table, ...overrules(variables) };
}

export function findEdition(name: string): Edition {
  const edition = editions[name];
  if (!edition) throw new Error(`There is no edition "${name}". Choose one of: ${Object.keys(editions).join(', ')}`);
  return edition;
}

/** ZELK_* and the few other keys of the table; all else on the build machine is none of the app's business. */
function overrules(variables: Record<string, string | undefined>): Record<string, string> {
  return Object.fromEntries(
    Object.entries(variables).filter((entry): entry is [string, string] => BUILD_KEY.test(entry[0]) && !!entry[1]),
  );
}

const BUILD_KEY =
  /^(ZELK_|BR_ZELK_|ACCOUNT_(UI_)?SERVICE_URL$|FLOW_MANAGER_URL$|LAUNCHDARKLY_MOBILE_KEY$|SEGMENT_KEY$|PERSONA_|INSTAMED_ACCOUNT_NAME$|PKR_URL$|(LOGIN|LOGOUT|SIGNUP|REVISED_CANCEL)_URL$|WEB_APP_UNIVERSAL_LINK_DOMAIN_PRIMARY$)/;
