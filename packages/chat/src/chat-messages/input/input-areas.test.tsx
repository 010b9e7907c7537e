/*
 * Drives the input footers through InputFooter as a member would, by typing, pressing and turning,
 * and checks what is posted and what is shown. Area stands in for the chat: it converts a
 * question, draws its footer and collects the answers in `posted`. The helpers below find the
 * shared text field and its send button by their test ids. Each test starts with an empty `posted`
 * and a fresh login.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { logIn, logOut } from '#/testing/src/app';
import { press, pressInPlace, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { hasUnsentWords, readDraft } from '#/utils/src/unfinished';
import { InputSubtypes } from '#/wire/src/chat';
import type { InputData, StateValidation } from '#/wire/src/messages/input';
import { US_STATES } from '#/wire/src/states';
import { DateInput } from '#/zelkui/src/date-input/date-input';
import { people } from '../../../../../local-backend/src/people/people';
import type { AnswerRecord } from '../../chat-infra/messages/answer-record';
import { convertBase } from '../../chat-infra/messages/convert-base';
import { UIFooterTypes } from '../../constants';
import { addDisclaimer, PLEXA_DISCLAIMER } from '../../utils/question/launch-disclaimer';
import { routeLauncher } from '../../utils/question/launch-wizard';
import { InputFooter } from './input-footer';

let posted: AnswerRecord[];
/**
 * Set by Area on each render, so that a test can switch chats from outside the component.
 */
let openChat: (chatId: string) => void;

beforeEach(async () => {
  posted = [];
  await logIn('ana');
});

/** Asks about Leo. */
function Area({ subtype, data }: { subtype: string; data: InputData }) {
  const [chatId, setChatId] = useState('first');
  openChat = setChatId;
  const message = convertBase({ _id: 'question', subtype }, { type: UIFooterTypes.INPUT, data });
  // The chat id is also the key, so switching chats mounts a new footer, and only a stored draft
  // can bring the text back.
  return (
    <InputFooter
      key={chatId}
      {...message}
      patientId="leo"
      chatId={chatId}
      onAnswer={(_, answer) => posted.push(answer)}
    />
  );
}

const draw = (subtype: string, data: InputData = {}) => renderScreen(<Area subtype={subtype} data={data} />);
const field = () => screen.getByTestId('text_input_footer');
const type = (text: string) => settle(() => fireEvent.changeText(field(), text));
const send = () => press(screen.getByTestId('submit_input_footer'));
/**
 * Object() lets `value` be read from data of any type; an answer without it gives undefined.
 */
const values = () => posted.map(({ data }) => Object(data).value);

/** Leo's year, in May. */
const BORN = Number(people[0]?.children[0]?.dob.slice(0, 4));
/**
 * Computed from the clock, so the year stays in the future whenever the tests run.
 */
const NEXT_YEAR = String(new Date().getFullYear() + 1);

// Each row lists texts to refuse, one to accept and the value to be posted. Numbers stay text as
// typed, so "-38,5" and "10." come out unchanged, while an email loses its outer blanks and a year
// becomes a number.
test.each<[string, InputData, refused: string[], accepted: string, value: unknown]>([
  [InputSubtypes.TEXT, {}, ['   '], 'It itches', 'It itches'],
  [InputSubtypes.NUMBER, {}, ['1.2.3', '+4', '.5', 'ten'], '-38,5', '-38,5'],
  [InputSubtypes.NUMBER, { hasSkipButton: true }, ['ten'], '10.', '10.'],
  [InputSubtypes.NAME, { sideEffect: 'saveName' }, ['a'.repeat(36)], 'Ana', 'Ana'],
  [InputSubtypes.EMAIL, {}, ['ana', 'ana@'], ' ana@example.com ', 'ana@example.com'],
  [InputSubtypes.YEAR, {}, ['15', '1066', String(BORN - 1), NEXT_YEAR], String(BORN), BORN],
])('the field for a %s (%j) refuses %j and says why', async (subtype, data, refused, accepted, value) => {
  // The question's own error text replaces the default one of each field, so a single check fits
  // all the rows.
  await draw(subtype, { ...data, error: 'Please check it.' });
  for (const text of refused) {
    await type(text);
    await send();
    expect(screen.getByText(/Please check it/)).toBeTruthy();
    // A refused text stays in the field for the member to correct.
    expect(field().props.value).toBe(text);
  }
  await type(accepted);
  // Typing alone withdraws the refusal, before anything is sent again.
  expect(screen.queryByText(/Please check it/)).toBeNull();
  await send();
  expect(values()).toEqual([value]);
});

