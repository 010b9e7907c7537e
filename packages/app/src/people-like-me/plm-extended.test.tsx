import { screen } from '@testing-library/react-native';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { renderRoute } from '#/testing/src/render';

test('the drawer counts the people, says who they are and lists the symptoms that were confirmed', async () => {
  await logIn('ana');
  const messages = [
    { type: 'symptom', shortCode: 'cough', rawAnswer: { data: { cough: true } } },
    { type: 'symptom', shortCode: 'rash', rawAnswer: { data: { rash: false } } },
    { type: 'symptom', shortCode: 'rash' },
    { type: 'symptomAck' },
    { type: 'question', subtype: 'multi-choice', rawAnswer: { data: { value: ['fever', 'headache'] } } },
  ];
  await renderRoute(Routes.PLM, { plm: 722_509, messages, context: 'anamnestic' });
  expect(await screen.findByText(/722,509 women/)).toBeOnTheScreen();
  expect(screen.getByText(/^722K$/i)).toBeOnTheScreen();
  expect(screen.getByText('Gender Female')).toBeOnTheScreen();
  expect(screen.getAllByText(/^(Cough|Rash|Fever|Headache)$/).map(({ props }) => props.children)).toEqual([
    'Cough',
    'Fever',
    'Headache',
  ]);
});

test('what is not known of the member is left out', async () => {
  await renderRoute(Routes.PLM, { plm: 3 });
  expect(await screen.findByText('< 10 men like you use the app.')).toBeOnTheScreen();
  expect(screen.queryByText(/Gender|Age/)).toBeNull();
});
