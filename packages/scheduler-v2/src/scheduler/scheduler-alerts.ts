import { getRefusal } from '#/http-client/src/get-status';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { fieldsOf } from '#/utils/src/fields-of';

const TRY_AGAIN_LATER = 'scheduler.v2.error.failed.to.save.translator.subtitle';

/** What went wrong, as the title's key; the member may repeat it. */
export function offerRetry(titleKey: TextKey, retry: () => unknown): void {
  const content = Container.getInstance(Ids.Content);
  show(content.getString(titleKey), content.getString(TRY_AGAIN_LATER), retry);
}

/** The clinic says why, if it knows. */
export function reportFailedCheckIn(error: unknown, retry: () => unknown): void {
  const content = Container.getInstance(Ids.Content);
  const { title, body } = getRefusal(error);
  show(
    String(fieldsOf(title).value || content.getString('scheduler.v2.error.failed.to.check-in.title', '')),
    String(fieldsOf(body).value || content.getString('scheduler.v2.error.failed.to.check-in.body', '')),
    retry,
  );
}

export function reportTakenSlot(): void {
  const content = Container.getInstance(Ids.Content);
  show(
    content.getString('scheduler.v2.error.slot-taken.title'),
    content.getString('scheduler.v2.error.slot-taken.body'),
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
