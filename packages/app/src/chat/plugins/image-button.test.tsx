import { screen } from '@testing-library/react-native';
import type { BubbleProps } from '#/chat/src/chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '#/chat/src/constants';
import { becomeGuest, logIn } from '#/testing/src/app';
import { renderScreen } from '#/testing/src/render';
import { ImageButton } from './image-button';

test.each([
  ['a guest', true],
  ['a member', false],
])('a chat asks %s to create an account: %s', async (who, isAsked) => {
  await logIn('ben');
  if (who === 'a guest') await becomeGuest();
  const valueHandler = { type: 'pass-through-dialog', data: 'phoneSignup' };
  const props = { display: 'Create an account', valueHandler } as BubbleProps<typeof UICanvasTypes.IMAGE_BUTTON>;
  await renderScreen(<ImageButton {...props} />);
  expect(screen.queryByText('Create an account') !== null).toBe(isAsked);
});
