import { useRef, useState } from 'react';
import type { FooterAction, FooterControl } from '#/wire/src/chat';
import { confirmAction } from './confirm-action';

/** Sends the action above the input area, once, and only after the question that the server may put first. */
export function useTitleAction(listener: { postAction(action: FooterAction): Promise<void> } | undefined) {
  const [isActing, setIsActing] = useState(false);
  const isPressed = useRef(false);

  const act = async (pressed: FooterControl) => {
    if (isPressed.current) return;
    isPressed.current = true;
    if (await confirmAction(pressed)) {
      setIsActing(true);
      await listener?.postAction(pressed.action_payload);
      setIsActing(false);
    }
    isPressed.current = false;
  };
  return { isActing, act };
}
