import { useRoute } from '@react-navigation/core';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Button } from 'react-native';
import { putPatientPharmacy } from '#/addresses/src/pharmacies/pharmacies-api';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeCamera } from '#/platform/src/camera/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakePhotoLibrary } from '#/platform/src/photo-library/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { logIn, reportedErrors } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import {
  ask,
  backKey,
  find,
  ownBubble,
  posted,
  type Question,
  type Step,
  take,
  tap,
  theAnswer,
} from '../../test/ask-question';
import { topParams } from '../../test/stand-in-screens';
import { launchDisclaimer } from '../../utils/question/launch-disclaimer';

const PHARMACY = 101;

beforeEach(async () => {
  await logIn('ana');
  await putPatientPharmacy(PHARMACY);
});

/** A flow of another feature, which closes by itself. */
function Flow({ result }: { result: unknown }) {
  const { onDone } = Object(useRoute().params);
  const finish = () => {
    NavService.back();
    onDone(result);
  };
  return <Button title="Finish" onPress={finish} />;
}

NavService.registerScreen('some_wizard', () => <Flow result={{ value: 'made', display: 'All set' }} />);

const IN_CHAT = [TEST_ROUTE, Routes.AppChat];

const offering = (fields: object, subtype = 'single-choice'): Question => ({
  type: 'question',
  subtype,
  data: {
    options: [
      { value: 'go', display: 'Go', ...fields },
      { value: 'stay', display: 'Stay' },
    ],
  },
});
const handled = (type: string, data?: unknown) => offering({ valueHandler: { type, data } });
const overridden = (subtype: string, data?: object) => handled('value-override-wizard', { subtype, ...data });

const FOODS = [
  { value: 'egg', display: 'Eggs' },
  { value: 'nut', display: { type: 'text', value: 'Nuts' } },
];
const search = handled('open-search', FOODS);
const wizard = handled('pass-through-dialog', 'some_wizard');
const notice = handled('disclaimer', 'plexaDisclaimer');
const terms = handled('generic-disclaimer', { name: 'terms', body: 'The terms', submitTitle: 'I agree' });
const consent = overridden('open-consent', {
  submitTitle: 'I agree',
  options: [{ key: 'care', text: 'Video visits' }],
});
const popup = handled('popup', { title: 'Good to know', button: 'Got it' });
const picker = handled('navigation', { subtype: 'symptom_picker' });
const accept = tap('info_disclaimer_button');

test.each<[string, Question, Step[], object, string | undefined]>([
  ['a search', search, ['Nuts', 'Eggs', 'Done'], { value: [FOODS[1], FOODS[0]] }, 'Nuts, Eggs'],
  ['a search that chose nothing', search, ['Done'], { value: [] }, 'None of the above'],
  ['a wizard', wizard, ['Finish'], { value: 'made' }, 'All set'],
  ['the privacy notice', notice, [accept], { value: 'go' }, 'Go'],
  ['terms', terms, ['I agree'], { value: 'go' }, 'Go'],
  ['a consent', consent, ['Video visits', 'I agree'], { agreements: ['care'] }, 'Accepted'],
  [
    'the pharmacy picker',
    overridden('pharmacy-picker'),
    ['Continue'],
    { value: { PharmacyId: PHARMACY, StoreName: 'Harbor Pharmacy' } },
    'Harbor Pharmacy',
  ],
  ['an unknown handler', handled('teleport'), [], { value: 'go' }, 'Go'],
  ['an unknown wizard', overridden('teleport'), [], { value: 'go' }, 'Go'],
  ['an unknown navigation', handled('navigation', { subtype: 'teleport' }), [], { value: 'go' }, 'Go'],
  ['a side effect that is not the answer', offering({ sideEffect: 'openSettings' }), [], { value: 'go' }, 'Go'],
])('%s is followed by the answer', async (_, asked, steps, data, bubble) => {
  await ask(asked);
  await take('Go', ...steps);
  expect((await theAnswer()).data).toMatchObject(data);
  expect([ownBubble(), openScreens()]).toEqual([bubble, IN_CHAT]);
});

const leave = (text: string) => async () => {
  await find(text);
  await backKey();
};

test.each<[string, Question, Step[]]>([
  ['a search', search, [leave('Eggs')]],
  ['a wizard', wizard, [leave('Finish')]],
  [
    'the health plan’s terms',
    handled('pass-through-dialog', Routes.PellorTOS),
    [leave('Your plan and your care, together')],
  ],
  ['a wizard that the app does not have', handled('pass-through-dialog', 'teleport'), []],
  ['the privacy notice', notice, [() => screen.findByTestId('info_disclaimer_button'), backKey]],
  ['terms, by their cross', terms, [tap('close_popup')]],
  ['terms, by the back key', terms, [leave('I agree')]],
  ['a consent', consent, [leave('I agree')]],
  ['the camera', overridden('open-camera'), [tap('camera_back_button')]],
  ['a popup, by its button', popup, ['Got it']],
  ['a popup, by the back key', popup, [leave('Got it')]],
  ['a link', handled('open-link', { link_url: 'https://zelk.invalid/help' }), [tap('navigation_back')]],
  ['a link without an address', handled('open-link', {}), []],
  ['the symptom picker', picker, [tap('cancel_search')]],
  ['sharing the app', offering({ sideEffect: 'share_app' }), []],
])('leaving %s sends nothing, and the question can still be answered', async (_, asked, steps) => {
  await ask(asked);
  await take('Go', ...steps);
  expect([posted(), openScreens()]).toEqual([[], IN_CHAT]);
  await take('Stay');
  expect((await theAnswer()).data).toMatchObject({ value: 'stay' });
});

