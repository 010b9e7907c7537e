/*
 * Wraps a title and some content into a whole HTML document, with the look's font, and its colours
 * as CSS variables. The content sits between the optional brand and a hidden message for lost
 * connections. A script in the head reports the page's address to a window that embeds it, and
 * holds back forms until the backend has answered. Other pages rely on the class names styled
 * here, such as choices, quiet and error, and their own scripts can call tellApp, because a
 * top-level const is visible to later scripts of the same document.
 */
import { html } from 'hono/html';
import { fontFaces } from '../assets/fonts';
import { type PageLook, startedLook } from './looks';

/**
 * Marked as escaped already, so it goes into another html template unchanged, whereas a plain
 * string such as the title is escaped there.
 */
type Html = ReturnType<typeof html>;

/**
 * All of it is optional, and so is the object itself: a call with title and content alone gives an
 * English page with the brand on top.
 */
interface PageOptions {
  /**
   * Left out, it is worked out by startedLook at each call, not once when the module loads.
   */
  look?: PageLook;
  /** Off where the app's header shows the same brand just above. */
  showsBrand?: boolean;
  /** Of the content: "es". */
  language?: string;
}

/** A small page at phone size, with controls like the app's. */
export function page(
  title: string,
  content: Html,
  { look = startedLook(), showsBrand = true, language = 'en' }: PageOptions = {},
): Html {
  // The first submit is stopped, and a HEAD request goes to the page's own address. Any answer
  // counts as a connection, even an error status, because fetch rejects only when none arrives.
  // Then requestSubmit sends the form again with the button that was pressed, and this second
  // submit event passes because isConnected is true by then. Without that flag the form would ask
  // forever. A second tap during the request is dropped by isAsking. After a failure isConnected
  // is still false, so the next try asks again, and the typed values stay in place.
  return html`<!doctype html>
    <html lang="${language}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <script>
          // Nobody but the app may hear it: an address can hold a login. Published pages name the app's origin here.
          const tellApp = (message) => parent.postMessage(message, location.ancestorOrigins?.[0] ?? '*');
          // A browser doesn't tell the app where a page that it embeds has gone.
          if (parent !== window) tellApp({ type: 'page-address', url: location.href, referrer: document.referrer });
          // Without a connection the browser would show a page of its own in place of what was typed.
          let [isAsking, isConnected] = [false, false];
          addEventListener('submit', async (event) => {
            const { target, submitter, defaultPrevented } = event;
            if (isConnected || defaultPrevented) return;
            event.preventDefault();
            if (isAsking) return;
            isAsking = true;
            isConnected = await fetch(location.href, { method: 'HEAD' }).then(() => true, () => false);
            isAsking = false;
            const offline = document.getElementById('offline');
            offline.hidden = isConnected;
            if (isConnected) target.requestSubmit(submitter);
            else offline.scrollIntoView({ block: 'center' });
          });
        </script>
        <style>
          ${fontFaces(look.font)}
          :root { --button: ${look.button}; --link: ${look.link}; --ink: ${look.ink}; --line: #767f86; --error: #b3261e; }
          * { box-sizing: border-box; }
          body { margin: 0; background: #fff; color: var(--ink); font: 16px/24px ${look.font}, system-ui, sans-serif; }
          main { max-width: 430px; margin: 0 auto; padding: 24px 20px; }
          .brand { font-size: 20px; font-weight: 600; margin: 0 0 32px; }
          h1 { font-size: 28px; line-height: 34px; font-weight: 600; margin: 0 0 8px; }
          h2 { font-size: 18px; font-weight: 600; margin: 0 0 4px; }
          p { margin: 0 0 24px; }
          a { color: var(--link); }
          form { display: grid; gap: 16px; margin: 24px 0; }
          label, legend, small { display: block; font-size: 13px; line-height: 18px; }
          label, legend { margin-bottom: 8px; padding: 0; }
          input:not([type='radio']) { width: 100%; height: 48px; padding: 0 16px; border: 1px solid var(--line); border-radius: 8px;
            background: #fff; color: inherit; font: inherit; }
          input.code { font-size: 24px; letter-spacing: 0.4em; text-align: center; }
          :focus-visible { outline: 2px solid var(--button); outline-offset: 2px; }
          input:not([type='radio']):focus { outline: 2px solid var(--button); outline-offset: -1px; }
          fieldset { border: 0; margin: 0; padding: 0; }
          .choices { display: grid; grid-template-columns: 1fr 1fr; gap: 8px; }
          .choices label { display: flex; align-items: center; gap: 8px; min-height: 48px; margin: 0; padding: 0 16px;
            border: 1px solid var(--line); border-radius: 8px; font: inherit; }
          .choices label:has(:checked) { border-color: var(--button); box-shadow: inset 0 0 0 1px var(--button); }
          .choices input { accent-color: var(--button); width: 24px; height: 24px; margin: 0; }
          .button, button { display: grid; place-items: center; min-height: 48px; width: 100%; border: 0; border-radius: 6px;
            background: var(--button); color: #fff; font: inherit; font-weight: 600; text-decoration: none; cursor: pointer; }
          .quiet { background: none; color: var(--button); box-shadow: inset 0 0 0 1px var(--button); }
          .ways { display: grid; grid-template-columns: 1fr 1fr; margin: 24px 0 0; }
          .ways a { display: grid; place-items: center; min-height: 44px; color: inherit; text-decoration: none;
            box-shadow: inset 0 -1px var(--line); }
          .ways a[aria-current] { font-weight: 600; box-shadow: inset 0 -3px var(--button); }
          .error { margin: 0; padding: 12px 16px; border-radius: 8px; background: #fdeceb; color: var(--error); }
          .aside { text-align: center; margin: 0; }
          .aside a { display: inline-block; padding: 10px 4px; font-weight: 600; }
          iframe { width: 100%; height: 80vh; border: 0; }
        </style>
      </head>
      <body>
        <main>
          ${showsBrand ? html`<p class="brand">${look.name}</p>` : ''}
          ${content}
          <p id="offline" class="error" role="alert" hidden>Nothing was sent. Check your connection, and try again.</p>
        </main>
      </body>
    </html>`;
}
