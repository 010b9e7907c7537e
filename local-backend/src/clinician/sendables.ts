import type { Sendable } from './sendable';
import { bloodPressureForm } from './sendables/blood-pressure-form';
import { careTeamMenu } from './sendables/care-team-menu';
import { dangerQuestion } from './sendables/danger-question';
import { finding } from './sendables/finding';
import { insuranceQuestion } from './sendables/insurance-question';
import { medicineCheck } from './sendables/medicine-check';
import { paymentPage } from './sendables/payment-page';
import { pharmacyRequest } from './sendables/pharmacy-request';
import { plans } from './sendables/plans';
import { questionnaires } from './sendables/questionnaires';
import { refillOffer } from './sendables/refill-offer';
import { topicMenu } from './sendables/topic-menu';
import { videoCall } from './sendables/video-call';

/**
 * All that the clinician sends by herself. The panel adds what only somebody in her place does: the answer to a message finds
 * its sendable here.
 */
export const sendables: Sendable[] = [
  topicMenu,
  careTeamMenu,
  finding,
  medicineCheck,
  dangerQuestion,
  insuranceQuestion,
  paymentPage,
  pharmacyRequest,
  refillOffer,
  videoCall,
  bloodPressureForm,
  ...questionnaires,
  ...plans,
];
