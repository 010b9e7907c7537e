import { setTimeout as pause } from 'node:timers/promises';
import { screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { FakeCall, fakeVideo } from '#/platform/src/video/fake';
import { extensionUrl } from '#/scheduler-v2/src/appointments/extensions';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { memberProvider } from '#/utils/src/members/member-provider';
import { globalStreamCall, globalStreamCallMinimized, noteOrigin } from '#/video-call/src/call-state';
import { videoConnection } from '#/video-call/src/video-connection';
import type { CaseZelkMdStatus } from '#/wire/src/chat';
import { type Appointment, type AppointmentStatus, VisitExtension } from '#/wire/src/visits';
import { mergeChatWithAppointments } from '../chats-tab/visit-chat';
import { refreshChatList } from '../routers/logged-in/refresh-chat-list';
import { getChatForBanner } from './describe-visit-banner';
import { useVisitBanner } from './use-visit-banner';

const NOW = Date.parse('2026-03-11T10:00:00Z');
const MINUTE = 60_000;
const ENDED = 'The video visit has ended';

interface Visit {
  status?: AppointmentStatus;
  inMinutes?: number;
  types?: string[];
  check?: string;
}

const appointment = ({
  status = 'booked',
  inMinutes = 5,
  types = ['ROUTINE'],
  check = 'Completed',
}: Visit): Appointment => ({
  resourceType: 'Appointment',
  id: `at-${inMinutes}`,
  status,
  participant: [],
  start: new Date(NOW + inMinutes * MINUTE).toISOString(),
  appointmentType: { coding: types.map((code) => ({ code })) },
  extension: [{ url: extensionUrl(VisitExtension.PRE_VISIT_CHECK_STATUS), valueString: check }],
});

const chat = (id: string, visits: Visit[], zelkmdStatus?: CaseZelkMdStatus) => ({
  ...mergeChatWithAppointments({ id, type: id === 'care_team' ? id : 'anamnestic' }, []),
  appointments: visits.map(appointment),
  zelkmdStatus,
});

const shown = (...chats: Array<ReturnType<typeof chat>>) => {
  const { chatId, title } = getChatForBanner(chats, NOW) ?? {};
  return title && `${chatId}: ${title}`;
};

test.each<[string, Visit, string | undefined]>([
  ['a visit in 15 minutes', { inMinutes: 15 }, 'Time to join scheduled visit'],
  ['one whose check nobody has noted', { check: '' }, 'Time to join scheduled visit'],
  ['one in 16', { inMinutes: 16 }, undefined],
  ['one of 16 minutes ago', { inMinutes: -16 }, undefined],
  ['one from the queue', { types: ['WALKIN'] }, undefined],
  ['one of another kind too', { types: ['ROUTINE', 'FOLLOWUP'] }, undefined],
  ['one whose check goes on', { check: 'Started' }, undefined],
  ['a failed check two days ahead', { check: 'Failed', inMinutes: 2880 }, 'Action Required'],
  ['a failed check of a visit whose time has passed', { check: 'Failed', inMinutes: -16 }, undefined],
  ['one in the queue', { check: 'Failed', inMinutes: -16, types: ['WALKIN'] }, 'Action Required'],
  ['a failed check of a cancelled visit', { check: 'Failed', status: 'cancelled' }, undefined],
  ['a failed check of a visit that took place', { check: 'Failed', status: 'fulfilled' }, undefined],
])('%s', (_, visit, title) => expect(shown(chat('a', [visit]))).toBe(title && `a: ${title}`));

test('a visit in progress comes first, then the earliest that can be joined', () => {
  const soon = chat('soon', [{ inMinutes: 9 }, { inMinutes: 3 }]);
  const failed = chat('failed', [{ inMinutes: 6, check: 'Failed' }]);
  const running = chat('running', [{ status: 'fulfilled' }], 'in_progress');
  expect(shown(failed, soon, running)).toMatch('running');
  expect(shown(failed, soon, chat('waiting', [{ status: 'checked-in' }], 'in_progress'))).toMatch('soon');
  expect(shown(chat('walk-in', [], 'in_progress'))).toMatch('walk-in');
  expect(shown(chat('care_team', [{ inMinutes: 1 }], 'in_progress'))).toBeUndefined();
});

test.each(['Completed', 'Failed'])(
  'whoever is in the queue, with their check %s, hears that it is time for the visit that they have booked',
  (check) => {
    const queue = chat('queue', [{ types: ['WALKIN'], inMinutes: -5, check }]);
    expect(shown(queue, chat('booked', [{}]))).toMatch('booked');
  },
);

test('a call that was opened from a tab and made small goes on over its own chat, and over none where that can’t be told', async () => {
  const call = new FakeCall('visit', undefined);
  fakeVideo.calls = [call];
  fakeFeatureFlagClient.flags['enable-getstream'] = true;
  await logIn('ana');
  const live = { visitType: 'virtual_doctor', status: 'in_progress' };
  const { id } = await backend.control<{ id: string }>('POST /chats', { owner: 'ana', memberId: 'leo', ...live });
  await settle(refreshChatList);
  await renderScreen(<Tab />);
  await settle(() => videoConnection.setIsEnabled(true));
  await screen.findByText('Join your visit');
  await settle(() => globalStreamCall.next(call));
  const makeSmall = async () => {
    await settle(() => globalStreamCallMinimized.next(false));
    await settle(() => globalStreamCallMinimized.next(true));
    return NavService.getCurrentRoute();
  };
  expect((await makeSmall())?.name).not.toBe(Routes.AppChat);
  noteOrigin(call, { chatId: id, memberId: 'leo' });
  expect(await makeSmall()).toMatchObject({ name: Routes.AppChat, params: { chatId: id } });
});

test('an ended video visit reads as ended, whatever the tab below its chat still hears about visits', async () => {
  fakeFeatureFlagClient.flags['enable-getstream'] = true;
  fakeFeatureFlagClient.flags['native-tab-banner-polling-config'] = 20;
  await logIn('ben');
  const messages = [{ type: 'video_call', data: { call_id: 'over' } }];
  const { id } = await backend.control<{ id: string }>('POST /chats', { owner: 'ben', messages });
  const endLook = backend.hold('GET /main/api/v2/chats', { times: 1 });
  await renderScreen(<Tab />);
  await settle(() => NavService.navigate(Routes.AppChat, { chatId: id }));
  await screen.findByText(ENDED);
  await endLook();
  expect(screen.getByText(ENDED)).toBeOnTheScreen();

  await settle(() => globalStreamCall.next(new FakeCall('another', undefined)));
  await settle(() => globalStreamCall.next(null));
  await settle(() => pause(100));
  expect(screen.getByText(ENDED)).toBeOnTheScreen();
});

function Tab() {
  const { top, bottom } = useVisitBanner();
  return top ?? bottom;
}
const switchTo = (id: string) => settle(() => memberProvider.setActiveMemberById(id));
const RUNNING = 'Your visit is in progress';

test.each([true, false])(
  'another family member’s visit is never shown; with video visits %s',
  async (isVideoOffered) => {
    fakeFeatureFlagClient.flags['enable-getstream'] = isVideoOffered;
    await logIn('ana');
    await renderScreen(<Tab />);
    await screen.findByText(RUNNING);
    const release = backend.hold('GET /main/api/v2/chats');
    await switchTo('leo');
    expect(screen.queryByText(RUNNING)).toBeNull();
    await switchTo('ana-member');
    await switchTo('leo');
    await release();
    expect(screen.queryByText(RUNNING)).toBeNull();
    await switchTo('ana-member');
    await screen.findByText(RUNNING);
  },
);
