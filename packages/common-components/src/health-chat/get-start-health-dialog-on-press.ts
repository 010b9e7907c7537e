import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import type { ChatProps } from './chat-route-params';
import { openSymptomPicker } from './open-symptom-picker';

/** Reports a button's press, where it has a name of its own, and opens the symptom search. */
export function getStartHealthDialogOnPress(
  press?: { target: string; payload?: AnalyticsProperties },
  chatProps?: ChatProps,
): void {
  if (press) void Container.getInstance(Ids.Analytics).trackButtonPress(press.target, press.payload);
  openSymptomPicker(true, chatProps);
}
