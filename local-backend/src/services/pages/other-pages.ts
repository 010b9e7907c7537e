/*
 * Answers what the more specific pages leave over: a frame around a document, a few articles, and
 * a plain page that spells out the address for the known areas. Each route reads its table or the
 * query and renders at once, without any stored state. The route for areas comes last because its
 * pattern also fits the articles.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

/** Pages that the app only opens: a document viewer, and one page that says where a link has led. */
export const otherPages = new Hono();

// The two viewers name their document differently. An url parameter wins over file, even when it
// is empty, since ?? passes over only a missing one.
otherPages.on('GET', ['/viewer', '/pdf.js/web/viewer.html'], (context) => {
  const address = context.req.query('url') ?? context.req.query('file') ?? '';
  // Anything that doesn't begin with http: or https:, such as a data: address or a relative path,
  // leaves src empty.
  return context.html(
    page('Document', html`<iframe src="${/^https?:/.test(address) ? address : ''}" title="Document"></iframe>`),
  );
});

/** What the home tab's cards lead to. */
const ARTICLES: Record<string, { title: string; sentences: string[] }> = {
  'better-sleep': {
    title: 'Small steps to better sleep',
    sentences: [
      'Get up at the same time every day, also on weekends: that steadies the hour at which you get tired.',
      'Keep the bedroom dark, cool and quiet, and leave out coffee after noon.',
      'If you have slept badly for more than a month, talk to a clinician. It can be treated, most often without pills.',
    ],
  },
  'flu-shots': {
    title: 'Flu shots are here',
    sentences: [
      'Nearly everybody from six months of age on is advised to get one each year, best in the fall.',
      'Pharmacies and doctors’ offices give it, many without an appointment, and most insurers pay for it.',
      'After about two weeks it protects you. Wait with it while you have a fever.',
    ],
  },
  'blood-pressure': {
    title: 'Know your blood pressure',
    sentences: [
      'High blood pressure is seldom felt, and so a reading is the only way to know.',
      'Sit still for five minutes first, with your back supported and your arm at the height of your heart.',
      'One high reading says little. Show a clinician those of several days, and call 911 for 180/120 or more with chest pain, shortness of breath or weakness.',
    ],
  },
};

// An unknown article ends here as not found; it doesn't fall through to the page for the area
// "site".
otherPages.get('/site/articles/:name', (context) => {
  const article = ARTICLES[context.req.param('name')];
  if (!article) return context.notFound();
  const { title, sentences } = article;
  return context.html(page(title, html`<h1>${title}</h1>${sentences.map((sentence) => html`<p>${sentence}</p>`)}`));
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
  // The path includes the prefix /pages, so the first two parts are skipped:
  // /pages/help/my-visits/past gives the area "help" and the text "My visits › past".
  const [, , area = '', ...rest] = context.req.path.split('/');
  const name = NAMES[area];
  if (!name) return context.notFound();
  const words = rest.join(' › ').replaceAll('-', ' ');
  return context.html(page(name, html`<h1>${name}</h1><p>${words.charAt(0).toUpperCase()}${words.slice(1)}</p>`));
});
