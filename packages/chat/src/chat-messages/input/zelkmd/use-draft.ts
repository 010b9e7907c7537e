import { useEffect, useRef, useState } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '#/utils/src/async/session-scope';
import { draftKey } from '#/utils/src/chats/drafts';
import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('chat/src/chat-messages/input/zelkmd/use-draft');

const WRITE_EVERY = 1000;

/** The text of a chat's field, which outlives the screen and the app until it is sent. */
export function useDraft(chatId: string | undefined): [text: string, setText: (text: string) => void] {
  const [text, setText] = useState('');
  const draft = useRef<Draft>(undefined);

  useEffect(() => {
    if (!chatId) return;
    const opened = new Draft(chatId);
    draft.current = opened;
    void opened.getDraftedMessage().then((stored) => {
      if (stored && !opened.isTouched) setText(stored);
    });
    return () => opened.flush();
  }, [chatId]);

  const type = (typed: string) => {
    setText(typed);
    draft.current?.setDraftedMessage(typed);
  };
  return [text, type];
}

class Draft {
  isTouched = false;
  private readonly key: string;
  private readonly isSameSession = inThisSession();
  private unwritten: string | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(chatId: string) {
    this.key = draftKey(chatId);
  }

  async getDraftedMessage(): Promise<string | null> {
    try {
      return await Container.getInstance(Ids.AsyncStorage).getItem(this.key);
    } catch (error) {
      log.warn('The draft could not be read', error);
      return null;
    }
  }

  /** An emptied field is written at once, or a message that was sent could come back as a draft. */
  setDraftedMessage(text: string): void {
    this.isTouched = true;
    this.unwritten = text;
    if (text === '') this.flush();
    else this.timer ??= setTimeout(() => this.flush(), WRITE_EVERY);
  }

  flush(): void {
    const text = this.unwritten;
    clearTimeout(this.timer);
    this.timer = undefined;
    this.unwritten = undefined;
    if (text === undefined || !this.isSameSession()) return;
    Container.getInstance(Ids.AsyncStorage)
      .setItem(this.key, text)
      .catch((error) => log.warn('The draft could not be written', error));
  }
}
