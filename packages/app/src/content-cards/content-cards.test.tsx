import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeEngagement } from '#/platform/src/engagement/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { links } from '#/platform/src/links';
import { Routes } from '#/services/src/routes';
import { logIn, logOut, trackedEvents } from '#/testing/src/app';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { ContentCard } from '#/wire/src/home';
import { BACKEND } from '../../../../local-backend/src/services/content/backend-address';
import type { ContentCardsMode } from './content-card';
import { ContentCards } from './content-cards';
import { NotifierSection } from './notifier/notifier-section';
import { useEnhanceContentCards } from './use-enhance-content-cards';

function card(id: string, screenName: string, created: number, fields: Partial<ContentCard> = {}): ContentCard {
  const marks = { viewed: false, clicked: false, pinned: false, dismissible: true, expiresAt: -1 };
  return {
    id,
    title: id,
    type: 'Classic',
    created,
    ...marks,
    ...fields,
    extras: { screen: screenName, ...fields.extras },
  };
}

function Cards({ mode }: { mode: ContentCardsMode }) {
  const { cards } = useEnhanceContentCards();
  return mode === 'notifier_tab' ? <NotifierSection cards={cards} /> : <ContentCards {...{ cards, mode }} />;
}

async function show(mode: ContentCardsMode, cards: ContentCard[]) {
  await renderScreen(<Cards mode={mode} />);
  await settle(() => fakeEngagement.showCards(cards));
}

const reports = () => fakeEngagement.cardEvents.map(({ id, event }) => `${event} ${id}`);

beforeEach(() => logIn('ana'));
afterEach(() => jest.useRealTimers());

test('the chats show their newest card alone, and none after a logout', async () => {
  await show('chats', [card('new', 'chats_tab', 200), card('old', 'chats_tab', 100), card('home', 'home_tab', 300)]);
  expect(screen.getAllByText(/^(new|old|home)$/)).toHaveLength(1);
  expect(reports()).toEqual(['impression new']);
  await logOut();
  expect(screen.queryByText('new')).toBeNull();
});

test.each([
  ['Classic', 'true', true, 1],
  ['Captioned', 'TRUE', false, 0],
])('a %s card opens its page', async (type, showWebviewHeader, showHeader, tracked) => {
  const url = 'https://example.com/sleep';
  const fields = { type, url, domain: 'Read', openURLInWebView: true, extras: { showWebviewHeader } };
  await show('home', [card('a', 'home_tab', 1, fields)]);
  await press(screen.getByRole('button', { name: 'Read' }));
  expect(NavService.getCurrentRoute()).toMatchObject({ name: Routes.WebviewCard, params: { uri: url, showHeader } });
  expect(reports()).toEqual(['impression a', 'pressed a']);
  expect(trackedEvents().filter(({ ctaText }) => ctaText === 'Read')).toHaveLength(tracked);
});

test('dismissing the last card moves to the one before it', async () => {
  await show('home', [card('a', 'home_tab', 2, { dismissible: false }), card('b', 'home_tab', 1)]);
  fireEvent.scroll(screen.getByTestId('content_cards.strip'), { nativeEvent: { contentOffset: { x: 340 } } });
  await press(screen.getByRole('button', { name: 'close card' }));
  expect(screen.getByLabelText('card 1/2')).toBeOnTheScreen();
  expect(reports()).toEqual(['impression a', 'impression b', 'dismissed b', 'impression a']);
});

test('cards that take the place of the only one start with the first', async () => {
  await show('home', [card('a', 'home_tab', 1)]);
  await press(screen.getByRole('button', { name: 'close card' }));
  await settle(() => fakeEngagement.showCards([card('b', 'home_tab', 3), card('c', 'home_tab', 2)]));
  expect(screen.getByLabelText('card 1/2')).toBeOnTheScreen();
});

test.each([
  [undefined, 0],
  ['https://example.com/slow.png', 1400],
  [`${BACKEND}/content/pictures/sleep_card.svg`, 0],
  [`${BACKEND}/content/pictures/missing.svg`, 0],
])('with the picture %s the carousel comes to rest at %d', async (image, translateX) => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
  await show('home', [card('a', 'home_tab', 1, { image })]);
  await settle(() => jest.advanceTimersByTime(1000));
  expect(screen.getByTestId('content_cards.carousel')).toHaveAnimatedStyle({ transform: [{ translateX }] });
});

test('the app’s own card for health questions takes the place of a delivered one', async () => {
  fakeFeatureFlagClient.set('enable-static-knowledge-content-card', true);
  await show('home', [
    card('twin', 'home_tab', 2e9, { url: 'app://knowledge-agent-popup' }),
    card('a', 'home_tab', 2e9),
  ]);
  expect(screen.getAllByText(/^(twin|a|Have a health question\?)$/).map(({ props }) => props.children)).toEqual([
    'Have a health question?',
    'a',
  ]);
});

describe('the notifier', () => {
  beforeEach(() => fakeFeatureFlagClient.set('enable-home-tab-notifier', true));

  test('shows the newest card that is for the active member', async () => {
    await show('notifier_tab', [
      card('For Leo', 'notifier_tab', 2, { extras: { memberId: 'leo' } }),
      card('For all', 'notifier_tab', 1, { extras: { memberId: ' ' } }),
    ]);
    expect(screen.getByText('For all')).toBeOnTheScreen();
    await settle(() => memberProvider.setActiveMemberById('leo'));
    expect(screen.getByText('For Leo')).toBeOnTheScreen();
  });

  test('is a button itself where its card has no call to action', async () => {
    await show('notifier_tab', [card('News', 'notifier_tab', 1)]);
    await press(screen.getByRole('button', { name: 'News' }));
    expect(reports()).toEqual(['pressed News']);
  });

  test('takes its loader away when a link fails, and reports the press', async () => {
    let refuse = () => {};
    jest.spyOn(links, 'openURL').mockReturnValueOnce(
      new Promise((_, reject) => {
        refuse = reject;
      }),
    );
    await show('notifier_tab', [card('a', 'notifier_tab', 1, { url: 'other://app' })]);
    await press(screen.getByText('a'));
    expect(screen.getByTestId('notifier.loader')).toBeOnTheScreen();
    await settle(refuse);
    expect(screen.queryByTestId('notifier.loader')).toBeNull();
    expect(reports()).toEqual(['pressed a']);
  });
});
