/*
 * Runs the analytics service against fakes of the platform's services and checks what each one
 * receives: session starts, presses, funnel events, identities and messages. A test tracks
 * something, calls `arrive` to let the pending sends finish, and then reads the fakes. The clock
 * stands still unless a test sets it. `beforeEach` empties the event lists alone; the store, the
 * session, the identities and the crash reports live on from test to test, so their order matters.
 */
import { notifyGoBack } from '#/navigation/src/notify-hooks';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeCrashReporter } from '#/platform/src/crash-reporter/fake';
import { engagement, fakeEngagement } from '#/platform/src/engagement/fake';
import { fakeEventRouting } from '#/platform/src/event-routing/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { fakeMobileAnalytics, mobileAnalytics } from '#/platform/src/mobile-analytics/fake';
import { pushNotifications } from '#/platform/src/push-notifications/fake';
import { Container } from '#/services/src/container';
import { ResultTypes } from '#/services/src/enumerations/result-types';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { endSession } from '#/utils/src/async/session-scope';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { setUserData } from '../actions/user/user-actions';
import type { AppAnalytics } from './app-analytics';
import { analyticsSession } from './background/analytics-session';
import { segment } from './segment/segment';

const MINUTE = 60_000;
/**
 * Only the type is imported at the top; the class itself is loaded in `beforeAll`, after the
 * services are registered.
 */
let analytics: AppAnalytics;

beforeAll(async () => {
  jest.useFakeTimers({ now: Date.parse('2026-03-04T10:00:00.700Z') });
  provideContent();
  Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
  provideService(Ids.UserProvider, { userId: 'ana' });
  provideService(Ids.ATT, { isGranted: async () => false });
  segment.init('key');
  // The first state needs the content service.
  const { store } = await import('../store/store');
  // The user has to be in the store before events are tracked: `m1` and the campaign turn up in
  // their properties.
  store.dispatch(setUserData({ _id: 'ana', member_id: 'm1', funnel_data: { campaign: 'web' } }));
  const module = await import('./app-analytics');
  analytics = new module.AppAnalytics();
});

/** Lets the events on their way arrive. */
const arrive = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  fakeMobileAnalytics.events = [];
  fakeEngagement.events = [];
  fakeEventRouting.events = [];
});

afterEach(() => jest.restoreAllMocks());

test('a session starts with the first question for it, and tells so once', async () => {
  fakeAppState.change('background');
  await arrive();
  expect(fakeKeyValueStore.items.get('@@Drelm/Session/session')).toBe('null');
  fakeAppState.change('active');

  const { id } = analyticsSession.get();
  await arrive();
  // The session counts from 10:00:00.000 while the clock stands at 10:00:00.700, hence 0.7
  // seconds.
  expect(analyticsSession.get()).toMatchObject({ id, length: 0.7 });
  expect(fakeEventRouting.events).toEqual([
    { event: 'Application', properties: expect.objectContaining({ target: 'session_start', session_id: id }) },
  ]);
});

test('more than five minutes in the background end a session', async () => {
  const { id } = analyticsSession.get();
  fakeAppState.change('background');
  // Pauses count from the full second.
  jest.setSystemTime(Date.now() - 700 + 5 * MINUTE);
  // The pause runs from 10:00:00.000 to 10:05:00.000, exactly five minutes, and the session lives
  // on. One millisecond more, below, ends it.
  fakeAppState.change('active');
  expect(analyticsSession.get().id).toBe(id);

  jest.setSystemTime(Date.now() + 1);
  fakeAppState.change('active');
  expect(analyticsSession.get().id).not.toBe(id);
  await arrive();
  // Only the start of the new session is told; the end of the old one sends nothing.
  expect(fakeEventRouting.events).toHaveLength(1);
});

