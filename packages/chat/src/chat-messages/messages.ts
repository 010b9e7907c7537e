import type { MessageType } from '../chat-infra/messages/message-type';
import { actionCard } from './action-card/action-card-message';
import { answer } from './answer/answer-message';
import { attribute } from './attribute/attribute-message';
import { bloodPressure } from './blood-pressure/blood-pressure-message';
import { busyIndicatorLottie } from './busy-indicator/busy-indicator';
import { carePlan } from './care-plan/care-plan-message';
import { chatContentModal } from './chat-content-modal/chat-content-modal-message';
import { chatEnd } from './chat-end/chat-end-message';
import { chatIcon } from './chat-icon/chat-icon-message';
import { clientQuery } from './client-query/client-query-message';
import { complaintMessage } from './complaint/complaint-message';
import { condition } from './condition/condition-message';
import { consent } from './consent/consent-message';
import { disclaimer } from './disclaimer/disclaimer-message';
import { doctorDiagnosis } from './doctor-diagnosis/doctor-diagnosis-message';
import { exclusionResults } from './exclusion/exclusion-message';
import { infoCard } from './info-card/info-card-message';
import { input } from './input/input-message';
import { intentsQuickLinks, knowledgeAgentDivider, messageFeedback } from './knowledge/knowledge-messages';
import { loadingRefresh } from './loading-refresh/loading-refresh';
import { medicalHistory } from './medical-history/medical-history-message';
import { networkError } from './network-error/network-error';
import { openAgain } from './open-again/open-again';
import { sdkZelkMdPayments } from './payments/payments-message';
import { photo } from './photo/photo-message';
import { popup } from './popup/popup-message';
import { preShareMe } from './pre-share-me/pre-share-me-message';
import { primaryCareButton } from './primary-care-button/primary-care-button-message';
import { profile } from './profile/profile-message';
import { profileFeature } from './profile-feature/profile-feature-message';
import { textWithVisualization } from './prompt/text-with-visualization-message';
import { question } from './question/question-message';
import { questionnaire, questionnaireComplete, questionnaireMessage } from './questionnaire/questionnaire-messages';
import { referral } from './referral/referral-message';
import { results } from './results/results-message';
import { tamsicResult } from './results/tamsic/tamsic-message';
import { selectionMessage } from './selection/selection-message';
import { account, accountCompletion, bhResults, checkout, pcResults } from './side-effect/automatic-answers';
import { symptom } from './symptom/symptom-message';
import { syncWidget } from './sync-widget/sync-widget-message';
import { text } from './text/text-message';
import { textNote } from './text-note/text-note-message';
import { timeBoundary } from './time-boundary/time-boundary';
import { treatmentPlanWidget } from './treatment-plan-widget/treatment-plan-widget-message';
import { videoCall } from './video-call/video-call-message';
import { warning } from './warning/warning-message';

/** Every kind of message that a conversation can hold, by the server's `type`. Each has a folder beside this file. */
export const messages = {
  // Bubbles
  answer,
  text,
  textNote,
  textWithVisualization,
  chatIcon,
  warning,
  chatEnd,
  photo,
  primaryCareButton,
  preShareMe,
  condition,
  doctorDiagnosis,
  knowledgeAgentDivider,
  messageFeedback,
  intents_quick_links: intentsQuickLinks,
  // Cards
  actionCard,
  infoCard,
  medicalHistory,
  syncWidget,
  tamsicResult,
  // The ways on to care
  referral,
  carePlan,
  treatmentPlanWidget,
  videoCall,
  // What the server has the app open, or answer by itself
  chatContentModal,
  exclusionResults,
  sdkZelkMdPayments,
  questionnaire,
  questionnaireMessage,
  questionnaireComplete,
  bhResults,
  checkout,
  pcResults,
  account,
  accountCompletion,
  // The chat's own
  busyIndicatorLottie,
  networkError,
  openAgain,
  timeBoundary,
  // Questions
  bloodPressure,
  clientQuery,
  consent,
  disclaimer,
  popup,
  profileFeature,
  question,
  // The interview's medical questions
  symptom,
  attribute,
  profile,
  // Typed answers and the clinician's chat
  input,
  loadingRefresh,
  // What an interview found
  results,
  // Searches
  complaint: complaintMessage,
  selection: selectionMessage,
} satisfies Record<string, MessageType>;
