import type {
  ChatStartRecord,
  PreviousMessages,
  ScheduledAppointment,
  ServerCase,
  UndoResult,
  Visit,
} from '#/wire/src/chat';
import { careByReason } from '../catalogue/cares';
import { type Chat, isConversation, unreadMessages } from '../chats/chat';
import { toActions } from '../chats/chat-reply';
import { COVID_RESULT, completionOf, recall } from '../interviews/interviewer';
import { peopleAlike } from '../interviews/results/likely-conditions';
import { sittingOf } from '../interviews/sitting';
import { accountById } from '../people/accounts';
import { isUnpaid } from '../treatments/parcels';
import { currentPlan, toRecord, wasTurnedDown } from '../treatments/treatment-plans';

/** The chat as lists show it. */
export function toServerCase(chat: Chat): ServerCase {
  const unread = unreadMessages(chat);
  const last = chat.messages.at(-1);
  return {
    id: chat.id,
    member_id: chat.memberId,
    type: chat.type,
    subject: subjectOf(chat),
    contentful: { title: chat.title, iconURL: `/assets/intents/${chat.subject}.svg` },
    unread_messages: unread.length,
    current_visit: {
      id: chat.visitId,
      subtype: chat.visitType,
      last_readable_message: last && {
        _id: last._id,
        type: last.type,
        data: last.data,
        timestamp: last.timestamp,
        source: last.source,
        provider_type: last.provider_type,
      },
    },
    chat_list_item: { show_badge: unread.length > 0, bold_title: unread.length > 0 },
    current_doctor: chat.doctor,
    current_stage: chat.stage,
    zelkmd_active: chat.status === 'in_progress',
    zelkmd_status: chat.status,
    shared_to_doctor: chat.status !== 'none',
    provider_type: last?.provider_type,
    is_live_visit: chat.visitAt !== undefined,
    chat_source: chat.source,
    is_after_result: chat.hasResults,
    user_general_question: chat.type === 'ask_a_question' ? chat.title : undefined,
    refill_status: chat.refillDue ? { display: 'due', caseId: chat.caseId } : undefined,
    chief_case_id: chat.caseId,
    sf_case_id: `sf-${chat.caseId}`,
    scheduled_appointment: toScheduledAppointment(chat),
  };
}

/** The app goes back to the chat with the subject of a treatment, where there is one, and else begins it. */
const subjectOf = (chat: Chat) =>
  careByReason[chat.subject] === 'by_mail' && wasTurnedDown(chat) ? `former_${chat.subject}` : chat.subject;

/** The chat as it opens, with its newest messages. */
export function toStartRecord(chat: Chat, limit?: number): ChatStartRecord {
  const from = limit ? Math.max(0, chat.messages.length - limit) : 0;
  return {
    id: chat.id,
    member_id: chat.memberId,
    chief_case_id: chat.caseId,
    last_message_id: from > 0 ? chat.messages[from]?._id : undefined,
    current_stage: chat.stage,
    care_plan_status: chat.carePlanStatus,
    zelkmd_status: chat.status,
    type: chat.type,
    subject: chat.subject,
    visits: [toVisit(chat, from, chat.messages.length)],
    scheduled_appointment: toScheduledAppointment(chat),
    show_zelk5c_footer: toActions(chat).free_text_available,
    chat_header: toChatHeader(chat),
    chat_header_title: chat.title,
    doctor_info: chat.doctor,
    plm: toProgress(chat).plm,
    reported_symptoms: toProgress(chat).reported_symptoms,
    treatment_plans_button: toTreatmentButton(chat),
  };
}

/** How far the interview has come, as the chat's header shows it. */
export function toProgress(chat: Chat): UndoResult {
  const visit = { type: chat.visitType };
  const sitting = isConversation(chat) ? undefined : sittingOf(chat);
  if (!sitting) return { visit };
  const completion = completionOf(sitting);
  // Only an interview that ends in results compares the member with other people.
  if (!sitting.script.steps.some(({ id }) => id === 'results' || id === COVID_RESULT)) return { visit, completion };
  return { visit, completion, plm: peopleAlike(recall(sitting).facts), reported_symptoms: [chat.subject] };
}

/** The page of messages before the given one. */
export function toPreviousMessages(chat: Chat, before: string | undefined, limit = 50): PreviousMessages {
  const end = chat.messages.findIndex((message) => message._id === before);
  if (end <= 0) return { visits: [] };
  const from = Math.max(0, end - limit);
  return {
    last_message_id: from > 0 ? chat.messages[from]?._id : undefined,
    visits: [toVisit(chat, from, end)],
  };
}

function toVisit(chat: Chat, from: number, to: number): Visit {
  return {
    id: chat.visitId,
    type: chat.visitType,
    messages: chat.messages.slice(from, to),
    actions: toActions(chat),
    completion: toProgress(chat).completion,
  };
}

function toChatHeader({ ownerId, memberId }: Chat): ChatStartRecord['chat_header'] {
  const member = accountById(ownerId)?.members.find(({ id }) => id === memberId);
  return {
    age: member?.age,
    gender: member?.gender,
    plm_text: 'chat.plm.counted',
    description: 'chat.plm.explain',
    dependent_member_name: member?.first_name,
  };
}

/** The way to the plan that the case has led to. While the plan waits for the member, it is pointed out until they have pressed it once. */
function toTreatmentButton({ ownerId, caseId }: Chat): ChatStartRecord['treatment_plans_button'] {
  const kept = currentPlan(({ plan }) => plan.case_id === caseId);
  if (!kept) return undefined;
  const isWaiting = kept.plan.status === 'approved' || toRecord(kept).action_required !== undefined || isUnpaid(kept);
  return {
    display: true,
    show_badge: isWaiting,
    show_tooltip: isWaiting && !accountById(ownerId)?.user.flags.seen_treatment_plan_tooltip,
    action: { type: 'in_app_navigation', name: 'treatment_plan' },
  };
}

function toScheduledAppointment(chat: Chat): ScheduledAppointment | undefined {
  return chat.visitAt ? { appointment: { startTime: chat.visitAt, visitTypeReason: chat.subject } } : undefined;
}
