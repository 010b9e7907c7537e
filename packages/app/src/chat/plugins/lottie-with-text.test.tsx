import { screen } from '@testing-library/react-native';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { renderRoute } from '#/testing/src/render';
import { Lottie } from '#/zelkui/src/lottie/lottie';

test('a chat that is opened again does not play the animation above its results anew', async () => {
  await logIn('ana');
  await renderRoute(Routes.AppChat, { chatId: 'chat-results' });
  await screen.findByText(/Your answers, compared/);
  expect(screen.UNSAFE_queryByType(Lottie)).toBeNull();
});
