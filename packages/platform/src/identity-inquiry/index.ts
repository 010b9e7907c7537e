import { isAppEntry, returnToAppEntry } from '../app-entry';
import { buildConfiguration } from '../configuration';
import { fetchAnswered } from '../requests/fetch-answered';
import { isAddress } from '../requests/is-address';
import type { IdentityInquiry, InquiryRequest } from './types';

/** A page of the vendor's lies over the app until it reports how the inquiry ended. */
export const identityInquiry: IdentityInquiry = {
  async start({ template, environment, referenceId, fields, ...outcome }) {
    const service = buildConfiguration.PERSONA_URL;
    if (!isAddress(service)) throw new Error('The identity check has no address');
    const query = new URLSearchParams({ template, environment, 'reference-id': referenceId });
    for (const [name, text] of Object.entries(fields)) query.set(`fields[${name}]`, text);
    const address = `${service}/inquiry?${query}`;
    // A frame doesn't tell that its page failed to load.
    const { ok, status } = await fetchAnswered(address);
    if (!ok) throw new Error(`The identity check did not open: ${status}`);
    showPage(address, outcome);
  },
};

type Outcome = Pick<InquiryRequest, 'onComplete' | 'onCancel' | 'onError'>;

function showPage(address: string, { onComplete, onCancel, onError }: Outcome): void {
  const dialog = Object.assign(document.createElement('dialog'), { ariaLabel: 'Identity check' });
  dialog.style.cssText = DIALOG;
  const frame = Object.assign(document.createElement('iframe'), { src: address, title: 'Identity check' });
  frame.allow = 'camera';
  frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-forms allow-popups');
  frame.style.cssText = 'display: block; width: 100%; height: 100%; border: 0';
  dialog.append(frame);

  const listening = new AbortController();
  const end = (report: () => void) => {
    listening.abort();
    dialog.remove();
    returnToAppEntry();
    report();
  };
  const { signal } = listening;
  window.addEventListener(
    'message',
    ({ source, origin, data }) => {
      if (source !== frame.contentWindow || origin !== new URL(address).origin) return;
      const { inquiry, message }: Record<string, unknown> = { ...data };
      if (inquiry === 'complete') end(onComplete);
      if (inquiry === 'cancel') end(onCancel);
      if (inquiry === 'error') end(() => onError({ message: String(message) }));
    },
    { signal },
  );
  // Back would otherwise reach the app below, which listens to it too.
  window.addEventListener(
    'popstate',
    (event) => {
      event.stopImmediatePropagation();
      // As with a screen, nothing is drawn before the app stands on its own entry again.
      if (isAppEntry(event.state)) end(onCancel);
      else history.forward();
    },
    { signal, capture: true },
  );
  dialog.addEventListener('close', () => end(onCancel), { signal });
  document.body.append(dialog);
  dialog.showModal();
}

/** As wide as the app, which stands in a column in the middle of a wide window. */
const DIALOG = `box-sizing: border-box; width: min(440px, 100vw); max-width: none; height: 100dvh; max-height: none;
  margin: 0 auto; padding: 0; border: 0; background: #fff`;
