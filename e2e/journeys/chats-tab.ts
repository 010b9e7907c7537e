/*
 * Checks the chats tab against the backend's own record. The list of Ana's chats is fetched from
 * there, and for each of them the title is pressed in the tab and its last text looked for in the
 * open chat.
 */
import assert from 'node:assert/strict';
import type { Chat } from '../../local-backend/src/chats/chat';
import type { Journey } from '../harness/journey';

/** Ana finds the chats of her family in their tab, and opens every one. */
export const chatsTab: Journey = {
  name: 'chats-tab',
  async walk(person) {
    await person.backend.post('clock/stop');
    await person.isLoggedInAs('ana');
    await person.opensApp();
    await person.presses('Chats');
    await person.sees(/Leo · /);
    await person.picture('list');

    const chats: Chat[] = await person.backend.get('chats?owner=ana');
    assert(chats.length > 0, 'Ana has no chats');
    for (const { id, title, messages } of chats) {
      await person.presses('Chats');
      await person.page.getByRole('button', { name: new RegExp(`^${title}`) }).click();
      const words = messages.map(({ data }) => data?.text).findLast((text) => typeof text === 'string');
      await person.page
        .getByTestId('chatList')
        .getByText(String(words).replaceAll('*', '').slice(0, 20))
        .first()
        .waitFor();
      await person.picture(id);
      await person.page.goBack();
      // Until the open chat is detached, the next round could find its text in the chat of the
      // round before.
      await person.page.getByTestId('chatList').waitFor({ state: 'detached' });
    }
  },
};
