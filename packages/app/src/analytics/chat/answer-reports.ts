import { contextTypes } from '#/services/src/enumerations/context-types';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import type { ServerMessage } from '#/wire/src/chat';
import { notificationQuestionIn } from './notification-questions';
import { funnel, notification, press, type Report } from './report';

interface Answer {
  questionId: string | undefined;
  value: unknown;
}

/** The member has answered; the source of the question tells what that means. */
export function answerReports({ source, question_info, data }: ServerMessage<unknown>): Report[] {
  const origin = source || question_info?.question_source;
  if (!origin) return [];
  const value = data instanceof Object && 'value' in data ? data.value : undefined;
  const answer = { questionId: question_info?.question_id, value };

  const question = notificationQuestionIn(origin);
  const asked = question ? [notification(question.answered, { answer: value })] : [];
  const object = SOURCE_TO_OBJECT[origin];
  if (object) return [...asked, press(`${object}_${howAnswered(value)}`, { questionId: answer.questionId })];
  const reports = REPORTS_BY_SOURCE[origin] ?? [];
  return [...asked, ...(typeof reports === 'function' ? reports(answer) : reports)];
}

function howAnswered(value: unknown): 'done' | 'skip' | 'confirm' {
  if (value) return 'done';
  return value === null ? 'skip' : 'confirm';
}

/** Questions that ask for one thing, by its name. */
const SOURCE_TO_OBJECT: Record<string, string> = {
  'interview_onboarding.biological_sex': 'usergender',
  'interview_onboarding.child_biological_sex': 'membergender',
  'interview_onboarding.child_dob_input': 'memberdob',
  'interview_onboarding.child_generally_healthy': 'generallyhealthy',
  'interview_onboarding.child_name_input': 'membername',
  'interview_onboarding.dob_input': 'userdob',
  'interview_onboarding.email_input': 'useremail',
  'interview_onboarding.symptom_search': 'symptomsearch',
};

const pressWithAnswer =
  (target: string) =>
  ({ value }: Answer) => [press(target, { answer: value })];

const pressYesOrNo =
  (yes: string, no: string) =>
  ({ value }: Answer) => [press(value ? yes : no)];

const REPORTS_BY_SOURCE: Record<string, Report[] | ((answer: Answer) => Report[])> = {
  'interview_onboarding.intent': ({ value }) => [
    press(ButtonPressTargets.INTENT_QUESTION_DONE, { answerValue: value }),
    ...(value === 'tamsic_assessment' ? [contextTypes.COVID_ONBOARDING] : []),
  ],
  'interview_onboarding.intent_answer': ({ questionId }) => [
    press(ButtonPressTargets.INTENT_INTRO_CONTINUE, { questionId }),
  ],
  'interview_onboarding.continue_button': [press(ButtonPressTargets.COMPLETE)],
  'interview_onboarding.how_do_you_feel': [press(ButtonPressTargets.COMPLETE)],
  'interview_onboarding.pellor': ({ questionId, value }) => [
    press(value ? ButtonPressTargets.TRV_CONNECT : ButtonPressTargets.TRV_CONNECT_DECLINE, { questionId }),
  ],
  'interview_onboarding.family_mode_question': pressYesOrNo(
    ButtonPressTargets.PEDSPROMPT_MYCHILD,
    ButtonPressTargets.PEDSPROMPT_MYSELF,
  ),
  'interview_onboarding.child_obgyn_disclaimer': [press(ButtonPressTargets.HD_OBGYN_DISCLAIMER_ACCEPT)],
  INTENT_QUESTION: ({ value }) => [press(intentTarget(value))],

  preshare_from_web: [press(ButtonPressTargets.WEB_CASE_WELCOME_CHAT_PROCEED, { context: contextTypes.WEB_2_APP })],
  'preshare.try_it': [contextTypes.ZelkMD],
  'preshare.which_state': ({ questionId, value }) => [
    press(ButtonPressTargets.STATE_CONFIRM, { questionId, context: contextTypes.ZelkMD, answer: value }),
  ],
  'preshare.which_state_conclude': [funnel(FunnelTargets.FINISHED_ACCOUNT_WIZARD, { context: contextTypes.PRE_SHARE })],
  'preshare.account_create_conclude': [press(ButtonPressTargets.CONFIRM_ACCOUNT)],
  'preshare.submit_to_zelkmd': [press(ButtonPressTargets.SUBMIT_PAY)],
  'preshare.case_note_input': [press(ButtonPressTargets.ADDNOTE)],
  'preshare.chronic_conditions_question': pressWithAnswer(ButtonPressTargets.CHRONIC_CONDITIONS_CONTINUE),
  'preshare.emr_consent_question': pressWithAnswer(ButtonPressTargets.EMR_CONSENT_ANSWER),
  'health_review.chronic_conditions_question': pressWithAnswer(ButtonPressTargets.CHRONIC_CONDITIONS_CONTINUE),
  'health_review.emr_consent_question': pressWithAnswer(ButtonPressTargets.EMR_CONSENT_ANSWER),
  'post_zelkmd.satisfaction_question': ({ value }) =>
    value === 'great' ? [press(ButtonPressTargets.ZelkMDSURVEY_GREAT)] : [],

  'ask_a_question.select_question': ({ value }) => {
    const context = contextTypes.INTENT_DIALOG;
    if (value === 'sick') return [press(ButtonPressTargets.ASK_A_QUESTION_FEEL_SICK, { context })];
    if (value === 'condition') return [press(ButtonPressTargets.ASK_A_QUESTION_TREAT_CONDITION, { context })];
    return [];
  },
  'general_question.answer_question': [
    press(ButtonPressTargets.SUBMIT_HEALTH_QUESTION, { context: contextTypes.ZelkMD }),
  ],
  'member_selection.select_symptom': [press(ButtonPressTargets.HD_WHOABOUT_ANSWER)],
  'member_selection.child_obgyn_disclaimer': [press(ButtonPressTargets.HD_OBGYN_DISCLAIMER_ACCEPT)],

  'renew_rx.reminder': pressWithAnswer(ButtonPressTargets.INELIGIBLE_RX_REMINDER),
  'renew_rx.image_capture': pressWithAnswer(ButtonPressTargets.MEDICATION_LABEL),
  'renew_rx.image_capture_no': pressWithAnswer(ButtonPressTargets.PHARMACY_INFO),

  'goals_of_care.goals_of_care_question': ({ value }) => [
    press(ButtonPressTargets.PC_GOALS_CONTINUE, { answer: marksOf(value) }),
  ],
  'goals_of_care.other_goc_input': pressWithAnswer(ButtonPressTargets.PC_GOALS_FREETEXT_SUBMIT),
  'prompt_for_medical_history_sync.family_mode_question': pressYesOrNo(
    ButtonPressTargets.MEDICAL_HISTORY_SYNC_CONFIRM,
    ButtonPressTargets.MEDICAL_HISTORY_SYNC_SKIP,
  ),
};

/** What the member came for. */
export function intentTarget(value: unknown): string {
  switch (value) {
    case 'learn':
      return ButtonPressTargets.HD_INTENT_LEARN;
    case 'treatment':
      return ButtonPressTargets.HD_INTENT_TREATMENT;
    case 'tryout':
      return ButtonPressTargets.HD_INTENT_TRYOUT;
    default:
      return ButtonPressTargets.HD_INTENT_OTHER;
  }
}

/** A selection as a record: `['sleep', 'weight']` becomes `{ sleep: true, weight: true }`. */
function marksOf(selected: unknown): Record<string, true> {
  return Object.fromEntries([selected ?? []].flat().map((value) => [String(value), true]));
}
