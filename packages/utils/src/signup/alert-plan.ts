import { Container } from '#/services/src/container';
import type { LoginAlert, LoginMode } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { type NextStep, takeStep } from './next-steps';

/** Key of a text. Long texts stand in a table of their own. */
export type TextKey = string | { long: string };

/** What somebody learns whose request failed, and where they can go from there. */
export interface AlertPlan {
  title?: TextKey;
  message?: TextKey;
  /** Of the button that only closes the alert. */
  button: TextKey;
  submitTestID?: string;
  /** A second button. */
  offer?: { text: TextKey; step: NextStep };
  /** For the line below the form's field. Without a text of its own the line repeats the alert. */
  status?: { text?: TextKey; actionText: TextKey; step: NextStep };
}

interface Circumstances {
  mode: LoginMode | undefined;
  /** How long the service wants to be left alone. */
  seconds?: number;
}

const MINUTE = 60;

export function toAlert(plan: AlertPlan, { mode, seconds = MINUTE }: Circumstances): LoginAlert {
  const { title, message, button, submitTestID, offer, status } = plan;
  const read = (key: TextKey | undefined) => key && readText(key, { seconds });
  return {
    title: read(title),
    message: read(message),
    primaryCTA: { text: readText(button) },
    secondaryCTA: offer && {
      text: readText(offer.text),
      onPress: (close) => {
        close();
        takeStep(offer.step, mode);
      },
    },
    customErrorStatus: read(status?.text),
    statusActionText: read(status?.actionText),
    statusAction: status && (() => takeStep(status.step, mode)),
    submitTestID,
  };
}

const DEFAULTS: Record<string, string> = { 'common.ok': 'Ok', 'common.tryagain': 'Try again' };

export function readText(key: TextKey, variables?: Record<string, unknown>): string {
  const content = Container.getInstance(Ids.Content);
  return typeof key === 'string'
    ? content.getString(key, DEFAULTS[key] ?? '', variables)
    : content.getLongString(key.long, '', variables);
}
