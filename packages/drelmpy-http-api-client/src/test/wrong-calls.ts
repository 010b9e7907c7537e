import { api } from '../api';

/** Never run: the type check fails as soon as one of these compiles. */
export const wrongCalls = [
  // @ts-expect-error The setting is called chat_sound.
  () => api.updateUser({ settings: { sound: true } }),
  // @ts-expect-error An options record is no query.
  () => api.getCase('chat', { timeout: 3500 }),
  // @ts-expect-error Members have a gender.
  () => api.createMember({ dob: '2020-02-29', first_name: 'Noa', last_name: 'Rivera' }),
  // @ts-expect-error Paths spell the treatment out; "ed" belongs into bodies.
  () => api.getTreatmentPlanOptions('ed'),
  // @ts-expect-error The reply holds both tokens, and no user.
  async () => (await api.refreshToken('token')).user,
];
