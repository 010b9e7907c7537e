/*
 * Holds the handlers behind the debug screen's buttons: deleting the user, removing the
 * primary-care chat, and opening single steps of the visit flows with test data. The two that
 * delete something on a server run one at a time and tell the outcome through alerts or the log.
 * The preparation steps get callbacks in their params that log a message and navigate back to the
 * debug screen, so a step can be tried without the flow around it.
 */
import { api } from '#/drelmpy-http-api-client/src/api';
import { NavService } from '#/navigation/src/nav-service';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { MEDICAL_HISTORY_SYNC_PREP_ROUTES, PRE_VISIT_PREP_ROUTES, Routes } from '#/services/src/routes';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { configuration } from '#/utils/src/configuration/configuration';
import { ofEdition } from '#/utils/src/editions/of-edition';
import { redurivoreGovernmentIdTemplate, renderNativePersonaInquiry } from '#/utils/src/flow-manager/persona-inquiry';
import { createLogger } from '#/utils/src/logging/create-logger';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { shouldUseAccountsInsteadOfIdentity } from '#/vadaderovuz/src/should-use-accounts-instead-of-identity';
import type { PartnerType } from '#/wire/src/editions';
import { removeChat, setHidden } from '../actions/chats';
import { identity } from '../api/identity';
import { getPrimaryCareChatId } from '../store/chats/chats-selectors';
import { dispatch, getState } from '../store/store-holder';
import { logout } from '../utils/logout/logout';

const log = createLogger('app/src/debug/debug-actions');

/**
 * The same on each call, unlike newTestChatId, so the steps opened with it share one chat id.
 */
const FIXED_TEST_CHAT_ID = 'testchatid0.4920564102410613';

const SCHEDULER_TEST_CASE = {
  patientState: 'NY',
  sfCaseId: '500000000000TEST00',
  visitReasons: ['asthma'],
  caseId: '0123456789abcdef01234567',
};

/** Elsewhere the identity service deletes the user. */
const deletesAccounts: Record<PartnerType, boolean> = { zelk: true, pravel: true, orvane_cresh: false, wendril: true };

/**
 * The accounts service is used only if its switch is on and the edition's entry is true: with the
 * switch on, zelk goes there and orvane_cresh still goes to the identity service. A failure is
 * alerted and returns early, so nobody is logged out unless the deletion went through.
 */
export const handleDeleteUser = oneRunAtATime(async (accountId: string) => {
  try {
    const hasAccount = shouldUseAccountsInsteadOfIdentity() && ofEdition(deletesAccounts);
    await (hasAccount ? accountsService.deleteAccount(accountId) : identity.deleteUser());
  } catch (error) {
    log.error('The user was not deleted', error);
    alerts.alert('Error occured while deleting identity user');
    return;
  }
  const text = Container.getInstance(Ids.Content).getString('common.ok', 'Ok');
  // Logging out waits for the button. The alert is not cancelable, so that it can't be waved away
  // while the deleted user's session goes on.
  const onPress = () => logout().catch((error) => log.error('The deleted user was not logged out in full', error));
  alerts.alert('Succesful Delete', 'identity user deleted, logging out.', [{ text, onPress }], { cancelable: false });
});

export const handleRemovePcChat = oneRunAtATime(async () => {
  const chatId = getPrimaryCareChatId(getState());
  if (!chatId) {
    alerts.alert('No PC chat can be found');
    return;
  }
  // Hidden before the request, so the store reflects the removal at once. The chat leaves the
  // store only after the backend has agreed; if the request fails, the flag is set back to false.
  dispatch(setHidden(chatId, true));
  try {
    await api.removeCase(chatId);
    dispatch(removeChat(chatId));
    alerts.alert('PC chat has been removed');
  } catch (error) {
    dispatch(setHidden(chatId, false));
    log.error('error while removing pc chat', error);
  }
});

export function runPersona(): void {
  // Returns a handler, so the alert opens when the inquiry ends and not while these options are
  // being built.
  const say = (message: string) => () => alerts.alert(message);
  renderNativePersonaInquiry({
    template: redurivoreGovernmentIdTemplate(),
    onSuccess: say('persona completed'),
    onFail: ({ message }) => alerts.alert(message),
    onCancel: say('persona canceled'),
  }).catch((error) => {
    // Reached when the inquiry can't be opened at all; one that opened and then failed reports
    // through onFail.
    log.error('The identity inquiry did not open', error);
    alerts.alert(String(error));
  });
}

export function handleOpenPreVisitInstructions(): void {
  openPreVisitStep(PRE_VISIT_PREP_ROUTES.INSTRUCTIONS, { chatId: newTestChatId() });
}

export function handleOpenPersonaPolling(): void {
  openPreVisitStep(PRE_VISIT_PREP_ROUTES.PERSONA_POLLING, verifiedChat());
}

export function handleOpenAdditionalDetails(): void {
  openPreVisitStep(PRE_VISIT_PREP_ROUTES.ADDITIONAL_DETAILS, verifiedChat());
}

export function handleOpenGovernmentId(): void {
  // Here the chat id and the callbacks stand beside the screen's name, whereas openPreVisitStep
  // nests them under params.
  NavService.navigate(Routes.MedicalHistorySyncPrep, {
    screen: MEDICAL_HISTORY_SYNC_PREP_ROUTES.GOVERNMENT_ID,
    chatId: newTestChatId(),
    onDone: (result) => {
      // Whatever the step hands over is reduced to 'true' or 'false', so a missing result shows as
      // 'false'.
      alerts.alert(String(Boolean(result)));
      onDone();
    },
    onCancel,
  });
}

export function handleOpenSchedulerV2(): void {
  NavService.navigate(Routes.ScheduleAppointmentV2, SCHEDULER_TEST_CASE);
}

/**
 * Adds the same two callbacks to each step, so finishing and canceling both lead back to the debug
 * screen.
 */
function openPreVisitStep(screen: string, params: { chatId: string; template?: string }): void {
  NavService.navigate(Routes.PreVisitPrep, { screen, params: { ...params, onDone, onCancel } });
}

/**
 * Random, so each opening gets a chat id of its own, for example testchatid0.25.
 */
const newTestChatId = () => `testchatid${Math.random()}`;

/**
 * A function and not a constant, so the template is read from the configuration when the button is
 * pressed, not when the module loads.
 */
const verifiedChat = () => ({
  chatId: FIXED_TEST_CHAT_ID,
  template: configuration.get('ZELK_PERSONA_TEMPLATE_PRAVEL'),
});

const onDone = () => returnSaying('onDone called');

const onCancel = () => returnSaying('onCancel called');

/**
 * Navigates to the debug screen by name, so a step returns there however many screens it has
 * opened.
 */
function returnSaying(message: string): void {
  log.debug(message);
  NavService.navigate(Routes.DebugInformation);
}
