import { screen, waitFor, within } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { Routes } from '#/services/src/routes';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { ServerMessage } from '#/wire/src/chat';

export type Question = ServerMessage & Record<string, unknown>;

/** A control's text, or whatever else the member does. */
export type Step = string | (() => Promise<unknown>);

const ADULT = { gender: 'female', body_type: 'adult' };

/** Opens a chat of Ana's that stands at this question, or at the last of these. */
export async function ask(question: Question | Question[], route: ChatRoute = Routes.AppChat): Promise<void> {
  const messages = [question].flat().map((message) => ({ context: ADULT, ...message }));
  const { id } = await backend.control<{ id: string }>('POST /chats', { owner: 'ana', messages });
  await renderRoute(route, { chatId: id });
  await waitFor(() => expect(backend.requests('GET /main/api/v2/chats/*')).not.toEqual([]));
  await settle();
}

type ChatRoute = typeof Routes.AppChat | typeof Routes.UrgentCareChat;

/** Takes the steps, and returns the data that was posted with what the member's bubble reads. */
export async function answer(question: Question, steps: Step[]): Promise<[data: unknown, bubble: unknown]> {
  await ask(question);
  await take(...steps);
  return [(await theAnswer()).data, ownBubble()];
}

export async function take(...steps: Step[]): Promise<void> {
  for (const step of steps) await (typeof step === 'string' ? press(await find(step)) : step());
}

/** The topmost of the texts that read so. They may carry a mark of their direction. */
export async function find(text: string) {
  const found = await screen.findAllByText(new RegExp(`^\\W?${text}$`));
  return found.reduce((_, upper) => upper);
}

export const tap = (testID: string) => async () => press(await screen.findByTestId(testID));

export const backKey = () => settle(() => handleHardwareBack() || NavService.back());

export const posted = (): Question[] =>
  backend.requests('POST /main/api/v2/chats/*/messages').map(({ body }) => Object(body));

/** Waits for the one answer that the backend gets. */
export async function theAnswer(): Promise<Question> {
  await waitFor(() => expect(posted()).not.toEqual([]));
  await settle();
  expect(posted()).toHaveLength(1);
  return Object(posted()[0]);
}

export function ownBubble(): string | undefined {
  const texts = screen
    .queryAllByTestId(/^chat\.chatMessage\./)
    .flatMap((row) => within(row).queryAllByText(/./))
    .flatMap(({ children }) => children.filter((child) => typeof child === 'string'));
  return texts.join('').replace(/\p{Cf}/gu, '') || undefined;
}
