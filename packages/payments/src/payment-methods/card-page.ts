import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getLang } from '#/utils/src/locale/get-lang';

/**
 * The page on which members of a partner's edition enter a card. The card is typed in a frame of the processor's; the
 * page tells the app what comes of it: "Cancelled", or `{"Token":"…","ExpDate":"0427"}`.
 */
export function createCardPage(): string {
  const content = Container.getInstance(Ids.Content);
  const title = content.getString('payments.add_payment_method', '');
  return `<!doctype html>
<html lang="${inMarkup(content.locale)}">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${inMarkup(title)}</title>
<style>html, body, iframe { display: block; width: 100%; height: 100%; margin: 0; border: 0 }</style>
<iframe title="${inMarkup(title)}" src="${inMarkup(getFrameAddress(content.locale))}"></iframe>
<script>${SCRIPT}</script>`;
}

/** A browser runs it because the policy in public/index.html names its hash. */
const SCRIPT = `
  const [frame] = document.getElementsByTagName('iframe');
  const post = (text) =>
    window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*');
  addEventListener('message', ({ data, origin, source }) => {
    // Whatever the frame is led to, or embeds itself, could post a card too.
    if (source !== frame.contentWindow || origin !== new URL(frame.src).origin) return;
    if (data === 'Cancelled') post(data);
    else if (data?.Token) post(JSON.stringify({ Token: data.Token, ExpDate: data.ExpDate }));
  });
`;

function getFrameAddress(locale: string): string {
  const configuration = Container.getInstance(Ids.Vezodadev);
  const address = new URL(configuration.cardFrameUrl ?? 'about:blank');
  address.searchParams.set('account', configuration.getInstamedAccountName() ?? '');
  address.searchParams.set('lang', getLang(locale));
  return address.href;
}

const inMarkup = (text: string) => text.replace(/[&<"]/g, (character) => `&#${character.charCodeAt(0)};`);
