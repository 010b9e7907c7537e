import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { Hono } from 'hono';
import { pictures } from '../content/pictures';
import { startedLook } from '../pages/looks';
import { enclosedFontFace, fontRoutes } from './fonts';
import { specimenRoutes } from './specimen-licence';

const routes = new Hono();

/** Pictures that records and the configuration name by address, and the fonts of the backend's pages. */
export const assetsService = { path: '/assets', routes };

routes.route('/fonts', fontRoutes);
routes.route('/specimen-licence', specimenRoutes);

const SVG = { 'content-type': 'image/svg+xml' };

/** By code or by label: "sore_throat.svg", "Sore throat.svg". */
routes.get('/intents/:file', (context) => {
  const code = context.req.param('file').replace('.svg', '').toLowerCase().replaceAll(' ', '_');
  return context.body((pictures[code] ?? pictures.care)?.svg ?? '', 200, SVG);
});

/** The app's own for the first members of a family. */
const COLOURS = ['#2b6a8f', '#8a4b7d', '#4f6f2f', '#a04a2c', '#4d5aa8'];

/** Initials on a round ground, "ar.svg". A member's place in the family gives the colour, else the letters do. */
routes.get('/people/:file', async (context) => {
  const initials = context.req.param('file').replace('.svg', '').replace(/[^a-z]/gi, '').slice(0, 2).toUpperCase();
  const place = context.req.query('place') ?? initials.charCodeAt(0) + (initials.charCodeAt(1) || 0);
  const colour = COLOURS[Number(place) % COLOURS.length] ?? COLOURS[0];
  const { font } = startedLook();
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96">
    <style>${await enclosedFontFace(font)}</style>
    <circle cx="48" cy="48" r="48" fill="${colour}"/>
    <text x="48" y="60" font-family="${font}, sans-serif" font-size="34" fill="#fff" text-anchor="middle">${initials}</text>
  </svg>`;
  return context.body(svg, 200, { ...SVG, 'cache-control': 'max-age=86400' });
});

routes.get('/medical-history.png', async (context) => {
  const file = await readFile(join(process.cwd(), 'local-backend/assets/medical-history.png'));
  return context.body(new Uint8Array(file), 200, { 'content-type': 'image/png' });
});