test('a skipped question is answered with an empty value', async () => {
  await draw(InputSubtypes.TEXT, { hasSkipButton: true, skipButtonText: 'Nothing else' });
  await press(screen.getByTestId('skip_button'));
  // The text of the skip button becomes what is displayed, while the value is empty.
  expect(posted).toMatchObject([{ type: 'answer', data: { value: '', display: 'Nothing else', skipped: true } }]);
});

test('a double tap on the send button doesn’t open the camera, which takes its place', async () => {
  const openScreens = () => NavService.getState()?.routes.length;
  await draw(InputSubtypes.ZelkMD);
  await type('It hurts');
  await pressInPlace(screen.getByTestId('submit_input_footer'));
  await pressInPlace(screen.getByTestId('open_camera_footer'));
  // One answer and one open screen: the second tap landed on the camera button without opening it.
  // The later press shows that the button does work.
  expect([posted.length, openScreens()]).toEqual([1, 1]);
  await press(screen.getByTestId('open_camera_footer'));
  expect(openScreens()).toBe(2);
});

// The counterpart of the double tap: the protection against it must not swallow a second message
// that was really typed.
test('a short message is sent as soon as it is typed, by a tap where the last one was sent', async () => {
  await draw(InputSubtypes.ZelkMD);
  for (const text of ['It hurts', 'Ok']) {
    await type(text);
    await pressInPlace(screen.getByTestId('submit_input_footer'));
  }
  expect(posted).toHaveLength(2);
});

/**
 * The first of January that many years back; a negative count gives a day to come.
 */
const yearsAgo = (years: number) => new Date(new Date().getFullYear() - years, 0, 1);

// Each row has a date on the wrong side of a limit and one on the right side. April of Leo's birth
// year shows that the whole date counts and not just the year, since he was born in May. For an
// adult, 10 years is too young and 87 too old, while 84 and 36 pass.
test.each<[InputData, refused: Date, why: string | RegExp, accepted: Date]>([
  [{}, yearsAgo(-2), 'That day is still to come.', yearsAgo(1)],
  [{}, new Date(BORN, 3, 1), 'Please check the year.', yearsAgo(1)],
  [{ isAdultBirthDate: true }, yearsAgo(10), 'You have to be 18 or older.', yearsAgo(84)],
  [{ isAdultBirthDate: true }, yearsAgo(87), /our Support team can help you: \+1 617 555 0100/, yearsAgo(36)],
  [{ isChildBirthDate: true }, yearsAgo(76), 'A child is 17 or younger.', yearsAgo(7)],
])('a date (%j) outside the limits is not sent, and says why', async (data, refused, why, accepted) => {
  await draw(InputSubtypes.DATE, data);
  // Calls the picker's onChange directly, so its own minimum and maximum don't filter the date and
  // the footer has to judge it.
  const enter = (date?: Date) => settle(() => screen.UNSAFE_getByType(DateInput).props.onChange(date));
  // Pressed before a date is chosen; the empty list expected below covers this press as well.
  await send();
  await enter(refused);
  await send();
  expect([screen.queryByText(why) !== null, values()]).toEqual([true, []]);
  await enter(accepted);
  await send();
  expect(values()).toEqual([`${accepted.getFullYear()}-01-01`]);
});

