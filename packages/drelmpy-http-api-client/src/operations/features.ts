import { get, post } from '#/http-client/src/operation';
import { path } from '#/http-client/src/path';
import { plainText } from '../plain-text';

/** The backend's own feature flags, experiments and metrics, and the app version that it asks for. */
export const features = {
  /** Oldest version of the app that the backend still serves. */
  gosv: (timeout: number) => get('/gosv', { timeout, ...plainText }),

  getFeatureFlagsWithContext: () => get('/features/feature_flags_with_context'),

  recordFeatureExposure: (feature: string) => post<void>(path`/features/${feature}/record_exposure`),

  featureExperimentEnroll: (feature: string, enrolment: Record<string, unknown>) =>
    post<void>(path`/features/${feature}/experiment/enroll`, enrolment),

  sendMetric: (metric_type: 'count' | 'rate' | 'timing', name: string, value: number) =>
    post<void>('/metrics', { metric_type, name, value }),
};
