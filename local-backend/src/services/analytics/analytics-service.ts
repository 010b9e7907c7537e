import { Hono } from 'hono';
import { readCompressedText } from '../../core/read-compressed-text';
import { mapTexts } from '../../spanish/map-texts';
import { translator } from '../../spanish/translator';
import { withBackendAddress } from '../content/backend-address';
import { analyticsRecords, keepRecords } from './analytics-records';
import { applyCardEvent, cardsFor, isCardEvent } from './content-cards';

const routes = new Hono();

/** Keeps what the app tells each analytics service. Browsers post plain lists; phones use the vendors' own forms. */
export const analyticsService = { path: '/analytics', routes };

/** In the language that the app has named last, as a campaign would be. */
routes.get('/engagement/content-cards', (context) => {
  const { value } = Object(analyticsRecords.current.engagement?.findLast(isLocale));
  const { id } = Object(analyticsRecords.current.engagement?.findLast(isUser));
  const cards = withBackendAddress(cardsFor(id), new URL(context.req.url).origin);
  return context.json(mapTexts(cards, translator(value ?? context.req.header('accept-language'))));
});

routes.post('/engagement', async (context) => {
  const records = await context.req.json<Array<{ type: string }>>();
  keepRecords('engagement', records);
  records.filter(isCardEvent).forEach(applyCardEvent);
  return context.body(null, 202);
});

// Segment's client for phones asks for its settings first.
routes.get('/routing/projects/:writeKey/settings', (context) =>
  context.json({ integrations: { 'Segment.io': { apiKey: context.req.param('writeKey') } } }),
);

routes.post('/routing/b', async (context) => {
  const { batch } = await context.req.json<{ batch: unknown[] }>();
  keepRecords('routing', batch);
  return context.json({ success: true });
});

// Sentry's client sends envelopes: lines of JSON, and of other things where a file is attached.
routes.post('/crashes/api/:project/envelope/', async (context) => {
  const lines = (await readCompressedText(context)).split('\n');
  keepRecords('crashes', [lines.filter((line) => line.startsWith('{')).map((line) => JSON.parse(line))]);
  return context.json({});
});

// OpenTelemetry's collectors have their own path.
routes.post('/otel/v1/metrics', async (context) => {
  keepRecords('otel', [await context.req.json()]);
  return context.json({});
});

routes.post('/:sink', async (context) => {
  const sent: unknown = await context.req.json();
  keepRecords(context.req.param('sink'), Array.isArray(sent) ? sent : [sent]);
  return context.body(null, 202);
});

function isUser(record: unknown): boolean {
  return Object(record).type === 'user';
}

function isLocale(record: unknown): boolean {
  return Object(record).name === 'appLocale';
}
