import { screen, waitFor } from '@testing-library/react-native';
import { DisclaimerKnowledgeAgentModal } from '#/common-components/src/knowledge-agent/disclaimer-knowledge-agent-modal';
import { NavService } from '#/navigation/src/nav-service';
import { fakeEventStream } from '#/platform/src/event-stream/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { logIn, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderRoute, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { convertMessages } from '../chat-infra/messages/convert-messages';
import { registerChatMessages } from '../register-chat-messages';
import { ask, find, posted, type Question, take, tap, theAnswer } from '../test/ask-question';
import { parseTextFromSalesforce } from './info-card/parse-text-from-salesforce';
import { TamsicLabsMapBanner } from './results/tamsic/tamsic-labs-map-banner';

beforeEach(() => logIn('ana'));

const text = (value: string) => ({ type: 'text', value });
const offers = (...values: string[]) => ({ post_results_cta: values.map((value) => ({ value, display: value })) });

describe('the clinician’s card', () => {
  test.each([
    ['{common.yes} or {common.no}', 'Yes or No'],
    ['Dr. {Patel}', 'Dr. Patel'],
    ['{{Patel}}', '{Patel}'],
    ['} {on\ntwo lines}', '} {on\ntwo lines}'],
  ])('%j reads %j', (given, read) => {
    expect(parseTextFromSalesforce(given, Container.getInstance(Ids.Content))).toBe(read);
  });

  test('opens the profile, which shows every complete item, also two with one heading', async () => {
    const items = [
      { title: 'About me' },
      { title: 'School', body: 'Lakeside' },
      { title: 'School', body: 'Riverside' },
      { body: 'No heading' },
    ];
    await ask({ type: 'info_card', data: { title: 'Plain', titleContent: 'Dr. {Patel}', extraInfo: { data: items } } });
    await take('Dr. Patel');
    await find('Lakeside');
    await find('Riverside');
    expect(screen.queryByText(/About me|No heading|Plain/)).toBeNull();
    expect(screen.getByTestId('chat.infoCard.doctorProfile.placeholderIcon.icon')).toBeOnTheScreen();
  });

  test('is no button where nothing more is known', async () => {
    await ask({ type: 'info_card', data: { title: 'Dr. Patel' } });
    await find('Dr. Patel');
    expect(screen.queryByRole('button', { name: /Patel/ })).toBeNull();
  });
});

test.each<[string, Question, string[]]>([
  ['an unknown action card', { type: 'action_card', subtype: 'other', ctaData: offers('a') }, []],
  ['a card without offers', { type: 'action_card', subtype: 'sub_acute_result', ctaData: offers() }, ['action_card']],
  [
    'a card with one',
    { type: 'action_card', subtype: 'sub_acute_result', ctaData: offers('a') },
    ['action_card', 'zelkmd_promo'],
  ],
  [
    'a COVID result',
    { type: 'tamsic_result', ctaData: offers('a') },
    ['results_animation', 'tamsic_result', 'zelkmd_promo'],
  ],
  ['a COVID result with cards', { type: 'tamsic_result', cards: [] }, ['results_animation', 'results']],
])('what is made of %s', (_, message, types) => {
  registerChatMessages();
  expect(convertMessages([message]).map(({ type }) => type.split('/')[1])).toEqual(types);
});

describe('action cards', () => {
  const data = {
    card_title: text('Your result'),
    long_description: text('Rest well'),
    risk_group: text('Medium risk'),
    condition_content: 'flu',
  };

  test.each([
    ['covid_assessment_result', 'Your result', false],
    ['sub_acute_result', 'Flu', false],
    ['assessment_followup_result', 'Your result', true],
  ])('%s opens its screen', async (subtype, title, showsRisk) => {
    await ask({ type: 'action_card', subtype, data });
    await take(title);
    await find('Rest well');
    expect(screen.queryByText('Risk of your symptoms') !== null).toBe(showsRisk);
  });

  test('a COVID result that names a condition opens its pages', async () => {
    await ask({ type: 'action_card', subtype: 'covid_assessment_result', data: { ...data, condition_id: 'flu' } });
    await take('Your result');
    expect(NavService.getCurrentRoute()).toMatchObject({
      name: Routes.PttPtv,
      params: { conditionId: 'flu', fromIRR: false },
    });
  });
});

describe('a COVID result', () => {
  test('prefers the texts that the server wrote out, and leads to the map', async () => {
    await renderRoute(Routes.CovidResult, {
      longDescription: { type: 'text', value: 'Raw', displayValue: 'Written out' },
    });
    await find('Written out');
    await take(tap('corona.labs.banner'));
    expect(await screen.findByTestId('corona.labs.webview')).toBeOnTheScreen();
  });

  test('the wide banner opens the map once', async () => {
    await renderScreen(<TamsicLabsMapBanner />);
    await take('Find a test site');
    expect(JSON.stringify(trackedEvents()).match(/map_banner/g)).toHaveLength(1);
  });
});

describe('the sync widget', () => {
  test('goes on in a chat that is opened during the sync, and answers once', async () => {
    await backend.control('POST /clock/stop');
    await backend.control('POST /clinician/chat-clinician-active/send/record-sync');
    await renderRoute(Routes.AppChat, { chatId: 'chat-clinician-active' });
    await waitFor(() => expect(fakeEventStream.streams).toHaveLength(1));
    await settle(() => fakeEventStream.push('{"status":"inProgress","steps":[{"processed":1,"total":4}]}'));
    await find('25% done');

    await settle(() => fakeEventStream.push('{"status":"success"}'));
    const answer = await theAnswer();
    expect([answer.status, answer.data]).toEqual(['success', undefined]);
    await find('All done');
    await find('Thank you, I can see your records now.');

    await backend.control('POST /clinician/chat-clinician-active/send/record-sync');
    await find('0% done');
    await settle(() => NavService.replaceCurrent(Routes.AppChat, { chatId: 'chat-clinician-active' }));
    await waitFor(() => expect(fakeEventStream.streams.map(({ isClosed }) => isClosed)).toEqual([true, true, false]));
    await find('All done');
    expect(posted()).toHaveLength(1);
  });
});

test('the disclaimer of the automated agent has its title and four sections', async () => {
  await renderScreen(<DisclaimerKnowledgeAgentModal />);
  expect(screen.getAllByRole('heading', { name: /\w/ })).toHaveLength(5);
  await find('Please leave out names.*');
});
