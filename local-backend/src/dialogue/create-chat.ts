import { ChatType, type NewCase } from '#/wire/src/chat';
import type { Partner } from '#/wire/src/editions';
import { knownAs } from '../catalogue/known-as';
import { reasonsForCare } from '../catalogue/reasons-for-care';
import { searches } from '../catalogue/searches';
import { addMessage, type Chat, chats, chatsOf, isConversation } from '../chats/chat';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { general, toldBy } from '../interviews/complaints/general';
import { SEEKING_REFERRAL } from '../interviews/covid';
import { covidAssessment } from '../interviews/covid-assessment';
import { openQuestion, SOUNDS_DANGEROUS } from '../interviews/interviewer';
import { PREPARES_VISIT } from '../interviews/questions/visit-time';
import { COMES_FOR_ONE, factsOn, LACKS_RECORDS, PAYS_FOR_REVIEW, renewal } from '../interviews/renewal';
import { PARTNERS_MEMBER } from '../interviews/results/results-offers';
import type { Fact } from '../interviews/script';
import { scriptNamed } from '../interviews/scripts';
import { askedToRenew, sittingOf } from '../interviews/sitting';
import { medicalQuestion, toldInSearch, urgentCare } from '../interviews/urgent-care';
import { welcome } from '../interviews/welcome';
import { IS_BOOKED, IS_REFILL, PATIENT_UNKNOWN } from '../interviews/who-is-it-about';
import { openKnowledgeChat } from '../knowledge/knowledge-agent';
import { paysForReview } from '../payments/visit-payment';
import { type Account, givenEmail, memberOf } from '../people/accounts';
import { people } from '../people/people';
import { soundsDangerous } from '../safety/dangers';
import { appointmentOf } from '../visits/appointments';
import { beginPreparation, isPreparedIn, joinQueue } from '../visits/visit-course';
import { askNext, keepAnswer, nameAfter } from './interview-chat';
import { openQuestionnaire } from './questionnaire-chat';

/** What the home tab's buttons for primary care say already. */
const PRIMARY_CARE_REASONS: Record<string, string> = {
  get_wellness: 'check_up',
  check_up: 'check_up',
  get_test: 'lab_test',
  get_referral: 'referral',
};

/** The subject under which the app starts the COVID-19 assessment. */
const PROTOCOL = 'protocol';

/** Opens a case. A request that says nothing of what it is for is refused. */
export function createChat(account: Account, body: Partial<NewCase>, partner?: Partner): Chat {
  if (!Object.values(body).some((value) => value !== undefined)) refuse(400, 'empty_case');
  const begun = body.appointment_id && findPreparation(account, body.appointment_id);
  if (begun) return begun;
  const chat = newChat(account, body);
  if (chat.type === ChatType.MedicalQuestionnaire) return openQuestionnaire(account, body, chat);
  const words = wordsSearched(account, body);
  // They stand in place of the entry that was pressed.
  for (const message of body.messages ?? []) {
    keepAnswer(chat, words ? { ...message, contentful: { name: words } } : message);
  }
  if (chat.type === ChatType.Knowledge) {
    for (const message of openKnowledgeChat()) addMessage(chat, message);
  } else if (!isConversation(chat)) {
    chat.interview = body.subject === 'onboarding' ? welcomeFor(account) : complaintFor(account, body);
    if (isRenewal(chat)) {
      chat.type = 'renew_rx';
      const halfway = findRenewal(account, chat);
      if (halfway) return halfway;
    }
    if (partner) chat.interview?.given.push(PARTNERS_MEMBER);
    if (words) {
      chat.interview?.given.push(...toldInSearch(words), ...(soundsDangerous(words) ? [SOUNDS_DANGEROUS] : []));
      nameAfter(chat, words);
    }
    // Its pages over the chat lead back to both.
    if (chat.type === 'post_anamnestic') chat.interview?.given.push(`chat:${chat.id}`, `case:${chat.caseId}`);
    if (chat.type === ChatType.Intake) prepareVisit(chat, chat.interview, body);
    askNext(chat);
  }
  chats.current.unshift(chat);
  return chat;
}

/** Whoever found nothing that fits has told already what is wrong. */
function wordsSearched({ user }: Account, body: Partial<NewCase>): string | undefined {
  // In partners' editions a link or a booked visit may name the same reason, without a search.
  const reasons = body.flags?.enable_algolia_intent_search ? chosenReasons(body) : [body.subject];
  return reasons.includes('other_issue') ? searches.get(user._id).trim() || undefined : undefined;
}

/** By their codes. */
function chosenReasons({ selected_intents = [] }: Partial<NewCase>): string[] {
  return selected_intents.flatMap(({ id }) => reasonsForCare.find((reason) => reason.id === Number(id))?.code ?? []);
}

/** Questions before a visit that were left halfway go on where they were. */
function findPreparation(account: Account, appointmentId: string): Chat | undefined {
  const { record } = appointmentOf(account.user._id, appointmentId);
  return chatsOf(account).find((chat) => {
    const sitting = isPreparedIn(chat, record) && sittingOf(chat);
    return sitting && openQuestion(sitting);
  });
}

const isRenewal = ({ interview }: Chat) => scriptNamed(interview?.script)?.name === renewal.name;

/**
 * Whoever has asked for the same medication goes on there until it is decided, and pays for one review. Who names none goes
 * on where they were asked which.
 */
function findRenewal(account: Account, asked: Chat): Chat | undefined {
  const [wanted] = askedToRenew(asked);
  return chatsOf(account).find(
    (chat) =>
      chat.memberId === asked.memberId &&
      isRenewal(chat) &&
      (chat.renewal ? chat.renewal !== 'decided' : !isConversation(chat)) &&
      (wanted ? askedToRenew(chat).includes(wanted) : !chat.renewal && !comesForOne(chat)),
  );
}

