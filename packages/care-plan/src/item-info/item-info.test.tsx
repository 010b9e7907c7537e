import { screen } from '@testing-library/react-native';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { carePlans } from '../../../../local-backend/src/care-plan/care-plans';

test('an item that is only named brings its own texts, at the second try if need be', async () => {
  await logIn('ana');
  const plan = carePlans.current.find(({ ownerId, tasks }) => ownerId === 'ana' && tasks.length > 0);
  const [task] = plan?.tasks ?? [];
  if (!plan || !task) throw new Error('Ana has no task');
  backend.fail('GET /care-plan/v1/care-plans/*/info/*', 'offline', { times: 1 });
  await renderRoute(Routes.CarePlanItemInfoScreen, { type: 'task', item: { planId: plan.id, itemId: task.id } });
  await press(await screen.findByText('Try again', {}, { timeout: 20_000 }));
  expect(await screen.findByText(task.subject)).toBeOnTheScreen();
});
