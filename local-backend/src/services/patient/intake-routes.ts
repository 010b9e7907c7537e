/*
 * Offers free time and books, moves, changes and lists visits for the signed-in account. New and
 * moved visits both go through book, which checks the ids sent along before it hands the slot to
 * bookVisit; a patch makes the same check itself. Reading a visit adds the price at that moment to
 * the answer. Visits that belong to a case are booked through its chat instead.
 */
import { Hono } from 'hono';
import { type Appointment, type AppointmentChanges, type CaseTimeslot, VisitExtension } from '#/wire/src/visits';
import { type Chat, chatOfCase, chats } from '../../chats/chat';
import { isMissed } from '../../clinician/check-in';
import { clock } from '../../core/clock';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { announcePrice } from '../../payments/visit-payment';
import { type Account, memberOf } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { appointmentOf, findAppointments, type KeptAppointment } from '../../visits/appointments';
import { bookCaseVisit, freeTimes } from '../../visits/case-visits';
import { mergeExtensions, readExtension } from '../../visits/extensions';
import { findFreeSlots, isQueueSlot } from '../../visits/free-slots';
import { searchResult } from '../../visits/search-result';
import { bookVisit, cancelVisit } from '../../visits/visit-course';
import { estimateWaitTime } from '../../visits/wait-time';

/** Free time and booked visits. */
export const intakeRoutes = new Hono<SignedIn>();

intakeRoutes.get('/intake/v1/slots', (context) => {
  const { periodStart, periodEnd, state, reason } = context.req.query();
  if (!periodStart || !periodEnd || !state || !reason) return refuse(400, 'incomplete_query');
  // Only chats in which a doctor takes part count, as the doctor's title is what is needed below.
  const seen = chats.current.filter(({ ownerId, doctor }) => doctor && ownerId === context.var.account.user._id);
  // A chat without messages counts as 0, and so as the oldest.
  const saidLast = ({ messages }: Chat) => messages.at(-1)?.timestamp ?? 0;
  // Sorts from old to new and takes the last. filter has made a new array, so the order of
  // chats.current stays as it is.
  const last = seen.sort((one, other) => saidLast(one) - saidLast(other)).at(-1);
  return context.json(
    findFreeSlots(new Date(periodStart), new Date(periodEnd), { state, reason }, last?.doctor?.title),
  );
});

intakeRoutes.get('/intake/v1/appointments', (context) => {
  // Without lists in the query the filters are empty arrays, and follow-up counts only when it is
  // exactly "true".
  const found = findAppointments(memberOf(context.var.account, context.req.query('patientId')).id, {
    caseIds: context.req.queries('caseId') ?? [],
    sfCaseIds: context.req.queries('sfCaseId') ?? [],
    statuses: context.req.queries('status') ?? [],
    followUp: context.req.query('follow-up') === 'true',
  });
  return context.json(searchResult(found.map(withPrice)));
});

intakeRoutes.get('/intake/v1/appointments/:id', (context) =>
  context.json(withPrice(appointmentOf(context.var.account.user._id, context.req.param('id')).record)),
);

/** What is still to pay at its time may change until the visit begins. Whoever is in the queue is seen now. */
function withPrice(record: Appointment): Appointment {
  const caseId = readExtension(record.extension, VisitExtension.MEDICAL_CASE_ID);
  // False or undefined unless the visit is booked and its case has a chat; then no price is worked
  // out.
  const chat = record.status === 'booked' && chats.current.find((one) => one.caseId === caseId);
  // A queue visit is priced as of now, and another one as of its start: a visit at 8 pm that is
  // read at noon gets the price for 8 pm.
  const at = isQueueSlot(record) ? clock.now() : Date.parse(record.start ?? '');
  const patientInstruction = chat && !isMissed(at) ? announcePrice(chat, at) : undefined;
  // The price goes into a copy, so the kept record never holds one that may be out of date.
  return patientInstruction ? { ...record, patientInstruction } : record;
}

intakeRoutes.post('/intake/v1/appointments', async (context) => {
  const created = book(context.var.account, await readBody<AppointmentChanges>(context));
  return context.json(created);
});

/** The visit at the new time is a new appointment. */
intakeRoutes.post('/intake/v1/appointments/:id/reschedule', async (context) => {
  const { account } = context.var;
  const old = appointmentOf(account.user._id, context.req.param('id'));
  const wanted = await readBody<AppointmentChanges>(context);
  // Starts from the old visit's extensions, so a request that sends only a new slot still carries
  // the case.
  const extension = mergeExtensions(old.record.extension, wanted.extension);
  // With the old visit at hand, book accepts the case ids that it already has.
  return context.json(book(account, { ...wanted, extension }, old));
});

intakeRoutes.patch('/intake/v1/appointments/:id', async (context) => {
  const visit = appointmentOf(context.var.account.user._id, context.req.param('id'));
  const changes = await readBody<AppointmentChanges>(context);
  // Comes before any change, so that a request with a foreign id neither cancels the visit nor
  // alters its extensions.
  requireOwnIds(context.var.account, changes, visit);
  // Other statuses are passed over here; only the extensions are merged for them.
  if (changes.status === 'cancelled') cancelVisit(visit);
  visit.record.extension = mergeExtensions(visit.record.extension, changes.extension);
  return context.json(visit.record);
});

intakeRoutes.get('/api/v1/estimated-wait-time/current', (context) => context.json(estimateWaitTime()));

intakeRoutes.get('/patient/v1/cases/:caseId/timeslots', (context) => {
  return context.json(freeTimes(chatOfCase(context.var.account, context.req.param('caseId'))));
});

intakeRoutes.post('/patient/v1/cases/:caseId/appointment', async (context) => {
  const chat = chatOfCase(context.var.account, context.req.param('caseId'));
  bookCaseVisit(chat, await readBody<CaseTimeslot>(context));
  return context.json({});
});

/**
 * The first participant decides for whom the visit is, though all of them are checked. The slot is
 * the first contained resource of that type, and a request without one is refused with 400.
 */
function book(account: Account, wanted: Partial<AppointmentChanges>, moved?: KeptAppointment): Appointment {
  requireOwnIds(account, wanted, moved);
  const { contained = [], extension = [], participant } = wanted;
  const memberId = memberOf(account, participant?.[0]?.actor?.identifier?.value).id;
  const slot = contained.find((resource) => resource.resourceType === 'Slot') ?? refuse(400, 'no_slot');
  return bookVisit({ ownerId: account.user._id, memberId }, slot, extension, moved).record;
}

/** A visit is for the caller or their family, and for one of their cases. A follow-up's case has no chat yet. */
function requireOwnIds(
  account: Account,
  { participant = [], extension }: Partial<AppointmentChanges>,
  visit?: KeptAppointment,
): void {
  // Called for its refusal alone; the member that it finds isn't used.
  for (const { actor } of participant) memberOf(account, actor?.identifier?.value);
  for (const name of [VisitExtension.MEDICAL_CASE_ID, VisitExtension.SF_CASE_ID]) {
    const caseId = readExtension(extension, name);
    // An id that the visit already carries passes without a chat. If a visit has case A, sending A
    // again is accepted, while B has to be a case of this account.
    if (caseId && caseId !== readExtension(visit?.record.extension, name)) chatOfCase(account, caseId);
  }
}
