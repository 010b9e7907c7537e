import { Hono } from 'hono';
import { allergies, conditions, medications, surgeries } from '../../catalogue/medical-terms';
import { searchNames } from '../../catalogue/search';
import { pageOf } from './medication-routes';

const routes = new Hono();

/** The older search is public: it gets no token. */
export const firstGenerationSearchService = { path: '/clinical-search-v1', routes };

const searches = {
  'surgeries-search': { list: 'surgeries', entries: surgeries },
  'allergen-classes': { list: 'allergen_classes', entries: allergies },
  'medication-search': { list: 'medications', entries: medications },
  rxnorm: { list: 'rxnorms', entries: medications },
};

for (const [path, { list, entries }] of Object.entries(searches)) {
  routes.get(`/api/${path}`, (context) => {
    const { input, page, count } = context.req.query();
    const found = pageOf(searchNames(entries, input), page, count);
    return context.json({ [list]: found.map(({ code, name }) => ({ code, display: name, psn: name })) });
  });
}

routes.get('/api/zelk-condition', (context) => {
  const found = searchNames(conditions, context.req.query('names'));
  return context.json({
    zelkConditions: found.map(({ code, name }) => ({ name, enrichedDefaultIcdCode: { code, display: name } })),
  });
});
