/*
 * Follows results from the message to the member's answer, on rendered screens with a fake
 * backend, alerts, links and live channel. The early tests cover the animation, the loading of
 * offers, the bubble and the report it opens; the later ones cover the report's calls to action
 * and the footer that offers the doctor service. Requests are held or made to fail on purpose, so
 * that a second press or a step back falls into the time before the reply.
 */
import { screen, waitFor, within } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeLiveChannel } from '#/platform/src/live-channel/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { Emitter, ON_ZelkMD_BUTTON_PRESS } from '#/utils/src/events/events';
import type { ResultsOffer, ServerCondition } from '#/wire/src/chat';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { UIFooterTypes, UIResultCardTypes } from '../../constants';
import { ask, backKey, find, posted, take, tap, theAnswer } from '../../test/ask-question';
import { IrrAnimation } from './bubble/irr-animation';
import { Alert } from './conditions/alert';
import { ZelkMdPromoFooter } from './zelkmd-promo-footer/zelkmd-promo-footer';

beforeEach(() => logIn('ana'));
// One test installs fake timers; left in place, they would stall the waits of the tests after it.
afterEach(() => jest.useRealTimers());

/**
 * Longer than the one second that the testing library waits by default.
 */
const SLOW = { timeout: 5000 };
/**
 * The names of the open routes from the bottom up, so the last one is on top; empty while there is
 * no navigation state.
 */
const stack = () => NavService.getState()?.routes.map(({ name }) => name) ?? [];
const results = (...value: ServerCondition[]) => ({ type: 'results', data: { value } });

describe('the animation', () => {
  // Renders the animation with mocks for its two callbacks and returns them. `Object()` gives
  // `any`, so the props need not be complete.
  async function play(fields = {}) {
    const chat = { resolve: jest.fn(), onIRRPress: jest.fn() };
    await renderScreen(<IrrAnimation {...Object({ cards: [], skipAnimation: false, ...chat, ...fields })} />);
    return chat;
  }

  test('releases the chat and opens the report once, however often its end is reported', async () => {
    const { resolve, onIRRPress } = await play();
    expect(resolve).not.toHaveBeenCalled();
    const { onAnimationFinish } = screen.UNSAFE_getByType(Lottie).props;
    // Both calls come within one settling, before the test looks at the outcome, so a guard that
    // took effect too late would show as a count of 2.
    await settle(() => [onAnimationFinish(), onAnimationFinish()]);
    expect([resolve.mock.calls.length, onIRRPress.mock.calls.length]).toEqual([1, 1]);
  });

  test('counts as ended when the player stays silent', async () => {
    // `advanceTimers` lets the fake clock run along with the real one, so waits during rendering
    // still end. The player's callback is not called here: the ten seconds alone must bring the
    // end.
    jest.useFakeTimers({ advanceTimers: true });
    const { resolve, onIRRPress } = await play();
    await settle(() => jest.advanceTimersByTime(10_000));
    expect([resolve.mock.calls.length, onIRRPress.mock.calls.length]).toEqual([1, 1]);
  });
});

test('results wait for their offer, which can be asked for again when it does not load', async () => {
  const mend = backend.fail('GET /main/api/v2/post_results_cta/*');
  await ask(results({ id: 'flu', prob: 0.4 }));
  await waitFor(() => expect(fakeAlerts.open).toMatchObject([{ title: 'We could not load your next steps' }]), SLOW);
  // Must come before the press, because trying again sends the request anew.
  mend();
  await settle(() => fakeAlerts.press('Try again'));
  await find('Flu');
  expect(backend.requests('GET /main/api/v2/post_results_cta/*')).toHaveLength(1);
  expect(fakeAlerts.open).toEqual([]);
});

test('results that came live keep their offer when the chat looks for what it may have missed', async () => {
  const chatId = 'chat-clinician-active';
  await renderRoute(Routes.AppChat, { chatId });
  await backend.control(`POST /chats/${chatId}/messages`, { messages: [results({ id: 'flu', prob: 0.4 })] });
  await find('Flu');
  // Reports the channel as connected, which sets the chat looking for missed messages. The count
  // of 1 below shows that the offer is not fetched a second time.
  await settle(() => fakeLiveChannel.report('PNConnectedCategory'));
  expect(backend.requests('GET /main/api/v2/post_results_cta/*')).toHaveLength(1);
});

test('results for which there is no offer ask for nothing', async () => {
  // A successful reply without a list of offers, which must not be taken for a failed one: no
  // alert may open.
  backend.fail('GET /main/api/v2/post_results_cta/*', 200, { body: { is_carousel: false } });
  await ask(results({ id: 'flu', prob: 0.4 }));
  await find('Flu');
  expect(fakeAlerts.open).toEqual([]);
});

test('an offer that is only named can be taken up all the same', async () => {
  // Has neither `promo_data` nor a `valueHandler`; the answer then consists of the same two
  // fields.
  const body = { post_results_cta: [{ value: 'visit', display: 'Ask somebody' }] };
  backend.fail('GET /main/api/v2/post_results_cta/*', 200, { body });
  await ask(results({ id: 'flu', prob: 0.4 }));
  await take('Ask somebody');
  expect((await theAnswer()).data).toEqual({ value: 'visit', display: 'Ask somebody' });
});