const comesForOne = ({ interview }: Chat) => interview?.given.includes(COMES_FOR_ONE);

function renewalFacts(account: Account, body: Partial<NewCase>, lacksRecords: boolean): Fact[] {
  const price = paysForReview(account.user._id) ? [PAYS_FOR_REVIEW] : [];
  const name = medicationIn(body);
  if (!name) return price;
  return [...price, ...factsOn(name, lacksRecords)];
}

/** The search's result reads "Prescription refill: Lisinopril". */
function medicationIn({ selected_intents, selection }: Partial<NewCase>): string | undefined {
  const chosen = [...(selected_intents ?? []).map(({ label }) => label), ...[selection?.name ?? []].flat()];
  return chosen.map((label) => knownAs(label.replace(/^.*: /, ''))).find(Boolean);
}

/** The visit may be booked already, or come from the queue; else its time is chosen at the end. */
function prepareVisit(chat: Chat, interview: Chat['interview'], body: Partial<NewCase>): void {
  if (body.appointment_id) beginPreparation(appointmentOf(chat.ownerId, body.appointment_id), chat);
  else if (body.auto_schedule_on_demand) joinQueue(chat);
  else if (body.selected_intents) {
    interview?.given.push(PREPARES_VISIT, `case:${chat.caseId}`, `intent:${body.selected_intents[0]?.id}`);
  }
}

/** Without messages, and in no list yet. */
export function newChat(account: Account, body: Partial<NewCase>): Chat {
  const type = body.type ?? 'intake';
  return {
    id: newId('chat'),
    ownerId: account.user._id,
    memberId: memberOf(account, body.member_id).id,
    caseId: newId('case'),
    type,
    subject: subjectOf(body) ?? type,
    title: titleOf(body),
    visitId: newId('visit'),
    visitType: type,
    messages: [],
    status: 'none',
    intents: body.selected_intents,
  };
}

function subjectOf({ subject, common_care_symptom }: Partial<NewCase>): string | undefined {
  return subject === PROTOCOL ? covidAssessment.name : (common_care_symptom ?? subject);
}

const lacksLogin = (account: Account) => !account.phone && !givenEmail(account);

function welcomeFor(account: Account): Chat['interview'] {
  const { name, profile } = account.user;
  const lacks = {
    lacks_name: !name,
    lacks_gender: !profile.gender,
    lacks_dob: !profile.dob,
    lacks_login: lacksLogin(account),
  };
  return { script: welcome.name, given: Object.entries(lacks).flatMap(([fact, holds]) => (holds ? [fact] : [])) };
}

function complaintFor(account: Account, body: Partial<NewCase>): Chat['interview'] {
  const about = [subjectOf(body) ?? body.type, body.selection?.code, ...chosenReasons(body)];
  const named = about.find(scriptNamed);
  // "Start a visit" says nothing yet, and nobody can be sorry to hear it.
  const isNothingSaid = subjectOf(body) === ChatType.Intake && !body.selected_intents?.length;
  const unnamed = isNothingSaid ? urgentCare.name : general.code;
  const script = body.ask_a_question ? medicalQuestion.name : (named ?? unnamed);
  const given = [...factsOnPatient(account, body, script), ...(lacksLogin(account) ? ['lacks_login'] : [])];
  const reason = body.intent && PRIMARY_CARE_REASONS[body.intent];
  if (reason) given.push('reason', `reason:${reason}`);
  given.push(...about.flatMap(toldBy));
  if (body.flags?.seeking_referral) given.push(SEEKING_REFERRAL);
  const isKnown = people.some(({ id }) => id === account.user._id) && memberOf(account, body.member_id).is_main_member;
  if (!isKnown) given.push(LACKS_RECORDS);
  if (scriptNamed(script)?.name === renewal.name) given.push(...renewalFacts(account, body, !isKnown));
  return { script, given };
}

/** Members come with their own profile also where they write for somebody else. Only a child was chosen on the way. */
function factsOnPatient(account: Account, body: Partial<NewCase>, script: string): Fact[] {
  const isChosen = !memberOf(account, body.member_id).is_main_member;
  if (isChosen || scriptNamed(script)?.isForHolder) return [];
  const isBooked = body.appointment_id || body.auto_schedule_on_demand;
  if (scriptNamed(script)?.name === renewal.name) return [PATIENT_UNKNOWN, IS_REFILL];
  return isBooked ? [PATIENT_UNKNOWN, IS_BOOKED] : [PATIENT_UNKNOWN];
}

function titleOf(body: Partial<NewCase>): string {
  const { selected_intents: intents, selection, messages, subject, type } = body;
  if (type === ChatType.Knowledge) return 'Health question';
  if (subject === PROTOCOL) return 'COVID-19';
  if (subject === 'behavioral_health') return 'Mental health';
  if (type === ChatType.CareTeam) return 'Care team';
  if (type === 'renew_rx') return 'Prescription renewal';
  if (body.ask_a_question) return 'Medical question';
  const chosen = intents?.map((intent) => intent.label).join(', ');
  const searched = typeof selection?.name === 'string' ? selection.name : selection?.name[0];
  const kind = type === 'anamnestic' ? 'Symptom check' : type;
  const own = type === ChatType.Intake ? 'Your visit' : subjectOf(body);
  const named = chosen || searched || messages?.[0]?.userSelection || own || kind || 'Chat';
  return named.charAt(0).toUpperCase() + named.slice(1).replaceAll('_', ' ');
}
