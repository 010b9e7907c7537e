import type { ActionCardTypes, InputSubtypes, ServerMessage } from '../chat';
import type { ActionCardMessage } from './action-card';
import type { AttributeMessage } from './attribute';
import type { BloodPressureMessage } from './blood-pressure';
import type { CarePlanMessage } from './care-plan';
import type { ChatContentModalMessage, ChatContentModalSubtypes } from './chat-content-modal';
import type { ChatEndMessage } from './chat-end';
import type { ComplaintMessage } from './complaint';
import type { DoctorDiagnosisMessage } from './doctor-diagnosis';
import type { ExclusionResultsMessage } from './exclusion-results';
import type { InfoCardMessage } from './info-card';
import type { InputMessage } from './input';
import type { FeedbackMessage } from './knowledge';
import type { MedicalHistoryMessage } from './medical-history';
import type { ChatIconMessage, TextNoteMessage, WarningMessage } from './notices';
import type { PaymentsRequestMessage } from './payments';
import type { PhotoMessage } from './photo';
import type { ImageButtonMessage, LottieWithTextMessage, PromoCardMessage } from './plugins';
import type { PopupMessage } from './popup';
import type { PreShareMeMessage } from './pre-share-me';
import type { PrimaryCareButtonMessage } from './primary-care-button';
import type { ProfileMessage } from './profile';
import type { ProfileFeatureMessage } from './profile-feature';
import type { QuestionMessage, QuestionSubtypes } from './question';
import type { QuestionnaireQuestionMessage, QuestionnaireRequestMessage } from './questionnaire';
import type { ReferralMessage } from './referral';
import type { ResultsMessage } from './results';
import type { SelectionMessage } from './selection';
import type { SymptomMessage } from './symptom';
import type { SyncWidgetMessage } from './sync-widget';
import type { TextMessage } from './text';
import type { TreatmentPlanWidgetMessage } from './treatment-plan-widget';
import type { VideoCallMessage } from './video-call';

/** All that a server says in a chat. What arrives may be of another kind, and is a `ServerMessage` until it is read. */
export type SaidMessage =
  // Bubbles and cards
  | Kind<'text', TextMessage>
  | Kind<'text_note' | 'textNote', TextNoteMessage>
  | Kind<'chat_icon', ChatIconMessage>
  | Kind<'warning', WarningMessage>
  | Kind<'photo', PhotoMessage>
  | Kind<'info_card', InfoCardMessage>
  | Kind<'action_card', ActionCardMessage, ActionCardTypes>
  | Kind<'doctor_diagnosis', DoctorDiagnosisMessage>
  | Kind<'chat_end', ChatEndMessage>
  | Kind<'results' | 'intake_results' | 'tamsic_result', ResultsMessage>
  | Kind<'messageFeedback', FeedbackMessage>
  | Kind<'knowledgeAgentDivider' | 'intents_quick_links', ServerMessage>
  // The ways on to care
  | Kind<'referral', ReferralMessage>
  | Kind<'care_plan_widget', CarePlanMessage>
  | Kind<'treatment_plan_widget', TreatmentPlanWidgetMessage>
  | Kind<'video_call', VideoCallMessage>
  | Kind<'primary_care_button', PrimaryCareButtonMessage>
  | Kind<'image_button', ImageButtonMessage>
  | Kind<'lottie_with_text', LottieWithTextMessage>
  | Kind<'zelkmd_promo_card', PromoCardMessage>
  // Questions
  | Kind<'question', QuestionMessage, QuestionSubtypes>
  | Kind<'input', InputMessage, InputSubtypes>
  | Kind<'symptom', SymptomMessage>
  | Kind<'attribute', AttributeMessage>
  | Kind<'profile', ProfileMessage>
  | Kind<'profileFeature', ProfileFeatureMessage>
  | Kind<'complaint', ComplaintMessage>
  | Kind<'selection', SelectionMessage>
  | Kind<'popup', PopupMessage>
  | Kind<'blood_pressure', BloodPressureMessage>
  | Kind<'medical_history', MedicalHistoryMessage>
  | Kind<'preShareMe', PreShareMeMessage>
  | Kind<'sync_widget', SyncWidgetMessage>
  // What the app opens, or answers by itself
  | Kind<'chat_content_modal', ChatContentModalMessage, ChatContentModalSubtypes>
  | Kind<'exclusion_results', ExclusionResultsMessage>
  | Kind<'sdk_zelk_md_payments', PaymentsRequestMessage>
  | Kind<'questionnaire', QuestionnaireRequestMessage>
  | Kind<'questionnaire_message', QuestionnaireQuestionMessage>
  | Kind<'questionnaire_complete' | 'client_query' | 'checkout' | 'pc_results' | 'bh_results', ServerMessage>;

export type Kind<Type, Message extends { data?: unknown }, Subtype = string> = Omit<Message, 'type' | 'data'> & {
  type: Type;
  subtype?: Subtype;
  data?: Fields<NonNullable<Message['data']>>;
};

/** The same, as a record: that is how a message is kept and read, and no interface passes for one. */
type Fields<Data> = { [Field in keyof Data]: Data[Field] };
