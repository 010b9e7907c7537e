import { Hono } from 'hono';
import { type Slot, VisitExtension } from '#/wire/src/visits';
import { chatOf, chatOfCase, isConversation } from '../../chats/chat';
import { checkIn } from '../../clinician/accept-referral';
import { takeAction } from '../../clinician/doctor-service';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { Account } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { appointmentOf, appointments, createAppointment } from '../../visits/appointments';
import { extension } from '../../visits/extensions';
import { findFreeSlots } from '../../visits/free-slots';

/** Visits as a chat books them. */
export const schedulerRoutes = new Hono<SignedIn>();

const TWO_WEEKS = 14 * 24 * 60 * 60 * 1000;

schedulerRoutes.get('/:chatId/available_timeslots', (context) => {
  chatOf(context.var.account, context.req.param('chatId'));
  return context.json(findFreeSlots(new Date(), new Date(Date.now() + TWO_WEEKS)));
});

schedulerRoutes.get('/:chatId/get_appointment', (context) => {
  const { visitAt } = chatOf(context.var.account, context.req.param('chatId'));
  return context.json(visitAt ? { appointment: { startTime: visitAt } } : {});
});

/** Without a time the visit is cancelled. */
schedulerRoutes.post('/:chatId/select_appointment', async (context) => {
  const { startTime } = await readBody<{ startTime: number }>(context);
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  chat.visitAt = startTime;
  chat.isCheckedIn = false;
  return context.json({});
});

schedulerRoutes.post('/:chatId/request_live_visit', async (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  const { is_scheduled_visit } = await readBody<{ is_scheduled_visit: boolean }>(context);
  if (is_scheduled_visit) checkIn(chat);
  if (isConversation(chat)) takeAction(chat, { key: 'live_visit' });
  else if (chat.status === 'none') chat.status = 'pending';
  return context.json({ payment_required: false });
});

schedulerRoutes.post('/', async (context) => {
  const { account } = context.var;
  const { case_id, slot } = await readBody<{ case_id: string; slot: Slot }>(context);
  if (!slot) return refuse(400, 'no_slot');
  const chat = chatOfCase(account, case_id);
  const created = createAppointment(chat, slot, [extension(VisitExtension.MEDICAL_CASE_ID, chat.caseId)]);
  appointments.current.push(created);
  return context.json(created.record);
});

schedulerRoutes.post('/:appointmentId/intake-check-in', async (context) => {
  const { account } = context.var;
  const { record } = appointmentOf(account.user._id, context.req.param('appointmentId'));
  const { case_id: caseId } = await readBody<{ case_id: string }>(context);
  const chatId = chatIdOf(account, caseId);
  record.status = 'checked-in';
  return context.json({ chat_id: chatId });
});

schedulerRoutes.patch('/:appointmentId/cancel', async (context) => {
  const { account } = context.var;
  const { record } = appointmentOf(account.user._id, context.req.param('appointmentId'));
  const { case_id: caseId } = await readBody<{ case_id: string }>(context);
  const chatId = chatIdOf(account, caseId);
  record.status = 'cancelled';
  return context.json({ chat_id: chatId });
});

/** A follow-up visit has no case, and so no chat. */
function chatIdOf(account: Account, caseId: string | undefined): string | undefined {
  return caseId ? chatOfCase(account, caseId).id : undefined;
}
