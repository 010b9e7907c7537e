import { api } from '#/drelmpy-http-api-client/src/api';
import { createLogger } from '#/utils/src/logging/create-logger';
import { SubscriptionStatus } from '#/wire/src/payments';
import { type ShippingStatusResponse, TreatmentPlanStatus } from '#/wire/src/treatments';
import { isLive } from '../flow/choose-plan';
import { formatFirstLineAddress } from '../texts/addresses';
import { formatMedicationName } from '../texts/treatments';
import { createTreatmentPlanFromResponse, getSymptomCodeForTreatmentPlan, type TreatmentPlan } from './treatment-plan';

const log = createLogger('treatments/src/records/ordered-treatments');

/** A treatment that the account holder has asked for or gets, as the care plan lists it. */
export interface OrderedTreatment {
  id: string;
  caseId: string;
  symptomCode: string | undefined;
  medication: string;
  /** Where it is sent. */
  address: string | undefined;
  /** "approved" waits for the member, "running" sends what is due, "unpaid" waits for another card. */
  stage: 'in_review' | 'approved' | 'running' | 'unpaid';
  shippingStatus: ShippingStatusResponse | undefined;
}

/** None when they can't be read: the rest of the care plan doesn't depend on them. */
export async function getOrderedTreatments(): Promise<OrderedTreatment[]> {
  try {
    const plans = (await api.getUserTreatmentPlans()).map(createTreatmentPlanFromResponse);
    return await Promise.all(plans.filter(isLive).map(describe));
  } catch (error) {
    log.error('The ordered treatments were not read', error);
    return [];
  }
}

async function describe({ id, caseId, treatmentType, status, mailOrder }: TreatmentPlan): Promise<OrderedTreatment> {
  const [info, orders] = await Promise.all([
    api.getTreatmentPlanInfo(id),
    mailOrder ? api.fetchTreatmentPlanOrders(id) : [],
  ]);
  const [order] = orders;
  const sentTo = order?.shipping_address ?? info.order_preview?.shipping_address;
  return {
    id,
    caseId,
    symptomCode: getSymptomCodeForTreatmentPlan(treatmentType),
    medication: formatMedicationName(info.medication_data ?? {}),
    address: sentTo && formatFirstLineAddress(sentTo.address),
    stage: info.subscription_status === SubscriptionStatus.PAST_DUE ? 'unpaid' : stageOf(status),
    shippingStatus: order?.shipping_status,
  };
}

function stageOf(status: TreatmentPlanStatus): OrderedTreatment['stage'] {
  if (status === TreatmentPlanStatus.APPROVED) return 'approved';
  const isAskedFor = status === TreatmentPlanStatus.CREATED || status === TreatmentPlanStatus.PENDING;
  return isAskedFor ? 'in_review' : 'running';
}
