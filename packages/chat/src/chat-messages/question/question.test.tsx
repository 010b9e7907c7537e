import { fireEvent, screen } from '@testing-library/react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { logIn, trackedEvents } from '#/testing/src/app';
import { settle } from '#/testing/src/settle';
import {
  answer,
  ask,
  find,
  ownBubble,
  posted,
  type Question,
  type Step,
  take,
  tap,
  theAnswer,
} from '../../test/ask-question';

beforeEach(() => logIn('ana'));

const NONE = 'None of the above';
const LIST = 'Choose from the list';
const DAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];

const optionsOf = (texts: string[]) => texts.map((display) => ({ display, value: display.toLowerCase() }));
const days = (count: number) => optionsOf(DAYS.slice(0, count));
const question = (subtype: string, data: object = {}, more?: object): Question => ({
  type: 'question',
  subtype,
  data: { ...data },
  ...more,
});
const single = (data: object) => question('single-choice', data);
const multi = (data: object, more?: object) => question('multi-choice', data, more);
const appString = (value: string) => ({ type: 'appString', value });

const week = { options: days(7) };
const withMain = single({ options: days(6), main_option: { value: 'today', display: 'Today' } });
const withNone = multi({ options: [...days(2), { value: 'none_of_the_above', display: 'Neither' }] });
const skippable = multi({
  options: days(2),
  lastButton: { none: 'Another day', done: 'Send', skip: 'Skip' },
  noAnswerTitle: 'It was another day',
  skipAnswerTitle: 'I skipped this',
});

test.each<[string, Question, Step[], unknown, string | undefined]>([
  ['a button', question('button', { options: days(1) }), ['Mon'], 'mon', 'Mon'],
  ['a worded option', single({ options: [{ value: 0, display: appString('common.no') }] }), ['No'], 0, 'No'],
  ['an option without a value', single({ options: [{ value: null, display: 'Go on' }] }), ['Go on'], null, undefined],
  [
    'an option that shows its value',
    single({ options: [{ value: 38, display: 'Feverish', valueHandler: { showValueMessage: true } }] }),
    ['Feverish'],
    38,
    '38',
  ],
  [
    'an option whose value is no text',
    single({ options: [{ value: true, display: 'I agree', valueHandler: { showValueMessage: true } }] }),
    ['I agree'],
    true,
    'I agree',
  ],
  ['yes', question('yes-no'), ['Yes'], true, 'Yes'],
  ['no', question('yes-no'), ['No'], false, 'No'],
  ['a yes that means no', question('yes-no', { options: [{ value: 0, display: 'Fine' }] }), ['Fine'], false, 'Fine'],
  [
    'not sure',
    question('yes-no-notsure', { options: optionsOf(['Yes', 'No', 'Unsure']) }),
    ['Unsure'],
    'unsure',
    'Unsure',
  ],
  [
    'a ready-made option',
    question('additional-symptoms', { options: [{ value: true, title: 'Add one', display: 'There is more' }] }),
    ['Add one'],
    true,
    'There is more',
  ],
  ['the last of six, in place', single({ options: days(6) }), ['Sat'], 'sat', 'Sat'],
  ['one of a long list', single(week), [LIST, 'Sun'], 'sun', 'Sun'],
  ['a long list, opened anew', single(week), [LIST, tap('close_input_popup'), LIST, 'Mon'], 'mon', 'Mon'],
  ['none of a long list', single(week), [LIST, NONE], [], NONE],
  ['the main option', withMain, ['Today'], 'today', 'Today'],
  ['the list beside the main option', withMain, [LIST, 'Tue'], 'tue', 'Tue'],
  ['several, in their own order', multi({ options: days(5) }), ['Fri', 'Mon', 'Done'], ['mon', 'fri'], 'Mon, Fri'],
  ['one that is taken back', multi({ options: days(2) }), ['Mon', 'Mon', NONE], [], NONE],
  [
    'what was chosen in advance',
    multi({ options: [...days(1), { value: 'x', display: 'Daily', selected: true }] }),
    ['Done'],
    ['x'],
    'Daily',
  ],
  ['a "none" that drops the others', withNone, ['Mon', 'Tue', 'Neither', 'Done'], ['none_of_the_above'], 'Neither'],
  ['another option that drops "none"', withNone, ['Neither', 'Tue', 'Done'], ['tue'], 'Tue'],
  ['a choice beside skipping', skippable, ['Tue', 'Send'], ['tue'], 'Tue'],
  ['something else', skippable, ['Another day'], ['other'], 'It was another day'],
  ['skipping', skippable, ['Skip'], ['skip'], 'I skipped this'],
  [
    'a choice that has to be made',
    multi({ options: days(2), selection_mode: 'mandatory' }),
    ['Done', 'Mon', 'Done'],
    ['mon'],
    'Mon',
  ],
  [
    'none of a long list that has to be answered',
    multi({
      options: [...days(6), { value: 'none_of_the_above', display: NONE }],
      selection_mode: 'mandatory',
    }),
    [LIST, 'Mon', NONE, 'Done'],
    ['none_of_the_above'],
    NONE,
  ],
  ['several of a long list', multi({ options: days(6) }), [LIST, 'Sat', 'Tue', 'Done'], ['tue', 'sat'], 'Tue, Sat'],
  [
    'a long list’s call to action',
    multi({ options: [...days(6), { value: 'never', display: 'Never', isCTA: true }] }),
    [LIST, 'Never'],
    [],
    NONE,
  ],
])('%s is posted and read back', async (_, asked, steps, value, bubble) => {
  expect(await answer(asked, steps)).toEqual([expect.objectContaining({ value }), bubble]);
});

