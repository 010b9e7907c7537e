import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { logIn } from '#/testing/src/app';
import { press, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { ServerMessage } from '#/wire/src/chat';
import { getConverter, registerMessageTypes, runSideEffect } from '../../chat-infra/messages/registry';
import { isSideEffectMessage } from '../../chat-infra/messages/screen-message';
import { complaintMessage } from '../complaint/complaint-message';
import { selectionMessage } from '../selection/selection-message';
import { FooterSymptomSearch, MedicationSearch, PrescribableSearch } from './search-inputs';

const onAnswer = jest.fn();
const done = jest.fn();

beforeAll(() => registerMessageTypes({ complaint: complaintMessage, selection: selectionMessage }));
beforeEach(async () => {
  onAnswer.mockReset();
  done.mockReset();
  await logIn('ana');
});

async function pick(name: string) {
  fireEvent.changeText(await screen.findByTestId('search_text_input'), name.slice(0, 4));
  await press(await screen.findByRole('button', { name }));
}

const cancel = async () => press(await screen.findByTestId('cancel_search'));

describe('input areas', () => {
  test.each([
    [PrescribableSearch, 'Ibuprofen', { type: 'answer', data: { 5640: true, display: 'Ibuprofen' } }],
    [
      MedicationSearch,
      'Ibuprofen',
      { type: 'answer', data: { 5640: true, display: 'Ibuprofen', code: '5640', name: 'Ibuprofen' } },
    ],
    [FooterSymptomSearch, 'Cough', { type: 'symptom', data: { cough: true } }],
  ])('%p answers with %s, and with nothing when it is cancelled', async (Area, name, answer) => {
    await renderScreen(<Area onAnswer={onAnswer} />);
    await press(screen.getByTestId('symptom_search'));
    await cancel();
    await press(screen.getByTestId('symptom_search'));
    await pick(name);
    expect(onAnswer.mock.calls).toEqual([[expect.objectContaining({ ...answer, userInitiated: true })]]);
    expect(NavService.getCurrentRouteName()).toBe(TEST_ROUTE);
  });

  test.each([
    [undefined, 1],
    [true, 0],
  ])('with do_not_create_new_chat %s a symptom starts %i chats', async (do_not_create_new_chat, chats) => {
    const onStartNewChat = jest.fn();
    await renderScreen(<FooterSymptomSearch {...{ onAnswer, onStartNewChat }} data={{ do_not_create_new_chat }} />);
    await press(screen.getByTestId('symptom_search'));
    await pick('Cough');
    expect([onStartNewChat.mock.calls.length, onAnswer.mock.calls.length]).toEqual([chats, 1 - chats]);
  });
});

describe('side effects', () => {
  function run(message: ServerMessage & Record<string, unknown>) {
    const [effect] = getConverter(message.type)?.({ _id: 'question', ...message }) ?? [];
    if (!effect || !isSideEffectMessage(effect)) throw new Error('The message has no side effect');
    return runSideEffect(effect, done, onAnswer, 'chat', undefined, 'ana');
  }

  const conditions = { type: 'selection', subtype: 'conditions' };

  test.each([
    [{ type: 'complaint' }, () => pick('Fever'), { type: 'symptom', data: { fever: true }, userSelection: 'Fever' }],
    [{ type: 'complaint' }, cancel, { type: 'symptom', data: {}, userSelection: null }],
    [conditions, () => pick('Asthma'), { type: 'selectionAnswer', data: { shortCode: 'J45', text: 'Asthma' } }],
    [conditions, cancel, { data: { shortCode: null, text: 'no' } }],
    [
      { ...conditions, onCancelText: { resolved: { value: 'None' } } },
      cancel,
      { data: { shortCode: null, text: 'None' } },
    ],
  ])('%j holds the chat until it is answered (%#)', async (message, act, answer) => {
    await renderScreen(null);
    await settle(() => run(message));
    expect(done).not.toHaveBeenCalled();
    await act();
    expect(done).toHaveBeenCalledTimes(1);
    expect(onAnswer.mock.calls).toEqual([['question', expect.objectContaining(answer)]]);
    expect(NavService.getCurrentRouteName()).toBe(TEST_ROUTE);
  });

  test('a selection from an unknown list fails without an answer', async () => {
    await renderScreen(null);
    await expect(run({ type: 'selection', subtype: 'planets' })).rejects.toThrow('planets');
    expect(onAnswer).not.toHaveBeenCalled();
  });
});
