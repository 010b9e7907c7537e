import { alerts } from '#/platform/src/alerts';
import type { AlertButton, AlertOptions } from '#/platform/src/alerts/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { settleOnce } from '#/utils/src/async/settle-once';

interface AlertChoice<Result> extends Pick<AlertButton, 'text' | 'style'> {
  onPress?: () => Result | Promise<Result>;
}

interface RaisedAlert<Result> {
  title: string;
  message?: string;
  /** Buttons, in their order; one to acknowledge the alert where there are none. */
  options?: AlertChoice<Result>[];
  alertOptions?: AlertOptions;
}

/** Shows the system's alert and gives the result of the pressed option; nothing when it was merely closed. */
export function raiseAlert<Result = void>({
  title,
  message,
  options = [{ text: Container.getInstance(Ids.Content).getString('common.okay', 'Okay') }],
  alertOptions,
}: RaisedAlert<Result>): Promise<Result | undefined> {
  const answer = settleOnce<Result | undefined>();
  const buttons = options.map(({ text, style, onPress }) => ({
    text,
    style,
    onPress: async () => {
      try {
        answer.resolve(await onPress?.());
      } catch (error) {
        answer.reject(error);
      }
    },
  }));
  alerts.alert(title, message, buttons, {
    cancelable: true,
    ...alertOptions,
    onDismiss: () => {
      alertOptions?.onDismiss?.();
      answer.resolve(undefined);
    },
  });
  return answer.promise;
}
