import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { atMost } from '#/utils/src/async/at-most';
import { NewestRun } from '#/utils/src/async/newest-run';
import { loadContentful, newestContent } from '../loader/load-contentful';
import { appendLanguageToUrl } from '../utils/locale/append-language-to-url';

const DOCUMENT = 'document:';

/** How long the member waits for an address before they are told that there is none. */
const LONGEST_WAIT = 3000;

/** Opens the page whose address the content keeps under the key, in the member's language. */
export function openDocument(code: TextKey, options?: ParamsOf<typeof Routes.WebviewCard>): void {
  withAddress(code, (uri) => NavService.navigate(Routes.WebviewCard, { uri, ...options }));
}

/** For a text: the document's address or, while the app has none, a link that finds it when it is pressed. */
export const linkToDocument = (code: TextKey): string => addressOf(code) || `${DOCUMENT}${code}`;

/** Whether this was such a link. Its address is handed over once it is known. */
export function followDocumentLink(link: string, open: (address: string) => unknown): boolean {
  if (!link.startsWith(DOCUMENT)) return false;
  withAddress(link.slice(DOCUMENT.length), open);
  return true;
}

/** Whoever presses again while an address is being looked for gets one document, the last that they asked for. */
const searches = new NewestRun();

function withAddress(code: string, open: (address: string) => unknown): void {
  const isNewest = searches.start();
  const address = addressOf(code);
  if (address) open(address);
  else void findAddress(code, isNewest).then((found) => found && open(found));
}

/**
 * The app brings no addresses along: after an installation they come with the newest content. Nothing when the member has
 * given up.
 */
async function findAddress(code: string, isNewest: () => boolean): Promise<string | undefined> {
  await atMost(LONGEST_WAIT, readNewestContent(code));
  if (!isNewest()) return undefined;
  return addressOf(code) || ((await alertTryAgain()) ? findAddress(code, isNewest) : undefined);
}

async function readNewestContent(code: string): Promise<void> {
  await newestContent();
  if (!addressOf(code)) await loadContentful();
}

function addressOf(code: string): string {
  const content = Container.getInstance(Ids.Content);
  return appendLanguageToUrl(content.getField({ type: 'appStrings', code, name: 'value', defaultValue: '' }));
}
