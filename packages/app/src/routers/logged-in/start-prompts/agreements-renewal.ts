import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { runtimeKey } from '#/services/src/runtime-key';
import { ld } from '#/utils/src/feature-flags/ld';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import type { ConsentOption } from '#/wire/src/messages/question';
import type { Lifecycle } from '../../lifecycle';

/** These are asked for at the place where they apply. */
const NOT_AT_START = ['carePlanDisclaimer', 'noticeToPatientsInCalifornia'];

/** Has the member sign the agreements again that have changed or run out. */
export async function showConsentFormsIfNeeded(userId: string, phase: Lifecycle): Promise<void> {
  if (!ld.readFlag('should-show-agreements-renewal-popup', Container.getInstance(Ids.Vezodadev).isZelk)) return;
  const options = await getRequiredAgreements(userId);
  if (options.length === 0 || !phase.isLive) return;
  const content = Container.getInstance(Ids.Content);
  const signed = await showUntilDone(({ onDone }) =>
    NavService.navigate(Routes.QuestionConsent, {
      title: content.getString('given.consent.for.care'),
      subtitle: content.getString('to.receive.care.agree.to.following'),
      options,
      excludeAgreements: false,
      forceSubmit: true,
      // The screen tells of a failure, and stays.
      async onDone(agreements) {
        await accountsService.submitLegalAgreements(agreements, userId);
        onDone();
      },
    }),
  );
  signed?.leave();
}

async function getRequiredAgreements(userId: string): Promise<ConsentOption[]> {
  const { agreements = [], agreement_links } = await accountsService.getRequiredLegalAgreementsRenewal(userId);
  const content = Container.getInstance(Ids.Content);
  return agreements
    .filter((key) => !NOT_AT_START.includes(key))
    .map((key) => ({
      key,
      text:
        content.getString(runtimeKey(`agreement.${key}`), '') ||
        content.getLongString(runtimeKey(`agreement.${key}`), ''),
      link: agreement_links?.[key]?.link,
    }));
}
