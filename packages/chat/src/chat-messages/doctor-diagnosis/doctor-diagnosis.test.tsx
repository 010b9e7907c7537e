import { screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { logIn } from '#/testing/src/app';
import { ask, find, take } from '../../test/ask-question';

beforeEach(() => logIn('ana'));

test('a diagnosis lists its conditions with their opening words, and each opens pages that lead on to the others', async () => {
  const severe = { id: 'flu', is_alpha: true, is_severe: true };
  await ask({ type: 'doctor_diagnosis', data: { value: [{ id: 'common_cold' }, severe], subtitle: '' } });
  await find('A cold is a mild infection of the nose and throat. It is caused by(\\.\\.\\.|…)');
  expect(screen.getAllByText('Confirmed by your clinician')).toHaveLength(2);
  await take('Flu');
  expect(NavService.getCurrentRoute()?.params).toEqual({
    chatId: expect.any(String),
    conditionId: 'flu',
    condition: 'Flu',
    allConditions: ['common_cold', 'flu'],
  });
});

test('a withdrawn condition is not shown as confirmed', async () => {
  await ask({ type: 'doctor_diagnosis', data: { value: [{ id: 'flu', change: 'removed' }, { id: 'hives' }] } });
  await find('Hives');
  expect(screen.queryByText('Flu')).toBeNull();
});

test('the subtitle of a diagnosis takes the place of the usual line', async () => {
  await ask({ type: 'doctor_diagnosis', data: { value: [{ id: 'flu' }], subtitle: 'Confirmed by a swab' } });
  await find('Confirmed by a swab');
  expect(screen.queryByText('Confirmed by your clinician')).toBeNull();
});
