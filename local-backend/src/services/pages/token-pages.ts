import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

const routes = new Hono();

/** Where logins end. The app has left the page before anybody reads it. */
export const tokenPagesService = { path: '/', routes };

routes.on('GET', ['/auth/login/success', '/api/authenticate/success', '/api/account/session/tokens'], (context) =>
  context.html(page('Logged in', html`<h1>You are logged in</h1>You can return to the app.`)),
);