// 0.456 is rounded to 46%, a `plm` of 4 reads "< 10", and `plmContent` stands in place of a
// number. The bubble spells out two of the four conditions and sums up the other two. In the
// report the alpha condition has a list of its own, counted from 0 again.
test('results of the history open nothing until their bubble, which counts the serious ones, is pressed', async () => {
  await ask(
    results(
      { id: 'flu', prob: 0.456, plm: 4, is_severe: true },
      { id: 'hives', prob: 0.3, plmContent: 'Many adults' },
      { id: 'pneumonia', prob: 0.1, is_severe: true },
      { id: 'appendicitis', is_alpha: true, is_severe: true },
    ),
  );
  const bubble = await screen.findByTestId('irr_message', {}, SLOW);
  expect(bubble).toHaveTextContent('46%Flu< 10 people like you30%HivesMany adultsSee 2 more (one can be serious)');
  expect(stack()).not.toContain(Routes.IRR);

  await press(bubble);
  const report = within(await screen.findByTestId('irr_screen', {}, SLOW));
  expect(report.getByTestId('resultItem-0')).toHaveTextContent(/^46%Flu< 10 people like you/);
  expect(report.getByTestId('alphaResultItem-0')).toHaveTextContent(/^AppendicitisThis can be serious/);
  await press(report.getByTestId('resultItem-1'));
  // The codes cover the whole list in the order sent, with the alpha condition too, and not just
  // the pressed one.
  expect(NavService.getCurrentRoute()).toMatchObject({
    name: Routes.PttPtv,
    params: { conditionId: 'hives', allConditions: ['flu', 'hives', 'pneumonia', 'appendicitis'] },
  });
});

test('conditions keep the order in which they came, and unknown numbers of people are passed over', async () => {
  // The less likely one comes first, so sorting by likelihood would turn the rows round. Without a
  // `plm`, the next row follows directly on the name Flu.
  await ask(results({ id: 'flu', prob: 0.2 }, { id: 'hives', prob: 0.7 }));
  const bubble = await screen.findByTestId('irr_message', {}, SLOW);
  expect(bubble).toHaveTextContent(/^20%Flu70%Hives/);
  await press(bubble);
  expect(await screen.findByTestId('resultItem-0', {}, SLOW)).toHaveTextContent('20%Flu');
});

test('a link opens the report of the newest results only', async () => {
  const messages = [results({ id: 'flu' }), results({ id: 'hives' })];
  const { id } = await backend.control<{ id: string }>('POST /chats', { owner: 'ana', messages });
  await renderRoute(Routes.AppChat, { chatId: id, shouldOpenIrr: true });
  const report = within(await screen.findByTestId('irr_screen', {}, SLOW));
  // Flu belongs to the older message and must be absent; one single Hives shows that the report
  // was not opened twice.
  expect([report.queryByText('Flu'), report.queryAllByText('Hives').length]).toEqual([null, 1]);
});

// The text alone is not enough: the tag appears when `context_tags` holds the severity entry, and
// a missing alert draws nothing.
test.each([
  [{ value: 'Urgent', context_tags: ['severity_color_tag.alert'] }, 1],
  [{ value: 'Urgent', context_tags: [] }, 0],
  [undefined, 0],
])('the severity tag for %j', async (alert, tags) => {
  await renderScreen(<Alert alert={alert} />);
  expect(screen.queryAllByText('Urgent')).toHaveLength(tags);
});

describe('the report’s calls to action', () => {
  const CTA = 'POST /main/api/v2/chats/*/cta';

  const covidAdvice = {
    type: UIResultCardTypes.TEXT_WITH_CTA,
    data: { text: 'It may be COVID-19', isActionable: true, actionText: 'Check now', actionId: 'covid_cta' },
  };

  // Opens the report by way of the bubble and returns queries bound to it, so that equal texts in
  // the chat underneath are not found.
  async function openReport() {
    await renderRoute(Routes.UrgentCareChat, { chatId: 'chat-results' });
    await take(tap('irr_message'));
    return within(await screen.findByTestId('irr_screen', {}, SLOW));
  }

  test('two presses answer once, and return to the chat on whichever route it is', async () => {
    const report = await openReport();
    // The routes without the report on top, which is what must remain once the answer is given.
    const before = stack().slice(0, -1);
    // Holds the reply back, so that the second press comes while the first request is still under
    // way.
    const release = backend.hold(CTA);
    await press(report.getByText('Start the check'));
    await press(report.getByText('Start the check'));
    await release();
    await take(tap('coviddisclaimer_approve'));
    expect((await theAnswer()).data).toMatchObject({ value: 'start_assessment' });
    expect([backend.requests(CTA).length, stack()]).toEqual([1, before]);
    await find('Let’s see how likely COVID-19 is.*');
    // The interviewer takes no second answer to the results.
    await take(tap('irr_message'));
    const answered = within(await screen.findByTestId('irr_screen', {}, SLOW));
    expect([answered.queryByText('Start the check'), answered.queryByTestId('cta_in_screen')]).toEqual([null, null]);
  });

  test('results that take the place of an open report never act for the older ones', async () => {
    await openReport();
    // Keeps the other parameters of the open report but swaps the cards and the id and takes away
    // `chatId`. A press on the new card must then send no request, rather than one for the chat of
    // the older results.
    const newer = { ...NavService.getCurrentRoute()?.params, cards: [covidAdvice], _id: 'newer', chatId: undefined };
    await settle(() => NavService.navigate(Routes.IRR, newer));
    await press(screen.getByText('Check now'));
    expect(backend.requests(CTA)).toEqual([]);
  });

  test('nothing is answered for a member who has left the report meanwhile', async () => {
    const report = await openReport();
    const release = backend.hold(CTA);
    await press(report.getByText('Start the check'));
    // Leaves while the reply is still held; when it arrives, it must neither post an answer nor
    // move the member off the chat.
    await backKey();
    await release();
    expect([posted(), stack().at(-1)]).toEqual([[], Routes.UrgentCareChat]);
  });
});

