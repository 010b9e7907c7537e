import { Hono } from 'hono';
import { refuse } from '../../core/refuse';
import { type FlagRule, flagRules, removeFlag, setFlag } from './flag-store';
import { knownFlags } from './known-flags';

const routes = new Hono();

export const flagControl = { path: '/control/flags', routes };

/** `defaults`: what the main edition takes where `rules` has nothing. */
routes.get('/', (context) => context.json({ rules: flagRules(), defaults: knownFlags }));

/** {"value": true}, or for one context alone {"value": true, "onlyFor": "user-1234"}. */
routes.put('/:key', async (context) => {
  const key = context.req.param('key');
  const rule = await context.req.json<FlagRule>();
  if (!(key in knownFlags)) refuse(404, 'unknown_flag', { key });
  if (typeof rule.value !== typeof knownFlags[key]) refuse(400, 'wrong_type', { expected: typeof knownFlags[key] });
  setFlag(key, rule);
  return context.body(null, 204);
});

routes.delete('/:key', (context) => {
  removeFlag(context.req.param('key'));
  return context.body(null, 204);
});
