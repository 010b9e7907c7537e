import { Hono } from 'hono';
import { entry, entryId } from './content-entry';
import { deleteRecord, findRecord, saveRecord } from './content-store';

const routes = new Hono();

export const contentControl = { path: '/control/content', routes };

/** PUT /control/content/appStrings/welcome.new {"value": "Hello"} changes the English fields named and keeps the rest. */
routes.put('/:type/:code', async (context) => {
  const { type, code } = context.req.param();
  const changes = entry(type, code, await context.req.json<Record<string, unknown>>());
  const kept = findRecord(entryId(type, code))?.fields ?? {};
  const fields = Object.entries(changes.fields).map(([name, value]) => [name, { ...kept[name], ...value }]);
  saveRecord({ ...changes, fields: { ...kept, ...Object.fromEntries(fields) } });
  return context.body(null, 204);
});

routes.delete('/:type/:code', (context) => {
  const { type, code } = context.req.param();
  deleteRecord(entryId(type, code));
  return context.body(null, 204);
});