test('a single choice names the options that were not chosen, and the context of its texts', async () => {
  const options = [{ value: 'a', display: 'Me', contentContext: { gender: 'male' } }, ...days(1)];
  await ask(single({ options, main_option: { value: 'b', display: 'Leo' } }));
  await take('Me');
  expect(await theAnswer()).toMatchObject({
    type: 'answer',
    context: { gender: 'male' },
    data: { value: 'a', display: 'Me', value_false: [{ value: 'b' }, { value: 'mon' }] },
  });
});

test('a long list has its "none" once, on the submit button', async () => {
  const none_option = { display: { value: 'No day' } };
  await ask(multi({ options: [...days(6), { value: 'none_of_the_above', display: 'No day' }] }, { none_option }));
  await take(LIST);
  expect(screen.getAllByTestId(/^multi_selection_button/)).toHaveLength(6);
  expect(screen.getAllByText(/No day/)).toHaveLength(1);
});

test.each([
  ['the same option', question('yes-no'), ['Yes', 'Yes']],
  ['two options', question('yes-no-notsure', { options: optionsOf(['Yes', 'No', 'Unsure']) }), ['Yes', 'Unsure']],
  ['the submit button', multi({ options: days(2) }), [NONE, NONE]],
])('two quick taps on %s give the first answer alone', async (_, asked, texts) => {
  await ask(asked);
  const controls = [await find(texts[0]!), await find(texts[1]!)];
  await settle(() => controls.map((control) => fireEvent.press(control)));
  await theAnswer();
  expect(ownBubble()).toBe(texts[0]);
});

test.each([
  ['saveGender', 'male'],
  [undefined, 'female'],
])('a gender asked with the side effect %s leaves the profile at %s', async (sideEffect, stored) => {
  const asked = { type: 'profileFeature', feature: { type: 'gender' }, sideEffect };
  expect(await answer(asked, ['Male'])).toEqual([{ value: 'male', display: 'Male' }, 'Male']);
  expect(Container.getInstance(Ids.UserProvider).userGender).toBe(stored);
});

test('the reason for asking opens and closes without answering', async () => {
  const data = { resolved_expanded: 'It changes the advice' };
  await ask({ type: 'profileFeature', source: 'interview_onboarding.biological_sex', data });
  await take('Why do you ask\\?', 'It changes the advice');
  await find('Why do you ask\\?');
  expect(trackedEvents().filter((event) => /extrainfo_usergender/i.test(JSON.stringify(event)))).toHaveLength(2);
  expect(posted()).toEqual([]);
});
