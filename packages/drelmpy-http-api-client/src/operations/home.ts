import { get } from '#/http-client/src/operation';
import type { CommonSymptom, Homepage, HomeTriage } from '#/wire/src/home';

export const home = {
  getHomepage: () => get<Homepage>('/api/v2/homepage'),

  getHomeTriage: () => get<HomeTriage>('/api/v2/home_triage'),

  getCommonSymptoms: () => get<CommonSymptom[]>('/api/v2/common_symptoms'),
};