// The last three columns hold what mobile analytics, the engagement service and event routing get.
// In the first the space of `Modal Viewed` becomes an underscore; the second gets name and target
// joined, and only for events on its white list.
test.each([
  ['a press', () => analytics.trackButtonPress('any_button'), 'buttonpress', [], 'Button Tapped'],
  [
    'a press that starts campaigns',
    () => analytics.trackButtonPress(ButtonPressTargets.SUBMIT_PAY),
    'buttonpress',
    ['buttonpress_submit_pay'],
    'Button Tapped',
  ],
  ['a popup', () => analytics.trackModalEvent('Modal Viewed'), 'Modal_Viewed', [], 'Modal Viewed'],
  ['the back control', async () => notifyGoBack('settings'), 'buttonpress', [], 'Button Tapped'],
])('each service gets %s in its own form', async (_, track, mobile, campaigns, routed) => {
  await track();
  await arrive();
  expect(fakeMobileAnalytics.events.map(({ name }) => name)).toEqual([mobile]);
  expect(fakeEngagement.events.map(({ name }) => name)).toEqual(campaigns);
  expect(fakeEventRouting.events.map(({ event }) => event)).toEqual([routed]);
});

test('an event tells who, where and when, and keeps a case and context of its own', async () => {
  analytics.setContext('home_tab');
  void analytics.trackFunnelEvent(FunnelTargets.LANDING_PAGE_LOADED, { memberId: 'x', caseId: 'c1' });
  // What comes after an event is not part of it.
  analytics.setContext('chat');
  await arrive();
  // The caller's `memberId: 'x'` loses against the `m1` of the store, while its `caseId` survives.
  // Nested records arrive flat, under keys such as `funnelData.campaign`, and the timestamp
  // arrives as text.
  expect(fakeEngagement.events[0]?.properties).toMatchObject({
    memberId: 'm1',
    memberType: 'primary_member',
    caseId: 'c1',
    context: 'home_tab',
    timestamp: String(Date.now()),
    'funnelData.campaign': 'web',
    'device.os': 'ios; 18.5',
    appState: 'active',
    notificationsEnabled: false,
  });
  // Event routing gets a `context` of its own and the ids under other keys.
  expect(fakeEventRouting.events[0]?.properties).toMatchObject({
    context: 'dada-vad',
    user_id: 'ana',
    member_id: 'm1',
  });
});

test('who may not be tracked is counted against advertisements without a name', async () => {
  void analytics.trackFunnelEvent(FunnelTargets.ANONYMOUS_USER_CREATE);
  await arrive();
  // `isGranted` answers false, which empties the member and device ids for mobile analytics; event
  // routing still gets the member.
  expect(fakeMobileAnalytics.events[0]?.parameters).toMatchObject({
    memberId: '',
    device_uniqueId: '',
    attribution: '{"attributionSource":null}',
  });
  expect(fakeEventRouting.events[0]?.properties).toMatchObject({ member_id: 'm1' });
});

test('a service that throws or hangs holds up neither the caller nor the others', async () => {
  // One service never answers and another throws at once; the press must still resolve and reach
  // event routing.
  jest.spyOn(mobileAnalytics, 'logEvent').mockReturnValue(new Promise(() => {}));
  jest.spyOn(engagement, 'logCustomEvent').mockImplementation(() => {
    throw new Error('no service');
  });
  await analytics.trackButtonPress(ButtonPressTargets.SUBMIT_PAY);
  await arrive();
  expect(fakeEventRouting.events).toHaveLength(1);

  fakeMobileAnalytics.failure = new Error('no service');
  // The spies have to go, or the fake would never get to its `failure`.
  jest.restoreAllMocks();
  await analytics.trackButtonPress('any_button');
  await arrive();
  fakeMobileAnalytics.failure = undefined;
  // `toMatchObject` also checks the length of an array, so this is the only report so far: the
  // throwing engagement service left none.
  expect(fakeCrashReporter.reports).toMatchObject([
    { details: { level: 'fatal', extra: { eventName: 'buttonpress', eventTarget: 'any_button' } } },
  ]);
});

test('an event that can not be put together fails nobody but who asks for consent', async () => {
  // Putting an event together includes asking for the push permission, so a rejection here breaks
  // the event itself and not just one service.
  jest.spyOn(pushNotifications, 'checkPermission').mockRejectedValue(new Error('no answer'));
  await analytics.trackButtonPress('any_button');
  await expect(analytics.trackConsentProvided({ legalAgreement: 'hie', selectedResponse: 'opt_in' })).rejects.toThrow(
    'no answer',
  );
});

