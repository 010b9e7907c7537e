import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { links } from '#/platform/src/links';
import { Container } from '#/services/src/container';
import { EventTemplateNames } from '#/services/src/enumerations/event-template-names';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { inThisSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { canSwitchProfiles } from '#/utils/src/members/can-switch-profiles';
import { memberProvider } from '#/utils/src/members/member-provider';
import { getState } from '../../../store/store-holder';
import { isReady } from '../../../store/user/user-selectors';
import { tokens } from '../../../utils/encryption-manager/tokens';
import type { UrlHandler } from '../app-url-controller';
import { isUniversalLinkApplicable } from '../link-kinds';
import type { ParsedUrl } from '../parsed-url';
import {
  UniversalLinkPathMapping as Path,
  rewriteUniversalLink,
  type UniversalLinkPath,
} from '../rewrite-universal-link';
import {
  edInHandler,
  healthProfileInHandler,
  mentalHealthInHandler,
  primaryCareInHandler,
  urgentCareInHandler,
} from './care-handlers';
import { careTeamInHandler, launchChatInHandler } from './chat-handlers';
import { emailLoginConfirmationHandler } from './email-login-confirmation-handler';
import { betweenVisitsIntakeInHandler, intakeCreateInHandler, searchInHandler } from './intake-handlers';
import { knowledgeAgentPopupInHandler } from './knowledge-agent-handler';
import { landingPageInHandler } from './landing-page-handler';
import { partnerEmailSigninHandler, validatePartnerMatchesAuthPath } from './partner-signin-handlers';
import { paymentScreenInHandler } from './payment-handlers';
import { tabInHandler } from './tab-handler';
import {
  appointmentsInHandler,
  callsInHandler,
  joinAppointmentInHandler,
  scheduleAppointmentInHandler,
} from './visit-handlers';

const log = createLogger('app/src/controllers/links/handlers/universal-link-handler');

/** A place that has no handler here is shown by the website. */
const HANDLERS: Partial<Record<UniversalLinkPath, UrlHandler>> = {
  [Path.home]: tabInHandler,
  [Path.myCare]: tabInHandler,
  [Path.carePlan]: tabInHandler,
  [Path.profile]: tabInHandler,
  [Path.pc]: primaryCareInHandler,
  [Path.acute]: urgentCareInHandler,
  [Path.bh]: mentalHealthInHandler,
  [Path.ed]: edInHandler,
  [Path.launchChat]: launchChatInHandler,
  [Path.membership]: landingPageInHandler,
  [Path.careTeam]: careTeamInHandler,
  [Path.app]: tabInHandler,
  [Path.wob]: tabInHandler,
  [Path.scheduling]: tabInHandler,
  [Path.healthProfile]: healthProfileInHandler,
  [Path.scheduleAppointment]: scheduleAppointmentInHandler,
  [Path.joinAppointment]: joinAppointmentInHandler,
  [Path.appointments]: appointmentsInHandler,
  [Path.calls]: callsInHandler,
  [Path.intake]: intakeCreateInHandler,
  [Path.betweenVisitsIntake]: betweenVisitsIntakeInHandler,
  [Path.search]: searchInHandler,
  [Path.paymentMethod]: paymentScreenInHandler,
  [Path.knowledgeAgentPopup]: knowledgeAgentPopupInHandler,
};

/** Shows a page of the product's website as the place in the app that matches it, or else in the in-app browser. */
export const universalLinkHandler: UrlHandler = {
  isApplicable: (link, url) => isUniversalLinkApplicable(url) && !isSignInLink(link, url) && isLoggedIn(),
  async apply(link, url) {
    if (!url.pathname.includes('auth')) trackClick(link, url);
    const rewritten = rewriteUniversalLink(url, Container.getInstance(Ids.Vezodadev).getBundleId() ?? '');
    const handler = rewritten && HANDLERS[rewritten.path];
    if (!rewritten || !handler?.isApplicable(link, rewritten.url)) {
      // The failure would quote the link.
      links.openBrowser(link).catch(() => log.warn('The in-app browser did not open'));
      return;
    }
    const { memberId } = url.query;
    if (memberId && !(await switchToMember(memberId))) return;
    const follow = () => handler.apply(link, rewritten.url);
    await (memberId && !canSwitchProfiles() ? followFor(memberId, follow) : follow());
  },
};

/** The app changes back to the member's own profile once what the link has opened is closed: nobody else could. */
async function followFor(memberId: string, follow: () => unknown): Promise<void> {
  const isSameSession = inThisSession();
  let followed: unknown;
  const open = async () => {
    followed = follow();
    await followed;
  };
  launchScreen(open, 'closed').catch(() => {
    if (isSameSession() && memberProvider.activeMember?.id === memberId) memberProvider.setMainMemberActive();
  });
  await followed;
}

/** These carry a code that works once, and have handlers of their own: neither analytics nor a browser may get them. */
function isSignInLink(link: string, url: ParsedUrl): boolean {
  return (
    (url.pathname.startsWith('/auth') && !!url.query.oobCode) ||
    validatePartnerMatchesAuthPath(url) ||
    [partnerEmailSigninHandler, emailLoginConfirmationHandler].some((handler) => handler.isApplicable(link, url))
  );
}

const isLoggedIn = () => tokens.hasTokens() && isReady(getState());

function trackClick(link: string, { query }: ParsedUrl): void {
  const { utm_campaign_name = null, utm_medium = null, utm_source = null } = query;
  void Container.getInstance(Ids.Analytics).track(EventTemplateNames.DEEP_LINK_CLICKED, {
    url: link,
    utm_campaign_name,
    utm_medium,
    utm_source,
  });
}

/** Resolves with whether the member is active now. A link for anybody outside the family leads to the home tab only. */
async function switchToMember(id: string): Promise<boolean> {
  log.info('setting active member from universal-link');
  if (memberProvider.activeMember?.id === id) return true;
  if (!memberProvider.getMemberById(id)) {
    log.warn('memberStore doesnt contain member from universal link, trying to reload');
    const isSameSession = inThisSession();
    await memberProvider.addMembersToStore();
    if (!isSameSession()) return false;
  }
  const isInFamily = !!memberProvider.getMemberById(id);
  if (isInFamily) memberProvider.setActiveMemberById(id);
  else NavService.navigate(Routes.HomeTab);
  return isInFamily;
}
