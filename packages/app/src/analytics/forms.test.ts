import { getFlattenedAppboyPayload } from './appboy/get-flattened-appboy-payload';
import { getSha256 } from './appboy/get-sha256';
import { cutFirebaseParameter, normalizeName, normalizeParameters } from './firebase/firebase-form';
import { hideIdsInAddresses } from './hide-ids-in-addresses';
import { payloadNormalizer } from './segment/segment-properties';

describe('addresses in events', () => {
  test.each([
    ['https://app.example.com/chats/64ab12/open?code=1234#top', 'https://app.example.com/chats/…/open'],
    ['zelk://login?token=abc', 'zelk://login'],
    ['https://ana:secret@example.com/privacy', 'https://example.com/privacy'],
    ['See https://example.com/terms, or zelk://visit/77', 'See https://example.com/terms, or zelk://visit/…'],
    ['Sleep 8/10, pain 3', 'Sleep 8/10, pain 3'],
  ])('%s is sent as %s', (text, sent) => {
    expect(hideIdsInAddresses({ url: text, answer: [text], count: 2 })).toEqual({
      url: sent,
      answer: [sent],
      count: 2,
    });
  });
});

describe('mobile analytics', () => {
  const parameters = (count: number) =>
    Object.fromEntries(Array.from({ length: count }, (_, index) => [index === count - 1 ? 'target' : `p${index}`, 1]));

  test('25 parameters stay, of 26 the first 24 by need', () => {
    expect(Object.keys(cutFirebaseParameter(parameters(25)))).toHaveLength(25);
    const kept = Object.keys(cutFirebaseParameter(parameters(26)));
    expect(kept).toHaveLength(24);
    expect([kept[0], kept[1], kept.at(-1)]).toEqual(['target', 'p0', 'p22']);
  });

  test('parameters are flat, short, and there', () => {
    const payload = { 'a b': true, caseId: null, memberId: '', count: 2, device: { os: 'ios' }, text: 'x'.repeat(200) };
    expect(normalizeParameters(payload)).toEqual({
      a_b: 'true',
      memberId: '',
      count: 2,
      device: '{"os":"ios"}',
      text: 'x'.repeat(100),
    });
  });

  test.each([
    ['Modal Viewed', 'Modal_Viewed'],
    ['2nd_visit', 'nd_visit'],
    ['a'.repeat(60), 'a'.repeat(40)],
  ])('the name %s becomes %s', (name, accepted) => expect(normalizeName(name)).toBe(accepted));
});

test.each([
  [
    { device: { os: 'ios' }, ids: ['a', 'b'], count: 0, note: '' },
    { 'device.os': 'ios', 'ids.0': 'a', 'ids.1': 'b', count: 0, note: '' },
  ],
  [{ extraData: {}, list: [], caseId: null, geo: undefined, deep: { none: null } }, {}],
  ['text', {}],
  [undefined, {}],
])('engagement gets %j in one level', (payload, flat) => {
  expect(getFlattenedAppboyPayload(payload)).toEqual(flat);
});

test('the alias is the lower-case hexadecimal SHA-256 of the id', () => {
  expect(getSha256('abc')).toBe('ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad');
  expect(getSha256('')).toBeNull();
});

test.each([
  [{ activeChatId: 'a' }, { chat_id: 'a' }],
  // Dashboards rely on it: the event's own chat counts, also when it has none.
  [{ chatId: undefined, activeChatId: 'a' }, { chat_id: undefined }],
  [{ isScheduled: true, is_scheduled: false }, { is_scheduled: false }],
  [
    { caseId: 'c', device_uniqueId: 'd', sessionId: 's', featureFlagDefaultValue: 1 },
    { drelmpy_case_id: 'c', device_id: 'd', session_id: 's', feature_flag_default_value: 1 },
  ],
  [{ num_overall_appt_available_next_14_days: 3 }, { num_overall_appt_available_next_14_days: 3 }],
  [{ funnelData: {}, sessionStart: '', context: 'chat', anything: 1 }, {}],
])('event routing gets %j as %j', (payload, properties) => {
  expect(payloadNormalizer(payload)).toStrictEqual(properties);
});