describe('the offer in place of the input area', () => {
  const promo_data = { showPromoButton: true, buttonTextString: 'Go' };
  // Builds a new object at each call. Two offers are therefore equal in content but not identical,
  // which the tests on presses from the report depend on.
  const offer = (valueHandler?: ResultsOffer['valueHandler']) => ({
    value: 'visit',
    display: 'A visit',
    source: 'post_results',
    valueHandler,
    promo_data,
  });

  // `onCTAPress` stands for the chat's say in a choice: it is handed `onSelectZelkMD` and decides
  // whether to go on.
  function area(one: ResultsOffer, onAnswer = jest.fn(), onCTAPress?: (chosen: { onSelectZelkMD(): void }) => void) {
    const message = {
      type: UIFooterTypes.ZelkMD_PROMO,
      runtimeId: 'r',
      _id: 'm',
      ctaData: { post_results_cta: [one] },
    };
    return <ZelkMdPromoFooter {...message} onAnswer={onAnswer} onCTAPress={onCTAPress} />;
  }

  test('answers once, also where the chat keeps its button on', async () => {
    const onAnswer = jest.fn();
    // The handler lets the choice pass at once and does nothing to the button, so the footer
    // itself has to stop the second press.
    await renderScreen(area(offer(), onAnswer, ({ onSelectZelkMD }) => onSelectZelkMD()));
    await take('Go', 'Go');
    const answer = { source: 'post_results', data: { value: 'visit', display: 'A visit' } };
    expect(onAnswer.mock.calls).toMatchObject([['m', answer]]);
  });

  test('can be chosen again after a call, which answers nothing', async () => {
    const onAnswer = jest.fn();
    await renderScreen(area(offer({ type: 'dialer', data: { type: 'text', value: '555' } }), onAnswer));
    await take('Go', 'Go');
    // Two presses, two calls and no answer: dialling leaves the offer open.
    expect([fakeLinks.opened, onAnswer.mock.calls]).toEqual([['tel:555', 'tel:555'], []]);
  });

  test('can be chosen again after its disclaimer was closed', async () => {
    const onAnswer = jest.fn();
    await renderScreen(area(offer({ type: 'disclaimer', data: 'plexaDisclaimer' }), onAnswer));
    await take('Go', backKey);
    // Waits until the disclaimer has left the stack; otherwise the last check could be met by the
    // first one still standing there.
    await waitFor(() => expect(stack()).not.toContain(Routes.PlexaDisclaimer), SLOW);
    await take('Go');
    expect([stack().at(-1), onAnswer.mock.calls]).toEqual([Routes.PlexaDisclaimer, []]);
  });

  test('takes what was pressed on the report before it was there, once, and nothing of another chat', async () => {
    // Equal content, the same message id and the same runtime id: only the identity of the offer
    // tells the footers apart.
    const [pressed, others] = [offer(), offer()];
    const heard = [jest.fn(), jest.fn(), jest.fn()];
    // Sent before a footer is mounted, so the press has to be kept until one with this very offer
    // appears. The second footer takes it, and the third, with the same offer, finds nothing left.
    Emitter.emit(ON_ZelkMD_BUTTON_PRESS, pressed);
    await renderScreen(
      <>
        {area(others, heard[0])}
        {area(pressed, heard[1])}
        {area(pressed, heard[2])}
      </>,
    );
    expect(heard.map(({ mock }) => mock.calls.length)).toEqual([0, 1, 0]);
  });

  test('of two chats on one another only the upper hears a press from the report', async () => {
    const [lower, upper] = [jest.fn(), jest.fn()];
    await renderScreen(
      <>
        {area(offer(), lower)}
        {area(offer(), upper)}
      </>,
    );
    // This offer is a new object that belongs to neither footer, so the place on top decides: the
    // one mounted last hears it.
    await settle(() => Emitter.emit(ON_ZelkMD_BUTTON_PRESS, offer()));
    expect([lower.mock.calls.length, upper.mock.calls.length]).toEqual([0, 1]);
  });
});
