import { Hono } from 'hono';
import { medications } from '../../catalogue/medical-terms';
import { searchNames } from '../../catalogue/search';
import type { SignedIn } from '../../people/signed-in';

export const medicationRoutes = new Hono<SignedIn>();

medicationRoutes.get('/api/v2/medications/patients', (context) => {
  const { display, page, limit } = context.req.query();
  const found = pageOf(searchNames(medications, display), page, limit);
  return context.json({ data: found.map(({ code, name }) => ({ baseCode: code, display: name })) });
});

medicationRoutes.get('/api/v2/medications/providers', (context) => {
  const { display, page, limit } = context.req.query();
  const found = pageOf(searchNames(medications, display), page, limit);
  const rxnorms = found.flatMap(({ code, name, form, strengths, unit = 'MG' }) =>
    strengths.map((strength) => ({ code: `${code}-${strength}`, psn: `${name} ${strength} ${unit} ${form}` })),
  );
  return context.json({ data: { rxnorms } });
});

/** Pages count from 1. */
export function pageOf<Entry>(entries: Entry[], page = '1', size = '10'): Entry[] {
  const from = (Number(page) - 1) * Number(size);
  return entries.slice(from, from + Number(size));
}
