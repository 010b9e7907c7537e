import { alerts } from '#/platform/src/alerts';
import type { AlertButton } from '#/platform/src/alerts/types';

interface AlertOption extends Pick<AlertButton, 'text' | 'style'> {
  /** Answers in place of the button's position. */
  event?: string;
}

interface AlertRequest {
  title: string;
  message?: string;
  options: AlertOption[];
}

type AlertAnswer = { answer: string } | { index: number };

/** Resolves with the button that was pressed; the alert can't be left in another way. */
export function showAlert({ title, message = '', options }: AlertRequest): Promise<AlertAnswer> {
  return new Promise((resolve) => {
    const buttons = options.map(({ text, style = 'default', event }, index) => ({
      text,
      style,
      onPress: () => resolve(event ? { answer: event } : { index }),
    }));
    alerts.alert(title, message, buttons, { cancelable: false });
  });
}
