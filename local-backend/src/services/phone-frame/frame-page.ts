/*
 * Renders the page that shows the app in an iframe, with the panels in a column beside it. The
 * iframe starts with `data-src` and no `src`, so the app is not asked for while its build is being
 * followed. The script at the end listens to `/app-build`: “progress” updates the number of
 * modules, and “end” closes the stream and gives the iframe its address. The cover over the phone
 * goes away when the app has loaded. Scripts in the panels use the same iframe and its `data-src`.
 */
import { html } from 'hono/html';
import { fontFaces } from '../assets/fonts';
import { startedLook } from '../pages/looks';
import { loginsPanel } from './logins-panel';
import { steeringPanel } from './steering-panel';

/** What stands beside the phone, from the top. Each is a `section` with an `h2`. */
const panels = [steeringPanel, loginsPanel];

/** The phone is as high as the window allows, and stays in place while the panels scroll. */
export function framePage(app: string) {
  // Supplies the name, font and colours for this page. The button's colour is also passed on as
  // `--accent`, which the styles of the steering panel use.
  const look = startedLook();
  // In a window 700px high the phone gets min(864, 668) = 668px and margins of 16px; at 1000px it
  // gets 864px and 68px. The 10px border counts in the size, which leaves 390 by 844px for the
  // app. An `EventSource` connects again by itself, so `onopen` has to undo the text of `onerror`,
  // and “end” has to close it or the build would be followed anew. The listener for `load` is set
  // before `src` and runs once: a later reload would find no cover to remove.
  return html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${look.name} at phone size</title>
        <link rel="icon" href="data:," />
        <style>
          ${fontFaces(look.font)}
          :root { --accent: ${look.button}; --phone-height: min(864px, 100dvh - 32px); --margin: calc((100dvh - var(--phone-height)) / 2); }
          body { margin: 0; display: flex; flex-wrap: wrap; justify-content: center; align-items: start; gap: 0 48px;
            background: #e8ecf0; color: ${look.ink}; font: 16px/24px ${look.font}, system-ui, sans-serif; }
          h1, h2, h3, p, ul, dl, dd { margin: 0; padding: 0; }
          h1, h2, h3 { font-weight: 600; }
          h1 { font-size: 28px; line-height: 34px; }
          h2 { font-size: 20px; }
          h3 { font-size: 16px; }
          code { font: inherit; font-weight: 600; user-select: all; }

          main { position: sticky; top: var(--margin); margin: var(--margin) 0; box-sizing: border-box; width: 410px;
            height: var(--phone-height); overflow: hidden; border: 10px solid #1d2430; border-radius: 36px; background: #fff; }
          iframe { display: block; width: 100%; height: 100%; border: 0; }
          #building { position: absolute; inset: 0; display: grid; place-content: center; justify-items: center; gap: 8px;
            padding: 20px; background: #fff; text-align: center; }
          #building progress { width: 200px; accent-color: ${look.button}; }
          #modules { min-height: 24px; font-variant-numeric: tabular-nums; }

          aside { display: grid; gap: 16px; width: 380px; max-width: 100vw; box-sizing: border-box; padding: var(--margin) 0; }
          section { display: grid; gap: 8px; }
          .cards { display: grid; gap: 8px; list-style: none; }
          .cards li { padding: 12px 16px; border-radius: 8px; background: #fff; }
          .cards p, .cards dt { color: #525c64; font-size: 14px; }
          .cards dl div { display: grid; grid-template-columns: 80px 1fr; }

          @media (max-width: 860px) { body { flex-direction: column; align-items: center; } main { position: relative; top: 0; } }
          @media (max-width: 450px) {
            main { width: 100%; height: 100dvh; margin: 0; border: 0; border-radius: 0; }
            aside { padding: 20px; }
          }
        </style>
      </head>
      <body>
        <main>
          <iframe data-src="${app}" title="The app" allow="camera; microphone; geolocation; clipboard-write"></iframe>
          <div id="building">
            <h2 id="state" aria-live="polite">Building the app</h2>
            <progress aria-labelledby="state"></progress>
            <p id="modules"></p>
            <p>The first start takes a minute or two.<br />Later ones are quicker.</p>
          </div>
        </main>
        <aside>
          <h1>${look.name} on this machine</h1>
          <p>Everything medical here is made up for showing the app. None of it is advice.</p>
          ${panels.map((panel) => panel())}
        </aside>
        <script>
          const frame = document.querySelector('iframe');
          const build = new EventSource('/app-build');
          const say = (id, text) => { document.getElementById(id).textContent = text; };
          build.onopen = () => say('state', 'Building the app');
          build.onerror = () => say('state', 'Stopped. Run npm start again.');
          build.addEventListener('progress', ({ data }) => say('modules', Number(data).toLocaleString('en') + ' modules built'));
          build.addEventListener('end', () => {
            build.close();
            frame.addEventListener('load', () => document.getElementById('building').remove(), { once: true });
            frame.src = frame.dataset.src;
          });
        </script>
      </body>
    </html>`;
}
