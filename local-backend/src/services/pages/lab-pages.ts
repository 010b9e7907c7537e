/*
 * Serves two fixed pages: a map headed by the text in the query, and a page for a laboratory found
 * in a small table.
 */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { page } from './page';

/** Where a member makes an appointment at a laboratory, or looks for one. */
export const labPages = new Hono();

// Stays before /:lab, which would take "map" for an unknown laboratory and answer not found.
labPages.get('/map', (context) => {
  const near = context.req.query('near') || 'Any laboratory';
  return context.html(page('Map', html`<h1>${near}</h1><p>Riverside Lab, 12 Elm Street, is open until 6 pm.</p>`));
});

const NAMES: Record<string, string> = { quest: 'Quest', labcorp: 'LabCorp' };

labPages.get('/:lab', (context) => {
  const name = NAMES[context.req.param('lab')];
  if (!name) return context.notFound();
  return context.html(page(name, html`<h1>Appointments at ${name}</h1><p>Tomorrow, 8:30 AM, is still free.</p>`));
});
