import { reads } from '#/http-client/src/test/reads';
import { api } from '../api';

export const homeCalls = {
  getHomepage: () => reads(api.getHomepage(), 'cases', 'buttons'),
  getHomeTriage: () => reads(api.getHomeTriage(), 'content', 'common_issues'),
  getCommonSymptoms: async () => expect((await api.getCommonSymptoms())[0]).toHaveProperty('code'),
  gosv: async () => expect(await api.gosv(5000)).toMatch(/^\d+\.\d+\.\d+$/),
  getFeatureFlagsWithContext: () => api.getFeatureFlagsWithContext(),
  recordFeatureExposure: () => api.recordFeatureExposure('new-home'),
  featureExperimentEnroll: () => api.featureExperimentEnroll('new-home', { group: 'b' }),
  sendMetric: () => api.sendMetric('timing', 'loaded', 120),
  getStaticContent: () =>
    reads(
      api.getStaticContent({ contentKeys: { appStrings: ['common.next'] }, contentContext: { locale: 'en-US' } }),
      'appStrings',
    ),
  getDataEncryptionPublicKeyFromServer: async () =>
    expect(await api.getDataEncryptionPublicKeyFromServer()).toContain('BEGIN PUBLIC KEY'),
  getJson: async () => expect(JSON.parse(await api.getJson('/api/v2/client_config'))).toHaveProperty('tos'),
};
