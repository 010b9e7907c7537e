import { reads } from '#/http-client/src/test/reads';
import { clock } from '../../../../local-backend/src/core/clock';
import { api } from '../api';
import { CHAT } from './ids';

const APPOINTMENT = 'appointment-chat-visit-today';
const CASE = 'case-visit-today';

export const visitsCalls = {
  getWaitTime: async () => expect(await api.getWaitTime('chat-waiting-for-clinician')).toBe('15 min'),
  checkForCompletedVisits: async () => {
    expect(await api.checkForCompletedVisits({ chatIds: [CHAT] })).toBe(false);
    expect(await api.checkForCompletedVisits({ chatIds: [CHAT, 'chat-closed'] })).toBe(true);
  },
  updateLastVisitRegion: () => api.updateLastVisitRegion(CHAT, { display: 'Massachusetts', value: 'MA' }),
  getAvailableTimeslots: () => api.getAvailableTimeslots(CHAT),
  getAppointment: () => reads(api.getAppointment('chat-visit-today'), 'appointment'),
  selectAppointment: async () => {
    await api.selectAppointment('chat-visit-today');
    expect(await api.getAppointment('chat-visit-today')).toEqual({});
  },
  requestLiveVisit: () => reads(api.requestLiveVisit(CHAT, true), 'payment_required'),
  createIntakeAppointment: () =>
    reads(
      api.createIntakeAppointment(CASE, {
        resourceType: 'Slot',
        id: '1',
        status: 'free',
        schedule: {},
        start: '2031-05-01T14:00:00Z',
      }),
      'id',
    ),
  intakeAppointmentCheckIn: () => {
    // The visit begins in two hours.
    clock.advance(2 * 60 * 60 * 1000);
    return api.intakeAppointmentCheckIn(APPOINTMENT, CASE);
  },
  cancelIntakeAppointment: () => api.cancelIntakeAppointment(APPOINTMENT, CASE),
};
