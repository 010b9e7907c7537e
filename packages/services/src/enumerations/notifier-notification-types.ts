/** Kinds of notifications that the notifier shows. */
export const NotifierNotificationTypes = {
  SymptomChecker: 'symptom_checker',
  NewMessage: 'new_message',
  PurchasedZelkMd: 'purchased_zelkmd',
  Refill: 'refill',
  IrrCta: 'irr_cta',
  Navigation: 'navigation',
  TakeReassessment: 'take_reassessment',
  TreatmentAbandonment: 'treatment_abandonment',
  Fallback: 'fallback',
  PCFollowUp: 'pc_follow_up',
  PCHealthReview: 'pc_health_review',
  PCCompleteInitialVisit: 'pc_complete_initial_visit',
  ScheduledAppointment: 'scheduled_appointment',
} as const;
