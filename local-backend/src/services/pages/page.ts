import { html } from 'hono/html';

type Html = ReturnType<typeof html>;

export interface PageLook {
  /** The brand's name, at the top. */
  name: string;
  /** Buttons and links; white text on it stays readable. */
  accent: string;
  ink: string;
  ground: string;
}

export const plainLook: PageLook = { name: 'Zelk', accent: '#146BCE', ink: '#00406B', ground: '#F3F8FD' };

/** A small page at phone size. */
export function page(title: string, content: Html, look = plainLook, language = 'en'): Html {
  return html`<!doctype html>
    <html lang="${language}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <script>
          // A browser doesn't tell the app where a page that it embeds has gone.
          if (parent !== window) parent.postMessage({ type: 'page-address', url: location.href }, '*');
        </script>
        <style>
          :root { --accent: ${look.accent}; --ink: ${look.ink}; --ground: ${look.ground}; --line: #8a9aa6; --error: #b3261e; }
          * { box-sizing: border-box; }
          body { margin: 0; min-height: 100vh; background: var(--ground); color: var(--ink);
            font: 16px/1.5 system-ui, -apple-system, 'Segoe UI', Roboto, sans-serif; }
          main { max-width: 430px; margin: 0 auto; padding: 32px 24px; }
          .brand { font-size: 20px; font-weight: 700; letter-spacing: -0.01em; margin: 0 0 32px; }
          h1 { font-size: 28px; line-height: 1.2; margin: 0 0 8px; letter-spacing: -0.02em; }
          p { margin: 0 0 24px; }
          a { color: var(--accent); }
          form { display: grid; gap: 16px; margin: 24px 0; }
          label, legend { display: block; font-size: 14px; font-weight: 600; margin-bottom: 4px; padding: 0; }
          input:not([type='radio']) { width: 100%; height: 48px; padding: 0 16px; border: 1px solid var(--line); border-radius: 12px;
            background: #fff; color: inherit; font: inherit; }
          input.code { font-size: 24px; letter-spacing: 0.4em; text-align: center; }
          input:focus-visible, a:focus-visible, button:focus-visible { outline: 3px solid var(--accent); outline-offset: 2px; }
          fieldset { border: 0; margin: 0; padding: 0; }
          .choices { display: grid; grid-template-columns: 1fr 1fr; gap: 8px; }
          .choices label { display: flex; align-items: center; gap: 8px; min-height: 48px; margin: 0; padding: 0 16px;
            border: 1px solid var(--line); border-radius: 12px; background: #fff; font-size: 16px; font-weight: 400; }
          .choices label:has(:checked) { border-color: var(--accent); box-shadow: inset 0 0 0 1px var(--accent); }
          .choices input { accent-color: var(--accent); width: 20px; height: 20px; margin: 0; }
          .button, button { display: grid; place-items: center; min-height: 48px; width: 100%; border: 0; border-radius: 24px;
            background: var(--accent); color: #fff; font: inherit; font-weight: 600; text-decoration: none; cursor: pointer; }
          .quiet { background: none; color: var(--accent); box-shadow: inset 0 0 0 1px var(--accent); }
          .ways { display: grid; grid-template-columns: 1fr 1fr; margin: 24px 0 0; padding: 4px; border-radius: 14px;
            background: color-mix(in srgb, var(--accent) 12%, #fff); }
          .ways a { display: grid; place-items: center; min-height: 44px; border-radius: 10px; color: inherit; text-decoration: none; }
          .ways a[aria-current] { background: #fff; font-weight: 600; }
          .error { margin: 0; padding: 12px 16px; border-radius: 12px; background: #fdeceb; color: var(--error); }
          .aside { text-align: center; margin: 0; }
          .aside a { display: inline-block; padding: 10px 4px; font-weight: 600; }
          iframe { width: 100%; height: 80vh; border: 0; }
        </style>
      </head>
      <body>
        <main>
          <p class="brand">${look.name}</p>
          ${content}
        </main>
      </body>
    </html>`;
}
