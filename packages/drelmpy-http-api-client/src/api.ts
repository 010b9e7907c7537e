import { createService } from '#/http-client/src/create-service';
import { getApi } from './client';
import { addresses } from './operations/addresses';
import { chats } from './operations/chats';
import { content } from './operations/content';
import { features } from './operations/features';
import { footers } from './operations/footers';
import { healthRecords } from './operations/health-records';
import { home } from './operations/home';
import { members } from './operations/members';
import { payments } from './operations/payments';
import { questionnaires } from './operations/questionnaires';
import { search } from './operations/search';
import { treatmentPlans } from './operations/treatment-plans';
import { users } from './operations/users';
import { visits } from './operations/visits';

/** The main backend: `api.getCase(chatId, { messagesLimit: 50 })`. */
export const api = createService(
  {
    ...addresses,
    ...chats,
    ...content,
    ...features,
    ...footers,
    ...healthRecords,
    ...home,
    ...members,
    ...payments,
    ...questionnaires,
    ...search,
    ...treatmentPlans,
    ...users,
    ...visits,
  },
  getApi,
);