test('a bot sends no events, but has an identity', async () => {
  configuration.set('ZELK_FEATURE_IS_BOT', 'true');
  await analytics.trackButtonPress(ButtonPressTargets.SUBMIT_PAY);
  await analytics.setUserIdentity('bot', { push_enabled: true });
  await arrive();
  // Reset before the checks: a failed check would skip a later reset, and the tests that follow
  // would run as a bot.
  configuration.set('ZELK_FEATURE_IS_BOT', undefined);
  expect([fakeMobileAnalytics.events, fakeEngagement.events, fakeEventRouting.events]).toEqual([[], [], []]);
  expect([fakeMobileAnalytics.userId, fakeEngagement.userId, fakeCrashReporter.user]).toEqual([
    'bot',
    'bot',
    { id: 'bot' },
  ]);
  expect(fakeEventRouting.identities.at(-1)).toEqual({ userId: 'bot', traits: { push_enabled: true } });
});

test('an identity of null is told to every service but the engagement service', async () => {
  await analytics.setUserIdentity('ana');
  await analytics.setUserIdentity(null);
  await arrive();
  // The engagement logger returns early on null, so its service still holds `ana`.
  expect([fakeMobileAnalytics.userId, fakeEngagement.userId, fakeCrashReporter.user]).toEqual([null, 'ana', null]);
  expect(fakeEventRouting.identities.at(-1)?.userId).toBeUndefined();
});

test('event routing learns once whose events follow', async () => {
  // After another `init` the service has to hear of the user again; two presses tracked in a row
  // still give one identity.
  segment.init('key');
  fakeEventRouting.identities = [];
  void analytics.trackButtonPress('one');
  void analytics.trackButtonPress('two');
  await arrive();
  expect(fakeEventRouting.identities).toEqual([{ userId: 'ana', traits: undefined }]);
});

test("a clinician's message counts as seen when the member is back", async () => {
  const chat = { id: 'chat1', chief_case_id: 'c1', type: 'intake', visits: [] };
  analytics.onChatStartResponse(chat, ResultTypes.NEW);
  const message = { _id: 'm7', type: 'text', source: 'virtual_doctor', provider_type: 'doctor' } as const;
  const seen = () => fakeEventRouting.events.filter(({ event }) => event === 'Message');

  // The app has to be away before the message comes, since a message that arrives in the
  // foreground is reported at once.
  fakeAppState.change('background');
  analytics.onChatResponse({ chatId: 'chat1', next_messages: [message] });
  await arrive();
  expect(seen()).toEqual([]);

  // Becoming active twice must still give one report, as the first return uses up the waiting
  // handler.
  fakeAppState.change('active');
  fakeAppState.change('active');
  await arrive();
  expect(seen()).toMatchObject([{ properties: { target: 'patient_view', chat_id: 'chat1', chat_type: 'visit' } }]);
});

test('a chat whose lists and handlers are null counts as one without any', () => {
  // `JSON.parse` gives `any`, which lets nulls through that the declared types may not allow.
  const chat = JSON.parse('{"id": "chat3", "type": "anamnestic", "visits": null, "messages": null}');
  analytics.setContext('home_tab');
  analytics.onChatStartResponse(chat, ResultTypes.GET);
  analytics.onChatResponse(chat);
  analytics.onOpenValueHandler(JSON.parse('{"title": "Yes", "valueHandler": null}'));
  // The context moved from `home_tab` to `chat`, so the null lists did not stop the chat from
  // being taken in.
  expect(analytics.getContext()).toBe('chat');
});

test("a chat goes with later events, but never with another member's", async () => {
  analytics.onChatResponse({ chatId: 'chat2', chat_type: 'anamnestic', subject: 'cough' });
  void analytics.trackButtonPress('one');
  // Both presses are still on their way when they are checked for, and the session ends between
  // them. The first keeps `chat2` because its properties were taken when it was tracked; the
  // second has no chat.
  endSession();
  void analytics.trackButtonPress('two');
  await arrive();
  expect(fakeEventRouting.events).toMatchObject([
    { properties: { chat_id: 'chat2', extra_data: { chatSubject: 'cough' } } },
    { properties: { chat_id: undefined, extra_data: undefined } },
  ]);
});
