/*
 * Pairs a label with a destination, a route and its parameters, without navigating anywhere
 * itself. The web addresses are read from the configuration while the module loads, so a setting
 * changed afterwards does not reach them. The consent data and the terms are shared by several
 * entries.
 */
import { TosPopup } from '#/common-components/src/tos/tos-popup';
import { NavService } from '#/navigation/src/nav-service';
import type { Destination } from '#/navigation/src/route-params';
import { Routes } from '#/services/src/routes';
import { configuration } from '#/utils/src/configuration/configuration';

const terms = 'We keep what you tell us **private**. You can ask us to delete it at any time.';

/**
 * Shared by both consent entries. The one that must be given spreads it into a new object with
 * forceSubmit added, so the plain one stays without that flag.
 */
const consent = {
  title: 'Consent for care',
  subtitle: 'To receive care, please agree to the following:',
  excludeAgreements: false,
  // Wrapped in a function so that going back waits until the screen calls it.
  onDone: () => NavService.back(),
  options: [
    { key: 'telehealth', text: 'I agree to be treated **by video and by message**.' },
    { key: 'privacyPolicy', text: 'Privacy policy', link: 'https://app.zelk.invalid/privacy' },
  ],
};

/** Screens that features share, each with its route and what its callers give it. */
export const commonSamples: Record<string, Destination> = {
  'Web page': [
    Routes.WebviewCard,
    { uri: `${configuration.get('ACCOUNT_UI_SERVICE_URL')}/redurivore/login`, invert: true },
  ],
  'Document to share': [
    Routes.WebviewCard,
    { uri: configuration.get('ZELK_DOCUMENT_VIEWER_URL'), showShareButton: true, showShareButtonTitle: 'Lab results' },
  ],
  Consent: [Routes.QuestionConsent, consent],
  'Consent that must be given': [Routes.QuestionConsent, { ...consent, forceSubmit: true }],
  Disclaimer: [Routes.QuestionDisclaimer, { title: 'Before you go on', body: terms }],
  'Why we ask': [Routes.PlexaDisclaimer, {}],
  'Terms with one button': [
    Routes.GenericPopup,
    { component: TosPopup, componentProps: { submitTitle: 'Accept', body: Array(20).fill(terms).join('\n\n') } },
  ],
  'Forced update': [Routes.UpdateZelk, {}],
};
