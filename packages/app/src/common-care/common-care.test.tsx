import { fireEvent, screen } from '@testing-library/react-native';
import { openScreens } from '#/navigation/src/test/render-app';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { press, renderRoute, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';

test('two quick taps on an entry for adults ask a family once, and open one chat', async () => {
  await logIn('ana');
  await renderRoute(Routes.CommonCare);
  const backPain = await screen.findByText('Back pain');
  await settle(() => [1, 2].map(() => fireEvent.press(backPain)));
  await press(screen.getByText('Continue'));
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.CommonCare, Routes.AppChat]);
});
