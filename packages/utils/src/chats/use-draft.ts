import { useEffect, useRef, useState } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from '../async/session-scope';
import { createLogger } from '../logging/create-logger';
import { beforeTyped, keyOfUnfinished, openTextBox } from '../unfinished';

const log = createLogger('utils/src/chats/use-draft');

const WRITE_EVERY = 1000;

/**
 * The text of a field, which outlives the screen and the app until it is emptied. `forget` is for a field that shows
 * what was sent until it goes away.
 */
export function useDraft(id: string | undefined, initialText = '', isAnswer = false) {
  const [text, setText] = useState(initialText);
  const draft = useRef<Draft>(undefined);

  useEffect(() => {
    if (!id) return;
    const opened = new Draft(id, isAnswer);
    draft.current = opened;
    const show = (words: string) => {
      opened.text = words;
      setText(words);
    };
    const loaded = opened.getDraftedMessage().then((stored) => {
      if (stored && !opened.isTouched) show(stored);
    });
    const closeTextBox = openTextBox(id, {
      draft: opened,
      takeBack: async (words) => {
        await loaded;
        show(beforeTyped(words, opened.text));
        opened.setDraftedMessage(opened.text);
        opened.isBeingWritten = false;
      },
    });
    return () => {
      closeTextBox();
      opened.flush();
    };
  }, [id, isAnswer]);

  const type = (typed: string) => {
    setText(typed);
    draft.current?.setDraftedMessage(typed);
  };
  const forget = () => draft.current?.setDraftedMessage('');
  return [text, type, forget] as const;
}

class Draft {
  /** What the field shows. */
  text = '';
  isTouched = false;
  isBeingWritten = false;
  private readonly key: string;
  private readonly isSameSession = inThisSession();
  private unwritten: string | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    id: string,
    private readonly isAnswer: boolean,
  ) {
    this.key = keyOfUnfinished(id);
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
    this.isBeingWritten = text !== '';
    this.text = text;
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
    const storage = Container.getInstance(Ids.AsyncStorage);
    // A chat keeps its entry for the next message, but a question is answered once.
    const written = text || !this.isAnswer ? storage.setItem(this.key, text) : storage.removeItem(this.key);
    written.catch((error) => log.warn('The draft could not be written', error));
  }
}
