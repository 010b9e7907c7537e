import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

/** What members accept when they create an account. */
export const legalPages = new Hono();

const DOCUMENTS: Record<string, { title: string; paragraphs: string[] }> = {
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
};

legalPages.get('/:document{terms-of-service|privacy-policy}', (context) => {
  const document = DOCUMENTS[context.req.param('document')];
  if (!document) return context.notFound();
  const { title, paragraphs } = document;
  return context.html(page(title, html`<h1>${title}</h1>${paragraphs.map((text) => html`<p>${text}</p>`)}`));
});
