import { Hono } from 'hono';
import { html } from 'hono/html';

const routes = new Hono();

/** The address that `npm start` prints: the app in a frame of a phone's size. */
export const phoneFrameService = { path: '/', routes };

routes.get('/', (context) => {
  const app = process.env.APP_URL;
  if (!app) return context.text('The local backend runs. `npm start` shows the app here.');
  return context.html(html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>App at phone size</title>
        <style>
          body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #e8ecf0; }
          iframe { width: 390px; height: 844px; border: 10px solid #1d2430; border-radius: 44px; background: #fff; }
          @media (max-width: 450px) { iframe { position: fixed; inset: 0; width: 100%; height: 100%; border: 0; border-radius: 0; } }
        </style>
      </head>
      <body>
        <iframe src="${app}" title="The app" allow="camera; microphone; geolocation; clipboard-write"></iframe>
      </body>
    </html>`);
});
