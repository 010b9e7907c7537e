import {
  getConverter,
  getFooterComponent,
  getMessageComponent,
  hasSideEffect,
} from '#/chat/src/chat-infra/messages/registry';
import { UICanvasTypes, UIFooterTypes, UISideEffectTypes } from '#/chat/src/constants';
import { registerChatPlugins } from './register-chat-plugins';

/** The `type` of every message that the chat service sends. */
const SERVER_TYPES = `
  account account_completion action_card answer attribute bh_results blood_pressure care_plan_widget chat_content_modal
  chat_end chat_icon checkout client_query complaint condition doctor_diagnosis exclusion_results
  image_button info_card input intake_results intents_quick_links knowledge_agent_divider lottie_with_text
  medical_history message_feedback pc_results photo popup preShareMe primary_care_button profile profileFeature question
  questionnaire questionnaire_complete questionnaire_message referral results sdk_zelk_md_payments selection
  selectionAnswer star_feedback symptom sync_widget tamsic_result text text_note
  treatment_plan_widget video_call warning zelkmd_promo_card`;

beforeAll(registerChatPlugins);

test('every message of the service is turned into one of the screen’s', () => {
  expect(SERVER_TYPES.match(/\w+/g)?.filter((type) => !getConverter(type))).toEqual([]);
});

test('every screen type has its bubble, its input area or its side effect', () => {
  expect([
    ...Object.values(UICanvasTypes).filter((type) => !getMessageComponent(type)),
    ...Object.values(UIFooterTypes).filter((type) => !getFooterComponent(type)),
    ...Object.values(UISideEffectTypes).filter((type) => !hasSideEffect(type)),
  ]).toEqual([]);
});
