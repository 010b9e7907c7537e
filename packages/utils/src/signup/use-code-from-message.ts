import { useEffect } from 'react';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { parseCodeFromMessage } from './parse-code-from-message';

/**
 * Reads the code for whoever waits for a text message, where the phone allows it; nothing when the message has none. The
 * listener can't be taken back, so a message that comes after the component has gone is ignored: it belongs to another
 * number.
 */
export function useCodeFromMessage(onCode: (code: string | undefined) => void): void {
  const report = useEvent(onCode);
  useEffect(() => {
    let isWaiting = true;
    Container.getInstance(Ids.SignupPhoneUtil).addOtpSmsListener(({ message }) => {
      if (isWaiting) report(parseCodeFromMessage(message));
    });
    return () => {
      isWaiting = false;
    };
  }, []);
}
