import { NavService } from '#/navigation/src/nav-service';
import { identityInquiry } from '#/platform/src/identity-inquiry';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { isProdEnvironment } from '#/utils/src/configuration/environment';
import type { PartnerType } from '#/wire/src/editions';
import { ofEdition } from '../editions/of-edition';

/** Asks for a document alone. */
export const redurivoreGovernmentIdTemplate = () => configuration.get('ZELK_PERSONA_TEMPLATE_MAIN') ?? '';

/** These two ask for a selfie and a document. */
export const pravelSelfieAndGovernmentIdTemplate = () => configuration.get('ZELK_PERSONA_TEMPLATE_PRAVEL');
export const wendrilSelfieAndGovernmentIdTemplate = () => configuration.get('ZELK_PERSONA_TEMPLATE_WENDRIL');

/** For the edition's flows. Nothing where the vendor doesn't check its members. */
const flowTemplates: Record<PartnerType, () => string | undefined> = {
  zelk: () => undefined,
  pravel: pravelSelfieAndGovernmentIdTemplate,
  orvane_cresh: () => undefined,
  wendril: wendrilSelfieAndGovernmentIdTemplate,
};

export function getFlowTemplate(): string | undefined {
  return ofEdition(flowTemplates)();
}

interface Inquiry {
  template: string;
  /** By default the build decides. */
  sandbox?: boolean;
  chatId?: string;
  /** Everything was given. Whether it passed is known to `getVerification` alone, and later. */
  onSuccess: () => unknown;
  onFail: (error: { message: string }) => unknown;
  /** Without it the app goes back a screen. */
  onCancel?: () => unknown;
}

/** Opens the vendor's identity check. Resolves once it is open, not when the member is through. */
export async function renderNativePersonaInquiry(inquiry: Inquiry): Promise<void> {
  const isTestBuild = !isProdEnvironment(Container.getInstance(Ids.Vezodadev).getEnvironment());
  const {
    template,
    sandbox = isTestBuild,
    chatId = '',
    onSuccess,
    onFail,
    onCancel = () => NavService.back(),
  } = inquiry;
  await identityInquiry.start({
    template,
    environment: sandbox ? 'sandbox' : 'production',
    referenceId: Container.getInstance(Ids.UserProvider).userId ?? '',
    fields: { chatId, environment: isTestBuild ? 'test' : 'production' },
    closeTitle: Container.getInstance(Ids.Content).getString('common.close', 'Close'),
    onComplete: () => void onSuccess(),
    onCancel: () => void onCancel(),
    onError: (error) => void onFail(error),
  });
}