describe('the state wheel', () => {
  const error = { title: 'Not here', body: { value: 'chat.which_state.not_served' } };
  // Ohio is open to employees alone and Iowa to everyone on the list.
  const whiteListEmployees = [{ code: 'OH', isEmployeeOnly: true }, { code: 'IA' }];
  const drawWheel = (validation?: StateValidation) => draw(InputSubtypes.STATES, { options: US_STATES, validation });
  const select = () => press(screen.getByTestId('wheelpicker-submit'));

  // A notice and a refusal are separate: Ohio for employees shows a notice and is still sent. In
  // the Iowa row the empty white list has no effect, because the list for employees decides when
  // it is present. The last row has an error without a title, which brings up the fallback title.
  test.each<[string, StateValidation | undefined, notice: string | undefined, isSent: boolean]>([
    ['Ohio', undefined, undefined, true],
    ['Ohio', { whiteList: ['OH'], error }, undefined, true],
    ['Texas', { whiteList: ['OH'], error }, 'Not here', false],
    ['Iowa', { whiteList: [], whiteListEmployees, error }, undefined, true],
    ['Ohio', { whiteListEmployees, error }, 'For employees only', true],
    ['Ohio', { whiteListEmployees, error, forceReceivedWhiteListValidation: true }, 'Not here', true],
    ['Texas', { whiteListEmployees, error: { body: { value: 'common.error' } } }, 'Invalid State', false],
  ])('turned to %s under %j shows %s', async (display, validation, notice, isSent) => {
    await drawWheel(validation);
    await press(screen.getByText(display));
    expect(screen.queryByRole('header')?.props.children).toBe(notice);
    await select();
    // The answer is the whole option of the state and not just its code.
    expect(posted.map(({ data }) => data)).toEqual(
      isSent ? [US_STATES.find((state) => state.display === display)] : [],
    );
  });

  test('a refused state is not sent while the wheel still turns either', async () => {
    await drawWheel({ whiteList: ['AL'], error });
    // The wheel is moved without coming to rest, so Alaska has to be judged when the button is
    // pressed.
    fireEvent.scroll(screen.getByText('Alaska'), { nativeEvent: { contentOffset: { y: 32 } } });
    await select();
    expect(posted).toEqual([]);
    expect(screen.getByText('Not here')).toBeTruthy();
  });

  test('in primary care a state that asks for consent needs both notices accepted', async () => {
    addDisclaimer(PLEXA_DISCLAIMER, routeLauncher(Routes.PlexaDisclaimer));
    const popupTitle = { resolved: { value: 'Care in Alabama' } };
    // Nothing is turned here: the wheel starts on its first state, Alabama, which is the one that
    // asks for consent.
    await drawWheel({ askConsentForStates: ['AL'], chatType: 'primary_care', popupTitle });
    const accept = async () => press(await screen.findByText('Accept', {}, { timeout: 10_000 }));

    await select();
    await screen.findByText('Care in Alabama', {}, { timeout: 10_000 });
    // Going back declines the notice. Nothing is posted and the wheel stays, so the next press
    // starts again with the first notice.
    await settle(() => NavService.back());
    await select();
    await accept();
    expect(screen.queryByText('Care in Alabama')).toBeNull();
    // One acceptance isn't enough: the notice for the state is gone, and the one for primary care
    // still waits.
    expect(posted).toEqual([]);
    await accept();
    expect(values()).toEqual(['AL']);
  });
});

// A clinician's chat offers no send button for blanks, where a question offers it and then refuses
// them.
test('blanks alone are no message to a clinician', async () => {
  await draw(InputSubtypes.ZelkMD);
  await type('  ');
  expect(screen.queryByTestId('submit_input_footer')).toBeNull();
});

// A message holds up to 300 characters, and lines are joined as long as they fit. Two lines of 160
// exceed that together and go out as two; "a", an empty line and "b" make one message of 4, to
// which 299 more can't be added. A single line of 301 holds back the whole text, including the "a"
// before it.
test.each([
  ['two that fit', ['a'.repeat(160), 'b'.repeat(160)], ['a'.repeat(160), 'b'.repeat(160)]],
  ['short ones', ['a', '', 'b', 'c'.repeat(299)], ['a\n\nb', 'c'.repeat(299)]],
  ['one that doesn’t fit', ['a', 'b'.repeat(301)], []],
])('a long text to a clinician is sent apart at its line breaks: %s', async (_, lines, messages) => {
  await draw(InputSubtypes.ZelkMD);
  await type(lines.join('\n'));
  await send();
  expect(values()).toEqual(messages);
  // The request to shorten appears only in the row where nothing was sent, and counts 301 - 300 =
  // 1.
  expect(screen.queryAllByText(/Please shorten your text by 1\./)).toHaveLength(messages.length > 0 ? 0 : 1);
});

describe('a draft', () => {
  const visit = (chatId: string) => settle(() => openChat(chatId));

  test('stays with its chat until it is sent', async () => {
    await draw(InputSubtypes.ZelkMD);
    await type('It hurts');
    await visit('second');
    expect(field().props.value).toBe('');
    await visit('first');
    await send();
    expect(posted).toMatchObject([{ type: 'text', virtualDoctor: true, data: { text: 'It hurts' } }]);
    expect(await readDraft('first')).toBeUndefined();
    // Leaving and coming back once more shows that the sent text doesn't return as a draft.
    await visit('second');
    await visit('first');
    expect(field().props.value).toBe('');
  });

  test('is gone after a logout, whether or not it was written yet', async () => {
    await draw(InputSubtypes.ZelkMD);
    await type('Written');
    await visit('second');
    expect(await readDraft('first')).toBe('Written');
    // Typed in the second chat and followed at once by the logout, so this draft may still be
    // waiting to be written.
    await type('Not yet written');
    await logOut();
    // Unmounting after the logout, and then settling, gives a late write the chance to happen
    // before the check.
    screen.unmount();
    await settle();
    expect(await hasUnsentWords()).toBe(false);
  });
});
