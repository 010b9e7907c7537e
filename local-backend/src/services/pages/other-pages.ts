import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

/** Pages that the app only opens: a document viewer, and one page that says where a link has led. */
export const otherPages = new Hono();

otherPages.on('GET', ['/viewer', '/pdf.js/web/viewer.html'], (context) => {
  const address = context.req.query('url') ?? context.req.query('file') ?? '';
  return context.html(
    page('Document', html`<iframe src="${/^https?:/.test(address) ? address : ''}" title="Document"></iframe>`),
  );
});

const NAMES: Record<string, string> = {
  help: 'Help center',
  site: 'Website',
  'app-store': 'App store',
  orvane: 'Orvane patient portal',
  portal: 'Patient portal',
  wendril: 'Wendril patient portal',
  'account-ui': 'Account',
};

otherPages.get('/:area/*', (context) => {
  const [, , area = '', ...rest] = context.req.path.split('/');
  const name = NAMES[area];
  if (!name) return context.notFound();
  const words = rest.join(' › ').replaceAll('-', ' ');
  return context.html(page(name, html`<h1>${name}</h1><p>${words.charAt(0).toUpperCase()}${words.slice(1)}</p>`));
});
