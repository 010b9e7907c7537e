import { Hono } from 'hono';
import type { Appointment, CaseTimeslots, EstimatedWaitTime } from '#/wire/src/visits';
import { chatsOf } from '../../chats/chat';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';
import { appointmentOf, appointments, createAppointment, findAppointments } from '../../visits/appointments';
import { clinicians } from '../../visits/clinicians';
import { mergeExtensions } from '../../visits/extensions';
import { findFreeSlots } from '../../visits/free-slots';

/** Free time and booked visits. */
export const intakeRoutes = new Hono<SignedIn>();

intakeRoutes.get('/intake/v1/slots', (context) => {
  const { periodStart, periodEnd, state } = context.req.query();
  if (!periodStart || !periodEnd || !state) return refuse(400, 'incomplete_query');
  return context.json(findFreeSlots(new Date(periodStart), new Date(periodEnd)));
});

intakeRoutes.get('/intake/v1/appointments', (context) => {
  const found = findAppointments(context.var.account.user._id, {
    caseIds: context.req.queries('caseId') ?? [],
    sfCaseIds: context.req.queries('sfCaseId') ?? [],
    statuses: context.req.queries('status') ?? [],
    followUp: context.req.query('follow-up') === 'true',
  });
  // Without any, the bundle has no entries at all.
  const entry = found.length ? found.map((resource) => ({ resource })) : undefined;
  return context.json({ resourceType: 'Bundle', total: found.length, entry });
});

intakeRoutes.get('/intake/v1/appointments/:id', (context) =>
  context.json(appointmentOf(context.var.account.user._id, context.req.param('id')).record),
);

intakeRoutes.post('/intake/v1/appointments', async (context) => {
  const created = book(context.var.account.user._id, await readBody<Appointment>(context));
  return context.json(created);
});

/** The visit at the new time is a new appointment. */
intakeRoutes.post('/intake/v1/appointments/:id/reschedule', async (context) => {
  const ownerId = context.var.account.user._id;
  const { record: old } = appointmentOf(ownerId, context.req.param('id'));
  const wanted = await readBody<Appointment>(context);
  const created = book(ownerId, { ...wanted, extension: mergeExtensions(old.extension, wanted.extension) });
  old.status = 'cancelled';
  return context.json(created);
});

intakeRoutes.patch('/intake/v1/appointments/:id', async (context) => {
  const { record } = appointmentOf(context.var.account.user._id, context.req.param('id'));
  const { status = record.status, extension } = await readBody<Appointment>(context);
  Object.assign(record, { status, extension: mergeExtensions(record.extension, extension) });
  return context.json(record);
});

intakeRoutes.get('/api/v1/estimated-wait-time/current', (context) => {
  const waitTime: EstimatedWaitTime = { totalWaitTimeLowerBound: 10, totalWaitTimeUpperBound: 25 };
  return context.json(waitTime);
});

const IN_TWO_DAYS = 2 * 24 * 60 * 60;

intakeRoutes.get('/patient/v1/cases/:caseId/timeslots', (context) => {
  const first = Math.ceil(Date.now() / 1000 / 3600) * 3600 + IN_TWO_DAYS;
  const [primary, other = primary] = clinicians;
  const free: CaseTimeslots = {
    slots: {
      pcp: [0, 1, 2].map((hour) => ({ startTime: first + hour * 3600, resourceId: primary.id })),
      ctm: [0, 1].map((hour) => ({ startTime: first + hour * 3600, resourceId: other.id })),
    },
    pcpName: primary.name,
  };
  return context.json(free);
});

intakeRoutes.post('/patient/v1/cases/:caseId/appointment', async (context) => {
  const caseId = context.req.param('caseId').replace(/^sf-/, '');
  const chat = chatsOf(context.var.account).find((candidate) => candidate.caseId === caseId) ?? refuse(404, 'no_case');
  chat.visitAt = (await readBody<{ startTime: number }>(context)).startTime;
  return context.json({});
});

function book(ownerId: string, { contained = [], extension = [] }: Partial<Appointment>): Appointment {
  const slot = contained.find((resource) => resource.resourceType === 'Slot') ?? refuse(400, 'no_slot');
  const created = createAppointment(ownerId, slot, extension);
  appointments.current.push(created);
  return created.record;
}
