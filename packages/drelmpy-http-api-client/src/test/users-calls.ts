import { reads } from '#/http-client/src/test/reads';
import { requestLog } from '../../../../local-backend/src/core/request-log';
import { accountById } from '../../../../local-backend/src/people/accounts';
import { registerIdentity } from '../../../../local-backend/src/people/identity-registrations';
import { issuePair } from '../../../../local-backend/src/people/tokens';
import { api } from '../api';
import { MEMBER } from './ids';

export const usersCalls = {
  refreshToken: async () =>
    reads(api.refreshToken((await issuePair('ana', 'drelm_app', 'main')).refresh_token), 'access_token'),
  registerUser: async () => {
    const registration = { name: null, profile: {}, settings: { locale: 'en-US' }, attribution: {} };
    await reads(api.registerUser(registration), '_id', 'access_token', 'refresh_token');
    expect(requestLog.current.at(-1)?.body).toEqual(registration);
    expect(requestLog.current.at(-1)?.headers).not.toHaveProperty('authorization');
  },
  getUser: () => reads(api.getUser(), '_id', 'member_id', 'profile', 'settings', 'flags'),
  updateUser: async () =>
    expect((await api.updateUser({ settings: { chat_sound: false } })).settings).toMatchObject({
      chat_sound: false,
      locale: 'en-US',
    }),
  setUserFlag: async () => expect((await api.setUserFlag('saw_tos_version', '8')).flags.saw_tos_version).toBe('8'),
  mergeLeadUser: () => api.mergeLeadUser({ name: 'Ana' }, 'ana'),
  completeLogin: () => api.completeLogin('token'),
  associateDrelmUserToIdentityUser: () =>
    reads(api.associateDrelmUserToIdentityUser(registerIdentity()), 'access_token', 'refresh_token'),
  getClientConfig: async () => expect((await api.getClientConfig()).tos.version).toEqual(expect.any(String)),
  sendUserLocation: () => api.sendUserLocation({ latitude: 42.4, longitude: -71, timestamp: 1 }),
  sendDeviceData: async () => {
    await api.sendDeviceData({ fcm_token: 'fcm', token: 'push', is_sandbox: false });
    const timezone = new Date().getTimezoneOffset();
    expect(requestLog.current.at(-1)?.body).toMatchObject({ os: 'ios', locale: 'en-US', timezone, is_sandbox: false });
  },
  getPubNubConfig: () => reads(api.getPubNubConfig(), 'auth_key', 'subscribe_key'),
  getUploadPhotoURL: () => reads(api.getUploadPhotoURL(), 'upload_url', 'download_url', 'id'),
  getPatientsAuthorized: () => reads(api.getPatientsAuthorized(), 'user_id', 'dob', 'has_photo_id'),
  putPatientsAuthorized: () => api.putPatientsAuthorized({ patient_email: 'identity' }, MEMBER),
  getDisclaimers: () => api.getDisclaimers(),
  submitDisclaimer: () => api.submitDisclaimer({ id: 'sms' }),
};

export const membersCalls = {
  getMembers: async () => expect((await api.getMembers()).members.map(({ id }) => id)).toContain(MEMBER),
  createMember: () =>
    reads(api.createMember({ dob: '2020-02-29', gender: 'female', first_name: 'Noa', last_name: 'Rivera' }), 'id'),
  updateMember: async () => {
    await api.updateMember({ name: 'Leonard' }, MEMBER);
    await api.updateMember({ name: 'Ana Maria' });
    expect(
      accountById('ana')
        ?.members.map(({ name }) => name)
        .slice(0, 2),
    ).toEqual(['Ana Maria', 'Leonard']);
  },
  deleteMemberById: () => api.deleteMemberById(MEMBER),
  deleteMembers: () => api.deleteMembers(),
};
