import { Container } from '#/services/src/container';
import type { LoginAlert, LoginAlertButton, LoginMode } from '#/services/src/contracts/login';
import type { LongTextKey, TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { type NextStep, takeStep } from './next-steps';

/** Long texts stand in a table of their own. */
export type AlertText = TextKey | { long: LongTextKey };

/** Closes the alert, and then leads somewhere if it has a step. */
interface ButtonPlan {
  text: AlertText;
  step?: NextStep;
}

/** What somebody learns whose request failed, and where they can go from there. */
export interface AlertPlan {
  title?: AlertText;
  message?: AlertText;
  button: ButtonPlan;
  secondButton?: ButtonPlan;
  submitTestID?: string;
  /** For the line below the form's field. Without a text of its own the line repeats the alert. */
  status?: { text?: AlertText; actionText: AlertText; step: NextStep };
}

interface Circumstances {
  mode: LoginMode | undefined;
  /** How long the service wants to be left alone. */
  seconds?: number;
}

const MINUTE = 60;

export function toAlert(plan: AlertPlan, { mode, seconds = MINUTE }: Circumstances): LoginAlert {
  const { title, message, button, secondButton, submitTestID, status } = plan;
  const read = (key: AlertText | undefined) => key && readText(key, { seconds });
  const toButton = ({ text, step }: ButtonPlan): LoginAlertButton => ({
    text: readText(text),
    onPress: (close) => {
      close();
      if (step) takeStep(step, mode);
    },
  });
  return {
    title: read(title),
    message: read(message),
    primaryCTA: toButton(button),
    secondaryCTA: secondButton && toButton(secondButton),
    customErrorStatus: read(status?.text),
    statusActionText: read(status?.actionText),
    statusAction: status && (() => takeStep(status.step, mode)),
    submitTestID,
  };
}

const DEFAULTS: Partial<Record<TextKey, string>> = {
  'common.ok': 'Ok',
  'common.tryagain': 'Try again',
  'auth.email.already_verified': 'Email is already verified',
};

export function readText(key: AlertText, variables?: Record<string, unknown>): string {
  const content = Container.getInstance(Ids.Content);
  const text =
    typeof key === 'string'
      ? content.getString(key, DEFAULTS[key], variables)
      : content.getLongString(key.long, undefined, variables);
  return text ?? '';
}
