/*
 * Hands a GraphQL query and its variables to the map schema and returns the answer as JSON.
 */
import { Hono } from 'hono';
import { readBody } from '../../core/read-body';
import { answer, type MapQuery } from '../../maps/schema/schema';

/** Questions in GraphQL. */
export const mapQueryRoutes = new Hono();

mapQueryRoutes.post('/', async (context) => {
  const { query = '', variables } = await readBody<MapQuery>(context);
  return context.json(await answer({ query, variables }));
});