test('a double tap opens one screen, and no other option answers meanwhile', async () => {
  await ask(offering({ valueHandler: { type: 'disclaimer', data: 'plexaDisclaimer' } }, 'additional-symptoms'));
  const [go, stay] = [await find('Go'), await find('Stay')];
  await settle(() => [go, go, stay].map((option) => fireEvent.press(option)));
  expect(openScreens()).toEqual([...IN_CHAT, Routes.PlexaDisclaimer]);
  await take(accept);
  expect((await theAnswer()).data).toMatchObject({ value: 'go' });
});

test('a picture is posted as a photo, without the option’s value', async () => {
  fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('a photo'));
  await ask(overridden('chat-image-upload'));
  await take('Go', () => screen.findByTestId('camera'), tap('take_picture_button'));
  const { type, data } = await theAnswer();
  expect([type, data?.signedUrl, data?.value, data?.display]).toEqual([
    'photo',
    expect.stringContaining('/zelk-uploads/'),
    undefined,
    false,
  ]);
});

test('a photo that the phone has already is posted as well, and leaving the library sends nothing', async () => {
  await ask(overridden('open-gallery'));
  const { photo } = fakePhotoLibrary;
  fakePhotoLibrary.photo = undefined;
  await take('Go');
  expect([posted(), openScreens()]).toEqual([[], IN_CHAT]);
  fakePhotoLibrary.photo = photo;
  await take('Go', 'Send');
  expect(await theAnswer()).toMatchObject({
    type: 'photo',
    data: { signedUrl: expect.stringContaining('/zelk-uploads/') },
  });
});

test.each([TEST_ROUTE, Routes.AppChat])(
  'a photo that is on its way when a link leads to “%s” is still the answer',
  async (route) => {
    fakeFiles.contents.set(fakeCamera.photo.path, Buffer.from('a photo'));
    const release = backend.hold('POST /main/photos/sign');
    await ask(overridden('chat-image-upload'));
    const { params } = NavService.getCurrentRoute() ?? {};
    await take('Go', () => screen.findByTestId('camera'), tap('take_picture_button'));
    await settle(() => NavService.navigateByName(route, params));
    expect([posted(), openScreens()?.at(-1)]).toEqual([[], route]);
    await release();
    expect(await theAnswer()).toMatchObject({ type: 'photo', data: { signedUrl: expect.any(String) } });
  },
);

test('a flow returns to the chat that opened it, on whichever route that stands', async () => {
  await ask(overridden('pharmacy-picker'), Routes.UrgentCareChat);
  await take('Go', 'Continue');
  await theAnswer();
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.UrgentCareChat]);
});

const newCases = () => backend.requests('POST /main/api/v2/chats').filter(({ path }) => path.endsWith('/chats'));
const pickCough = async () => {
  fireEvent.changeText(await screen.findByTestId('search_text_input'), 'Coug');
  await take('Cough');
};

test.each<[string, Question, Step[], string[], number]>([
  ['closes the chat', overridden('close-chat'), [], [TEST_ROUTE], 0],
  ['names a new chat', handled('go-to-app-chat', { type: 'anamnestic', subject: 'cough' }), [], IN_CHAT, 1],
  ['searches for a new chat', picker, [pickCough], IN_CHAT, 1],
])('an option that %s still answers the old one', async (_, asked, steps, screens, cases) => {
  await ask(asked);
  await take('Go', ...steps);
  expect((await theAnswer()).data).toMatchObject({ value: 'go' });
  await waitFor(() => expect([openScreens(), newCases().length]).toEqual([screens, cases]));
});

test('whoever has booked a visit answers, and gets to its chat by way of the chats tab', async () => {
  await ask(overridden('open-scheduler'));
  const { chatId } = topParams();
  const navigate = jest.spyOn(NavService, 'navigate');
  await take('Go', () => settle(() => topParams().onCancel({ isBooked: true })));
  expect((await theAnswer()).data).toMatchObject({ value: null });
  expect(navigate.mock.calls.slice(-2)).toEqual([[Routes.ChatsTab], [Routes.AppChat, { chatId }]]);
});

test.each([
  ['is recorded', false],
  ['counts even when it can’t be recorded', true],
])('the privacy notice, accepted outside a chat, %s', async (_, fails) => {
  const RECORDING = 'PATCH /main/api/v2/users/me';
  if (fails) backend.fail(RECORDING);
  Container.getInstance(Ids.UserProvider).userConfig = { nopp: { version: '7' } };
  await renderScreen(null);
  const accepted = jest.fn();
  await settle(() => launchDisclaimer('plexaDisclaimer').then(accepted));
  await take(accept);
  expect(accepted).toHaveBeenCalledWith('plexaDisclaimer');
  if (fails) expect(JSON.stringify(reportedErrors())).toContain('not recorded');
  else
    expect(backend.requests(RECORDING).at(-1)?.body).toEqual({
      flags: { saw_nopp_version: '7' },
    });
});
