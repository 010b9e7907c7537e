import { useEffect, useRef, useState } from 'react';
import { inThisSession } from '../async/session-scope';
import { beforeTyped, keepDraft, openTextBox, readDraft } from '../unfinished';

const WRITE_EVERY = 1000;

/** The text of a chat's text box, which outlives the screen and the app until it is sent. */
export function useDraft(chatId: string | undefined) {
  const [text, setText] = useState('');
  const draft = useRef<Draft>(undefined);

  useEffect(() => {
    if (!chatId) return;
    const opened = new Draft(chatId);
    draft.current = opened;
    const show = (words: string) => {
      opened.text = words;
      setText(words);
    };
    const loaded = readDraft(chatId).then((stored) => {
      if (stored && !opened.isTouched) show(stored);
    });
    const closeTextBox = openTextBox(chatId, {
      draft: opened,
      takeBack: async (words) => {
        await loaded;
        show(beforeTyped(words, opened.text));
        opened.setDraftedMessage(opened.text);
        // Nothing else keeps them any more.
        opened.flush();
        opened.isBeingWritten = false;
      },
    });
    return () => {
      closeTextBox();
      opened.flush();
    };
  }, [chatId]);

  const type = (typed: string) => {
    setText(typed);
    draft.current?.setDraftedMessage(typed);
  };
  return [text, type] as const;
}

class Draft {
  /** What the field shows. */
  text = '';
  isTouched = false;
  isBeingWritten = false;
  private readonly isSameSession = inThisSession();
  private unwritten: string | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly chatId: string) {}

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
    if (text !== undefined && this.isSameSession()) keepDraft(this.chatId, text);
  }
}
