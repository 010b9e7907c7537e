/*
 * Opens the item page with nothing but a type, has the shared store fetch the texts, and expects
 * the task's subject as the title.
 */
import { screen } from '@testing-library/react-native';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { carePlans } from '../../../../local-backend/src/care-plan/care-plans';
import { infoScreenStore } from '../stores-context';

test('an item that is opened without texts shows the service’s', async () => {
  await logIn('ana');
  // The test rests on the backend's sample data, where Ana must own a plan with at least one task.
  const plan = carePlans.current.find(({ ownerId, tasks }) => ownerId === 'ana' && tasks.length > 0);
  const [task] = plan?.tasks ?? [];
  if (!plan || !task) throw new Error('Ana has no task');
  await renderRoute(Routes.CarePlanItemInfoScreen, { type: 'task' });
  // The screen is loaded lazily, hence the long wait. The fetch comes after it, so the test also
  // proves that a mounted page follows the store.
  await screen.findByText('Task', {}, { timeout: 20_000 });
  await settle(() => infoScreenStore.fetchData(plan.id, task.id));
  expect(screen.getByText(task.subject)).toBeOnTheScreen();
});
