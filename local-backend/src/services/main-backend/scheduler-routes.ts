/*
 * Books, reads and cancels visits, under two kinds of address. Paths with a chat id work on the
 * time that the chat itself holds, while the others work on appointments, which name a medical
 * case in the body and reach the chat through it. A live visit has a payment step in front: the
 * request is answered early until nothing is owed, and changes the chat after that.
 */
import { Hono } from 'hono';
import { type Slot, VisitExtension } from '#/wire/src/visits';
import { type Chat, chatOf, chatOfCase, isConversation } from '../../chats/chat';
import { checkInToChat } from '../../clinician/check-in';
import { takeAction } from '../../clinician/doctor-service';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { owesForVisit } from '../../payments/visit-payment';
import type { Account } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { appointmentOf } from '../../visits/appointments';
import { bookCaseVisit, cancelCaseVisit } from '../../visits/case-visits';
import { extension } from '../../visits/extensions';
import { findFreeSlots } from '../../visits/free-slots';
import { bookVisit, cancelVisit, checkInToVisit } from '../../visits/visit-course';

/** Visits as a chat books them. */
export const schedulerRoutes = new Hono<SignedIn>();

/**
 * In milliseconds, as Date.now() counts: 1,209,600,000.
 */
const TWO_WEEKS = 14 * 24 * 60 * 60 * 1000;

schedulerRoutes.get('/:chatId/available_timeslots', (context) => {
  // The result isn't used, since the free slots don't depend on the chat; the call just looks up
  // the chat for this account before anything is answered.
  chatOf(context.var.account, context.req.param('chatId'));
  return context.json(findFreeSlots(new Date(), new Date(Date.now() + TWO_WEEKS)));
});

schedulerRoutes.get('/:chatId/get_appointment', (context) => {
  const { visitAt } = chatOf(context.var.account, context.req.param('chatId'));
  // An empty object tells the app that no visit is booked.
  return context.json(visitAt ? { appointment: { startTime: visitAt } } : {});
});

/** Without a time the visit is cancelled. */
schedulerRoutes.post('/:chatId/select_appointment', async (context) => {
  const { startTime } = await readBody<{ startTime: number }>(context);
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  // A missing, null or zero time all lead to the cancellation. The body carries no resource, so a
  // fixed one is booked.
  if (startTime) bookCaseVisit(chat, { startTime, resourceId: 'Default' });
  else cancelCaseVisit(chat);
  return context.json({});
});

schedulerRoutes.post('/:chatId/request_live_visit', async (context) => {
  const chat = chatOf(context.var.account, context.req.param('chatId'));
  // The app asks again once the visit is paid.
  if (owesForVisit(chat)) return context.json({ payment_required: true });
  // An unpaid request has ended above, so neither the check-in nor the change of status happens
  // before payment.
  const { is_scheduled_visit } = await readBody<{ is_scheduled_visit: boolean }>(context);
  if (is_scheduled_visit) checkInToChat(chat);
  // A conversation takes the visit as an action. Other chats just move from "none" to "pending"; a
  // status beyond that is kept, so asking again doesn't set it back.
  if (isConversation(chat)) takeAction(chat, { key: 'live_visit' });
  else if (chat.status === 'none') chat.status = 'pending';
  return context.json({ payment_required: false });
});

schedulerRoutes.post('/', async (context) => {
  const { account } = context.var;
  const { case_id, slot } = await readBody<{ case_id: string; slot: Slot }>(context);
  // The type promises a slot, but the body may lack it, and there is nothing to book without one.
  if (!slot) return refuse(400, 'no_slot');
  const chat = chatOfCase(account, case_id);
  // The extension writes the case id into the visit, which ties the booking to its medical case.
  const { record } = bookVisit(chat, slot, [extension(VisitExtension.MEDICAL_CASE_ID, chat.caseId)]);
  return context.json(record);
});

schedulerRoutes.post('/:appointmentId/intake-check-in', async (context) => {
  const { account } = context.var;
  const visit = appointmentOf(account.user._id, context.req.param('appointmentId'));
  // Undefined when the body names no case. The visit is checked in all the same, and chat_id then
  // drops out of the JSON.
  const chat = chatBehind(account, (await readBody<{ case_id: string }>(context)).case_id);
  checkInToVisit(visit, chat);
  return context.json({ chat_id: chat?.id });
});

schedulerRoutes.patch('/:appointmentId/cancel', async (context) => {
  const { account } = context.var;
  const visit = appointmentOf(account.user._id, context.req.param('appointmentId'));
  // Looked up before the cancellation, though it serves just the answer: should the lookup fail,
  // the visit stays booked.
  const chat = chatBehind(account, (await readBody<{ case_id: string }>(context)).case_id);
  cancelVisit(visit);
  return context.json({ chat_id: chat?.id });
});

/** A follow-up visit has no case, and so no chat. */
function chatBehind(account: Account, caseId: string | undefined): Chat | undefined {
  return caseId ? chatOfCase(account, caseId) : undefined;
}
