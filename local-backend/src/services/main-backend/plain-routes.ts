import { Hono } from 'hono';
import { fullAddresses } from '../../core/full-addresses';
import { signedIn } from '../../people/signed-in';
import { addressRoutes } from './address-routes';
import { chatActionRoutes } from './chat-action-routes';
import { chatRoutes } from './chat-routes';
import { featureRoutes } from './feature-routes';
import { footerRoutes } from './footer-routes';
import { healthRecordRoutes } from './health-record-routes';
import { homeRoutes } from './home-routes';
import { memberRoutes } from './member-routes';
import { messageRoutes } from './message-routes';
import { patientRecordRoutes } from './patient-record-routes';
import { paymentRoutes } from './payment-routes';
import { photoRoutes } from './photo-routes';
import { publicRoutes } from './public-routes';
import { questionnaireRoutes } from './questionnaire-routes';
import { renameMember } from './rename-member';
import { schedulerRoutes } from './scheduler-routes';
import { searchRoutes } from './search-routes';
import { treatmentPlanRoutes } from './treatment-plan-routes';
import { userRoutes } from './user-routes';

/** Every route of the main backend. What stands below `signedIn` needs a token. */
export const plainRoutes = new Hono()
  .use(fullAddresses)
  .route('/', publicRoutes)
  .use(signedIn())
  .on('PATCH', ['/api/v2', '/api/v2/members/:memberId'], renameMember)
  .route('/', photoRoutes)
  .route('/', featureRoutes)
  .route('/payments', paymentRoutes)
  .route('/api/v2/users', userRoutes)
  .route('/api/v2/members', memberRoutes)
  .route('/api/v2', homeRoutes)
  .route('/api/v2', searchRoutes)
  .route('/api/v2', patientRecordRoutes)
  .route('/api/v2/addresses', addressRoutes)
  .route('/api/v2', footerRoutes)
  .route('/api/v2/chats', chatActionRoutes)
  .route('/api/v2/chats', chatRoutes)
  .route('/api/v2', messageRoutes)
  .route('/api/v2/appointment_scheduler', schedulerRoutes)
  .route('/api/v2/treatment-plans', treatmentPlanRoutes)
  .route('/api/v2/questionnaires', questionnaireRoutes)
  .route('/api/v2/members/:memberId', healthRecordRoutes)
  .route('/api/v2', healthRecordRoutes);
