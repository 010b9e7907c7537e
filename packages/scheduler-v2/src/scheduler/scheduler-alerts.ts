import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import type { ServerText } from '#/wire/src/chat';

const TRY_AGAIN_LATER = 'scheduler.v2.error.failed.to.save.translator.subtitle';

/** What went wrong, as the title's key; the member may repeat it. */
export function offerRetry(titleKey: TextKey, retry: () => unknown): void {
  const content = Container.getInstance(Ids.Content);
  show(content.getString(titleKey), content.getString(TRY_AGAIN_LATER), retry);
}

/** The clinic says why, if it knows. */
export function reportFailedCheckIn(error: unknown, retry: () => unknown): void {
  const content = Container.getInstance(Ids.Content);
  const reply: { title?: ServerText; body?: ServerText } = Object(Object(Object(error).response).data);
  const title = reply.title?.value || content.getString('scheduler.v2.error.failed.to.check-in.title');
  const message = reply.body?.value || content.getString('scheduler.v2.error.failed.to.check-in.body');
  show(title, message, retry);
}

export function reportTakenSlot(): void {
  const content = Container.getInstance(Ids.Content);
  show(
    content.getString('scheduler.v2.error.slot-taken.title', 'This time was just taken'),
    content.getString('scheduler.v2.error.slot-taken.body', 'Please choose another one.'),
  );
}

export function reportUnsavedTranslator(): void {
  const content = Container.getInstance(Ids.Content);
  show(
    content.getString('scheduler.v2.error.failed.to.save.translator.title', 'Failed to save the translator language'),
    content.getString(TRY_AGAIN_LATER, 'Please try again'),
  );
}

export function reportUnreadableIntents(): void {
  const content = Container.getInstance(Ids.Content);
  alerts.alert(
    content.getString('scheduler.v2.error.failed.to.parse.intents.title', ''),
    content.getString('scheduler.v2.error.failed.to.parse.intents.subtitle'),
  );
}

export function askForSlot(): void {
  alerts.alert(Container.getInstance(Ids.Content).getString('scheduler.v2.error.not-selected-slots', ''));
}

function show(title = '', message: string | undefined, retry?: () => unknown): void {
  const content = Container.getInstance(Ids.Content);
  const okay = { text: content.getString('common.okay', 'Okay') };
  const again = { text: content.getString('common.tryagain', 'Try again'), onPress: () => void retry?.() };
  alerts.alert(title, message, retry ? [again, okay] : [okay]);
}
