/** The kinds of chat and of visit that have a header of their own. */
export const HeaderType = {
  ONBOARDING: 'onboarding',
  PRE_HEALTH_CHAT: 'pre_health_chat',
  MEMBER_ONBOARDING: 'member_onboarding',
  ASSESSMENT: 'assessment',
  ANAMNESTIC: 'anamnestic',
  POST_ANAMNESTIC: 'post_anamnestic',
  ASK_A_QUESTION: 'ask_a_question',
  RENEW_RX: 'renew_rx',
  PRIMARY_CARE: 'primary_care',
  VISIT_INTAKE: 'intake',
  BETWEEN_VISITS_INTAKE: 'between_visits_intake',
  KNOWLEDGE: 'knowledge',
  CARE_TEAM: 'care_team',
} as const;

/** An assessment has its own header in whatever chat it runs. */
export function getHeaderType(visitType: string | undefined, conversationType: string | undefined): string | undefined {
  return visitType === HeaderType.ASSESSMENT ? visitType : conversationType;
}
