import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { ask, find, posted, type Question, take, theAnswer } from '../../test/ask-question';

beforeEach(() => logIn('ana'));

const message: Question = { type: 'blood_pressure', data: { memberId: 'ana-member', chiefCaseId: 'c', isV2: true } };
const valueHandler = { type: 'value-override-wizard', data: { subtype: 'open-blood-pressure', value: 'measured' } };
const question: Question = {
  type: 'question',
  subtype: 'button',
  member_id: 'ana-member',
  data: { options: [{ display: 'Go', valueHandler }] },
};

const measures = async () => fireEvent.changeText(await screen.findByLabelText('Systolic (mmHg)'), '120');
const closesTwice = async () => {
  const button = await find('Save and close');
  await settle(() => [fireEvent.press(button), fireEvent.press(button)]);
};
const openScreens = () => NavService.getState()?.routes.map(({ name }) => name);

test.each([
  ['a reading', message, [measures], { done: true, measurements: [expect.objectContaining({ systolic: 120 })] }, 1],
  ['an empty form', message, [], { done: true }, 0],
  ['an option’s reading', question, ['Go', measures], { value: 'measured', display: 'Go', value_false: [] }, 1],
])('%s answers once and returns to the chat', async (_, asked, steps, data, saved) => {
  await ask(asked);
  await take(...steps, closesTwice);
  expect((await theAnswer()).data).toEqual(data);
  expect(backend.requests('POST /main/api/v2/members/*/measurements')).toHaveLength(saved);
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.AppChat]);
});

test('a sheet that goes unfinished answers nothing', async () => {
  await ask(message);
  await measures();
  await settle(() => NavService.back());
  expect([posted(), openScreens()]).toEqual([[], [TEST_ROUTE, Routes.AppChat]]);
});
