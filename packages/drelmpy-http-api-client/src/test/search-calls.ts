import { requestLog } from '../../../../local-backend/src/core/request-log';
import { api } from '../api';

export const searchCalls = {
  getIntents: async () =>
    expect((await api.getIntents({ limit: 10, excludeActions: ['covid', 'bh'] }))[0]).toHaveProperty('action'),
  getPrescribableDrugs: () => api.getPrescribableDrugs({ limit: 'all' }),
  searchMedications: async () => {
    await api.searchMedications({ q: 'ibu', limit: 50, useVarnel: true }, { chat_id: 'ä1' });
    const header = requestLog.current.at(-1)?.headers.analytics_data ?? '';
    expect(JSON.parse(Buffer.from(header, 'base64').toString())).toEqual({ chat_id: 'ä1' });
  },
  searchSpecializations: () => api.searchSpecializations({ q: 'a' }),
  searchConditions: () => api.searchConditions({ q: 'a' }),
  searchTests: () => api.searchTests({ q: 'a' }),
};
