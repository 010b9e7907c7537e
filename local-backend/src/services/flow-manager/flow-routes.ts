import { Hono } from 'hono';
import type { FlowRecord } from '#/wire/src/visits';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { seeded } from '../../core/seeded';
import { type SignedIn, signedIn } from '../../people/signed-in';

export const flowRoutes = new Hono<SignedIn>();

const STEPS: Record<string, string[]> = {
  intake: [
    'verify-email',
    'government-id',
    'selfie',
    'patient-details',
    'emergency-contact',
    'pharmacy',
    'insurance',
    'additional-details',
  ],
  medicalHistorySyncPrep: ['government-id', 'epic-lookup'],
};

const flows = seeded<Array<FlowRecord & { ownerId: string; parent: string }>>(() => []);

flowRoutes.use(signedIn());

flowRoutes.get('/flow/:flow/parent/:parent', (context) => {
  const { flow, parent } = context.req.param();
  const ownerId = context.var.account.user._id;
  const found = flows.current.find(
    (record) => record.flow === flow && record.parent === parent && record.ownerId === ownerId,
  );
  return context.json(withNext(found ?? refuse(404, 'no_flow')));
});

flowRoutes.post('/flow/:flow', async (context) => {
  const { flow } = context.req.param();
  const order = STEPS[flow] ?? refuse(404, 'no_such_flow');
  const { parent = '' } = await readBody<{ parent: string }>(context);
  const steps = Object.fromEntries(order.map((step) => [step, false]));
  const record = { id: newId('flow'), flow, parent, ownerId: context.var.account.user._id, steps, order };
  flows.current.push(record);
  return context.json(withNext(record));
});

flowRoutes.patch('/flow/:flow/:id', async (context) => {
  const { id } = context.req.param();
  const record = flows.current.find((flow) => flow.id === id && flow.ownerId === context.var.account.user._id);
  if (!record) return refuse(404, 'no_flow');
  const { steps = {} } = await readBody<Pick<FlowRecord, 'steps'>>(context);
  Object.assign(record.steps, steps);
  return context.json(withNext(record));
});

function withNext({ id, flow, steps, order }: FlowRecord): FlowRecord {
  return { id, flow, steps, order, next: order.find((step) => !steps[step]) };
}
