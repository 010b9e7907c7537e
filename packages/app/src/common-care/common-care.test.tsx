import { fireEvent, screen } from '@testing-library/react-native';
import { openScreens } from '#/navigation/src/test/render-app';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';

test.each([
  ['a family once', 'ana'],
  ['nobody without one', 'ben'],
])('two quick taps on an entry for adults ask %s, and begin one chat', async (_, login) => {
  await logIn(login);
  await renderRoute(Routes.CommonCare);
  const covid = await screen.findByText('COVID-19');
  await settle(() => [1, 2].map(() => fireEvent.press(covid)));
  if (login === 'ana') await press(screen.getByText('Continue'));
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.CommonCare, Routes.AppChat]);
  expect(backend.requests('POST /main/api/v2/chats')).toHaveLength(1);
});
