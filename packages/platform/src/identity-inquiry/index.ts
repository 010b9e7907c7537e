import { isAppEntry, returnToAppEntry } from '../app-entry';
import { buildConfiguration } from '../configuration';
import { network } from '../network';
import { isAddress } from '../requests/is-address';
import type { IdentityInquiry, InquiryRequest } from './types';

/**
 * A page of the vendor's lies over the app until it reports how the inquiry ended. Whether it has loaded can't be known: a
 * frame doesn't tell, and nobody else may read the page. So it stands below a button that closes it.
 */
export const identityInquiry: IdentityInquiry = {
  async start({ template, environment, referenceId, fields, ...shown }) {
    const service = buildConfiguration.PERSONA_URL;
    if (!isAddress(service)) throw new Error('The identity check has no address');
    const query = new URLSearchParams({ template, environment, 'reference-id': referenceId });
    for (const [name, text] of Object.entries(fields)) query.set(`fields[${name}]`, text);
    if (!(await network.isConnected())) throw new Error('The identity check needs a connection');
    showPage(`${service}/inquiry?${query}`, shown);
  },
};

type Shown = Pick<InquiryRequest, 'closeTitle' | 'onComplete' | 'onCancel' | 'onError'>;

function showPage(address: string, { closeTitle, onComplete, onCancel, onError }: Shown): void {
  const dialog = Object.assign(document.createElement('dialog'), { ariaLabel: 'Identity check', tabIndex: -1 });
  dialog.style.cssText = DIALOG;
  const frame = Object.assign(document.createElement('iframe'), { src: address, title: 'Identity check' });
  frame.allow = 'camera';
  frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-forms allow-popups');
  frame.style.cssText = 'width: 100%; height: 100%; border: 0';
  const button = Object.assign(document.createElement('button'), { textContent: closeTitle });
  button.style.cssText = BUTTON;
  dialog.append(button, frame);

  const listening = new AbortController();
  const end = (report: () => void) => {
    listening.abort();
    dialog.remove();
    returnToAppEntry();
    report();
  };
  const { signal } = listening;
  button.onclick = () => end(onCancel);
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
  // The Escape key and Back would otherwise reach the app below, which listens to them too.
  dialog.addEventListener('keydown', (event) => event.stopPropagation());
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
  // The button would take the focus, and the second Enter of somebody in a hurry would press it.
  dialog.focus();
}

/** As wide as the app, which stands in a column in the middle of a wide window. */
const DIALOG = `display: grid; grid-template-rows: auto minmax(0, 1fr); box-sizing: border-box; width: min(440px, 100vw);
  max-width: none; height: 100dvh; max-height: none; margin: 0 auto; padding: 0; border: 0;
  outline: 0; background: #fff`;
/** In the look that the alerts have. */
const BUTTON = `justify-self: start; min-width: 44px; min-height: 44px; padding: 0 20px; border: 0; background: none;
  font: 1rem/1.3 var(--alert-boldFont, system-ui); color: var(--alert-accent, #0a5fd6); cursor: pointer`;
