/*
 * Lets a test or a control panel replace the content cards and read what a given analytics service
 * was told.
 */
import { Hono } from 'hono';
import type { ContentCard } from '#/wire/src/home';
import { analyticsRecords } from './analytics-records';
import { contentCards } from './content-cards';

const routes = new Hono();

export const analyticsControl = { path: '/control/analytics', routes };

routes.put('/content-cards', async (context) => {
  contentCards.current = await context.req.json<ContentCard[]>();
  return context.body(null, 204);
});

// A sink that has received nothing answers with an empty list, not with 404.
routes.get('/:sink', (context) => context.json(analyticsRecords.current[context.req.param('sink')] ?? []));
