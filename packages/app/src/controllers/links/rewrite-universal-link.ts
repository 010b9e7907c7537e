/*
 * Chooses a place in the app by the first path segment of a website link, and builds the query
 * that goes with it. The rewriter splits the path, the choosing functions return a pair of path
 * and query, and the rewriter wraps that pair in a new link under the given scheme. Profile and
 * primary care links are decided further by their query. Nothing is kept between calls, and the
 * incoming link is only read.
 */
import type { ParsedUrl } from './parsed-url';
import { QueryMapping } from './query-mapping';

/** Where a link to the website can lead in the app. Most are also the first segment of such a link's path. */
export const UniversalLinkPathMapping = {
  home: 'home',
  myCare: 'my-care',
  carePlan: 'care-plan',
  profile: 'profile',
  pc: 'pc',
  acute: 'acute',
  bh: 'bh',
  ed: 'ed',
  scheduleAppointment: 'schedule_appointment',
  joinAppointment: 'join_appointment',
  search: 'search',
  healthProfile: 'health-profile',
  launchChat: 'launch_chat',
  membership: 'membership',
  paymentMethod: 'payment-method',
  intake: 'intake',
  betweenVisitsIntake: 'between-visits-intake',
  appointments: 'appointments',
  careTeam: 'care-team',
  app: 'app',
  calls: 'calls',
  wob: 'wob',
  scheduling: 'scheduling',
  knowledgeAgentPopup: 'knowledge-agent-popup',
  chats: 'chats',
  cases: 'cases',
} as const;
export type UniversalLinkPath = (typeof UniversalLinkPathMapping)[keyof typeof UniversalLinkPathMapping];

type Query = ParsedUrl['query'];
type Choice = [path: UniversalLinkPath, query: Query];

const Path = UniversalLinkPathMapping;

/** Turns a link to the website into the link of the app's own scheme that means the same. Nothing for other pages. */
export function rewriteUniversalLink(
  link: ParsedUrl,
  scheme: string,
): { path: UniversalLinkPath; url: ParsedUrl } | undefined {
  // Only the leading slash goes here, and this text becomes the new link's pathname: '/chats/7/'
  // is handed on as 'chats/7/'.
  const pathname = link.pathname.replace(/^\//, '');
  // Without dropping the closing slash, 'chats/7/' would split into three parts and lose its id.
  // The bare '/' gives an empty segment, which no case takes.
  const [segment = '', id, ...rest] = pathname.replace(/\/$/, '').split('/');
  // An id counts only as the last segment. Deeper paths such as 'my-care/7/more' are treated as if
  // they had none.
  const choice = choose(segment, rest.length === 0 ? id : undefined, link.query);
  if (!choice) return undefined;
  const [path, query] = choice;
  return { path, url: { protocol: `${scheme}:`, host: '', hostname: '', pathname, query } };
}

function choose(segment: string, id: string | undefined, query: Query): Choice | undefined {
  // The tab is written last, so it replaces a tab that the link itself names.
  const inTab = { ...query, tab: segment };
  const chatsTab: Choice = [Path.home, { ...query, tab: 'chats' }];
  const marked = (key: string) => ({ ...query, [key]: 'true' });
  // Leaves out the link's own query, unlike the helpers above, so nothing but the marker and the
  // id reaches the chat.
  const chatBy = (key: string): Choice => [Path.launchChat, { [QueryMapping.launchChat]: 'true', [key]: id }];
  switch (segment) {
    case Path.home:
      // An empty search stays on the home path. The tab is 'home' either way.
      return [query.search ? Path.search : Path.home, inTab];
    case Path.myCare:
      return id ? chatBy('chat_id') : [segment, inTab];
    case Path.carePlan:
    case Path.app:
    case Path.wob:
    case Path.scheduling:
    case Path.knowledgeAgentPopup:
      return [segment, inTab];
    case Path.profile:
      return chooseInProfile(inTab);
    case Path.pc:
      return [chooseInPrimaryCare(query), marked(QueryMapping.primaryCare)];
    case Path.acute:
      return [segment, marked(QueryMapping.urgentCare)];
    case Path.bh:
      return [segment, marked(QueryMapping.mentalHealth)];
    case Path.ed:
      return [segment, marked(QueryMapping.ed)];
    case Path.chats:
      return id ? chatBy('chat_id') : chatsTab;
    case Path.cases:
      return id ? chatBy('case_id') : chatsTab;
    case Path.calls:
      return id ? [segment, { streamChatId: id }] : chatsTab;
    case Path.appointments:
      return [segment, { appointmentId: id }];
    case Path.intake:
    case Path.betweenVisitsIntake:
    case Path.careTeam:
      return [segment, query];
    // Being listed in the mapping is not enough: '/launch_chat' ends here too, as that name is a
    // result and not a case.
    default:
      return undefined;
  }
}

/**
 * Receives the query with its tab already set. A missing or unlisted section keeps the profile
 * path and passes the query on as it is.
 */
function chooseInProfile(query: Query): Choice {
  const { section } = query;
  switch (section) {
    case Path.healthProfile:
      return [section, { ...query, [QueryMapping.healthProfile]: 'true', [QueryMapping.primaryMember]: 'true' }];
    case Path.membership:
      return [section, { ...query, landing_page: 'membership' }];
    case Path.paymentMethod:
      return [section, { ...query, [QueryMapping.paymentScreen]: 'true' }];
    default:
      return [Path.profile, query];
  }
}

function chooseInPrimaryCare(query: Query): UniversalLinkPath {
  // Scheduling is tested first and wins if a link asks for both. Any text that isn't empty counts
  // as asking.
  if (query[QueryMapping.scheduleAppointment]) return Path.scheduleAppointment;
  return query[QueryMapping.joinAppointment] ? Path.joinAppointment : Path.pc;
}
