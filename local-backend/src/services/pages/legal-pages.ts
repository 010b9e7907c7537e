/*
 * Serves short legal texts from one table, and a page of links to them. Two routes look a text up,
 * one by the name under which an agreement is signed, the other by the name in the address. Both
 * give what they found to show, which renders it or lets the request go on to later routes. The
 * table of signed names points into the table of texts, so a text is written once.
 */
import { type Context, Hono, type Next } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

/** What members accept when they create an account, or before their first care. */
export const legalPages = new Hono();

/** Its header names the edition. */
const IN_THE_APP = { showsBrand: false };

/**
 * Each paragraph is plain text; show wraps it in a p element, and html escapes it there, so markup
 * in it would be seen as typed.
 */
interface LegalDocument {
  title: string;
  paragraphs: string[];
}

/**
 * A key is the last part of a text's address, and its place here is its place in the list of
 * links.
 */
const DOCUMENTS: Record<string, LegalDocument> = {
  'terms-of-service': {
    title: 'Terms of Service',
    paragraphs: [
      'The app shows what people with answers like yours turned out to have. It makes no diagnosis; clinicians do.',
      'You have to be 18 or older. Parents and guardians may use the app for their children.',
      'You see the price of a visit, a membership or a treatment before you pay. A membership can be cancelled at any time, and ends with the period that is paid.',
      'The app is not for emergencies. In an emergency, call 911.',
    ],
  },
  'privacy-policy': {
    title: 'Privacy Policy',
    paragraphs: [
      'We keep what you tell us about your health in order to care for you, and never sell it.',
      'It is seen by you, and by the clinicians whom you ask for care.',
      'You can ask us at any time what we keep, and have your account deleted. The law requires clinicians to keep the records of your visits.',
    ],
  },
  'informed-consent': {
    title: 'Informed consent',
    paragraphs: [
      'You talk to licensed clinicians by text or by video. They can’t examine you in person, and may send you to somebody who can.',
      'A connection can break off. Open the app again to go on, or call 911 in an emergency.',
      'You can end a visit whenever you like. It changes nothing about your care.',
    ],
  },
  'privacy-practices': {
    title: 'Privacy practices',
    paragraphs: [
      'Your health record is used to treat you, to settle what the treatment costs, and to make care better. Anything else needs your consent.',
      'You can read your record, have mistakes corrected, and ask who has received it.',
      'Tell us if you think that your privacy was not respected. It changes nothing about your care.',
    ],
  },
  'teen-consent': {
    title: 'Consent of teenagers',
    paragraphs: [
      'From the age of 12 you agree to your care yourself, together with a parent or guardian.',
      'Your clinician tells you what stays between the two of you, and what your parent or guardian has to know.',
    ],
  },
  'care-plan': {
    title: 'About your care plan',
    paragraphs: ['It holds what your clinicians have ordered for you. Ask them before you change anything about it.'],
  },
};

/** By the names of the agreements that members sign. */
const SIGNED: Record<string, LegalDocument | undefined> = {
  informedConsent: DOCUMENTS['informed-consent'],
  noticeOfPrivacyPractices: DOCUMENTS['privacy-practices'],
  teenConsent: DOCUMENTS['teen-consent'],
  carePlanDisclaimer: DOCUMENTS['care-plan'],
};

legalPages.get('/legal-information', (context) => {
  // search is empty or begins with its "?", so the list opened with ?lang=es links to
  // /pages/site/privacy-policy?lang=es.
  const { search } = new URL(context.req.url);
  const links = Object.entries(DOCUMENTS).map(
    ([name, { title }]) => html`<p><a href="/pages/site/${name}${search}">${title}</a></p>`,
  );
  return context.html(page('Legal information', html`<h1>Legal information</h1>${links}`, IN_THE_APP));
});

// The name takes two steps: teenConsent leads through SIGNED to the text that /teen-consent shows
// as well. An unlisted name gives undefined.
legalPages.get('/legal/:agreement', (context, next) => show(context, next, SIGNED[context.req.param('agreement')]));

// Takes a single path segment, so an address such as /articles/flu-shots never gets here.
legalPages.get('/:document', (context, next) => show(context, next, DOCUMENTS[context.req.param('document')]));

async function show(context: Context, next: Next, document: LegalDocument | undefined) {
  // Other routers answer under the same prefix, and a not-found answer here would keep them from
  // their turn. An unlisted /pages/site/about goes on to the pages for whole areas, for example.
  if (!document) return next();
  const { title, paragraphs } = document;
  return context.html(
    page(title, html`<h1>${title}</h1>${paragraphs.map((text) => html`<p>${text}</p>`)}`, IN_THE_APP),
  );
}
