import { Container } from '#/services/src/container';
import type { KeyBefore } from '#/services/src/contracts/content';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { dayjs } from '#/utils/src/dates/dayjs';
import { parseDate } from '#/utils/src/dates/parse-date';
import { SubscriptionStatus } from '#/wire/src/payments';
import { type TreatmentPlanStatus, TreatmentType } from '#/wire/src/treatments';
import { Color, type ColorName } from '#/zelkui/src/color';
import { type PlanSubscription, type TreatmentPlan, TreatmentPlanActionRequiredType } from '../records/treatment-plan';

export const TreatmentPlanAlertBarType = {
  ...TreatmentPlanActionRequiredType,
  WAIT_TO_DOCTOR: 'wait_to_doctor',
  REVIEW_INFORMATION: 'review_information',
  PLAN_NO_LONGER_ACTIVE: 'plan_no_longer_active',
  PAYMENT_FAILURE: 'payment_failure',
  CANCEL_REQUESTED: 'cancel_requested',
} as const;
export type TreatmentPlanAlertBarType = (typeof TreatmentPlanAlertBarType)[keyof typeof TreatmentPlanAlertBarType];

const Alert = TreatmentPlanAlertBarType;

/** A plan that needs something of the member shows that in place of these. */
const BY_STATUS: Partial<Record<TreatmentPlanStatus, TreatmentPlanAlertBarType>> = {
  approved: Alert.REVIEW_INFORMATION,
  rejected: Alert.PLAN_NO_LONGER_ACTIVE,
};

/** The one thing that a plan has to tell, if any. Without a subscription status its rules don't apply. */
export function getAlertBarTypeForTreatmentPlan(
  { status, actionRequired, treatmentType }: Pick<TreatmentPlan, 'status' | 'actionRequired' | 'treatmentType'>,
  { subscriptionStatus, cancelAtPeriodEnd, allowResume = true }: PlanSubscription = {},
): TreatmentPlanAlertBarType | undefined {
  const isPastDue = subscriptionStatus === SubscriptionStatus.PAST_DUE;
  const isRunning = isPastDue || subscriptionStatus === SubscriptionStatus.ACTIVE;
  if (isRunning && cancelAtPeriodEnd && status === 'active' && allowResume) return Alert.CANCEL_REQUESTED;
  if (isPastDue) return Alert.PAYMENT_FAILURE;
  if (status === 'pending') return Alert.WAIT_TO_DOCTOR;
  if (status === 'expired' || status === 'canceled') {
    // The other treatments have no questionnaire to begin again with.
    return treatmentType === TreatmentType.ERECTILE_DYSFUNCTION ? Alert.ENABLE_ASSESSMENT : Alert.PLAN_NO_LONGER_ACTIVE;
  }
  if (status !== 'active' && !(status in BY_STATUS)) return undefined;
  return actionRequired ? actionRequired.type : BY_STATUS[status];
}

export interface AlertContent {
  title?: string;
  message?: string;
  buttonText?: string;
  backgroundColor: ColorName;
}

type Topic = KeyBefore<'.message'> & KeyBefore<'.buttonText'>;

/** A message and a button stand beside the title, or the title stands alone. */
type Texts = { ground?: ColorName } & (
  | { topic: Topic & KeyBefore<'.title'>; title?: undefined }
  | { topic?: Topic; title: TextKey }
);

const TEXTS: Record<TreatmentPlanAlertBarType, Texts> = {
  wait_to_doctor: {
    topic: 'treatmentPlan.statusScreen.pending',
    title: 'treatmentPlan.statusScreen.pending.topMessage',
  },
  enable_assessment: { topic: 'treatmentPlan.actionRequired.assessment' },
  reassessment_required: { topic: 'treatmentPlan.actionRequired.reassessment' },
  medical_confirmation_required: { topic: 'treatmentPlan.actionRequired.medicationConfirmation' },
  plan_no_longer_active: { title: 'treatmentPlan.statusScreen.rejected.topMessage' },
  review_information: { title: 'treatmentPlan.acceptPlanScreen.topMessage', ground: Color.LabelBackground },
  payment_failure: { topic: 'treatmentPlan.actionRequired.paymentFailure', ground: Color.BackgroundWarning },
  cancel_requested: { topic: 'treatmentPlan.actionRequired.resumePlan' },
};

export function getTreatmentPlanAlertBarContentObject(
  type: TreatmentPlanAlertBarType,
  { expiresAt }: TreatmentPlan,
  currentPeriodEnd: string | undefined,
): AlertContent {
  const texts = TEXTS[type];
  const { topic, ground = Color.BackgroundGray } = texts;
  const variables = { expireAt: formatDay(expiresAt), currentPeriodEnd: formatDay(parseDate(currentPeriodEnd)) };
  const read = (key: TextKey) => Container.getInstance(Ids.Content).getString(key, undefined, variables);
  return {
    title: read(texts.title ?? `${texts.topic}.title`),
    message: topic && read(`${topic}.message`),
    buttonText: topic && read(`${topic}.buttonText`),
    backgroundColor: ground,
  };
}

/** "Tuesday, March 5" */
export function formatDay(date: Date | undefined): string | undefined {
  return date && dayjs(date).format('dddd, MMMM D');
}
