import { type ContextType, contextTypes } from '#/services/src/enumerations/context-types';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { MessageTargets } from '#/services/src/targets/message-targets';
import { type ChatStartRecord, NetworkMessageTypes, type ServerMessage, type Visit } from '#/wire/src/chat';
import { notificationQuestionIn } from './notification-questions';
import { funnel, notification, press, type Report } from './report';
import { Sources } from './sources';

/** A chat was begun, not merely opened again. */
export function newChatReports({
  type,
  subject,
  visits,
}: Pick<ChatStartRecord, 'type' | 'subject' | 'visits'>): Report[] {
  switch (type) {
    case 'anamnestic':
      return [
        contextOfVisits(visits),
        subject === 'corona'
          ? funnel(FunnelTargets.ASSESSMENT_START)
          : funnel(FunnelTargets.INTERVIEW_START, { symptomId: subject }),
      ];
    case 'post_anamnestic':
      return [funnel(FunnelTargets.POST_ANAMNESTIC_INTERVIEW_START, { subject })];
    case 'ask_a_question':
      return [press(ButtonPressTargets.ASK_A_QUESTION_HEALTH_QUESTION, { context: contextTypes.INTENT_DIALOG })];
    case 'renew_rx':
      return [contextOfVisits(visits), funnel(FunnelTargets.RENEW_RX_START)];
    default:
      return [];
  }
}

const CONTEXT_BY_VISIT: Record<string, ContextType> = {
  preshare: contextTypes.ZelkMD,
  covid_intent: contextTypes.COVID,
  assessment: contextTypes.COVID,
  renew_rx: contextTypes.RENEW_RX,
  treatment: contextTypes.TREATMENT_PLANS,
  primary_care: contextTypes.PCP_VISIT,
};

/** The last visit decides, unless the case was ever on its way to a doctor. */
export function contextOfVisits(visits?: readonly Pick<Visit, 'type'>[] | null): ContextType {
  const wasPreshared = visits?.some(({ type }) => type === 'preshare');
  const kind = wasPreshared ? 'preshare' : visits?.at(-1)?.type;
  return CONTEXT_BY_VISIT[kind ?? ''] ?? contextTypes.CHAT;
}

/** Questions from this source came with a reply; each source counts once a reply. */
export function newSourceReports(source: string): Report[] {
  const question = notificationQuestionIn(source);
  return [
    ...(COMPLETES_REGISTRATION.includes(source) ? [press(ButtonPressTargets.COMPLETE_REGISTRATION)] : []),
    ...(question ? [notification(question.shown)] : []),
  ];
}

const COMPLETES_REGISTRATION = ['interview_onboarding.continue_button', 'interview_onboarding.symptom_search'];

export function newMessageReports({ source, type }: Pick<ServerMessage, 'source' | 'type'>): Report[] {
  const submitted = funnel(MessageTargets.ZelkMD_CASE_SUBMITTED);
  if (source === 'preshare.wait_for_zelkmd') return [submitted];
  if (source !== Sources.VIRTUAL_DOC) return [];
  const isInfoCard = type === NetworkMessageTypes.INFO_CARD;
  return isInfoCard ? [funnel(MessageTargets.ZelkMD_STARTSTAGE_DIALOG), submitted] : [submitted];
}
