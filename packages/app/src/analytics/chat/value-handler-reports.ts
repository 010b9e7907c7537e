import { contextTypes } from '#/services/src/enumerations/context-types';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { press, type Report } from './report';

export interface OpenedOption {
  title?: string;
  valueHandler?: { type?: string; data?: unknown };
}

/** An option opens a wizard, a disclaimer, a page or a link before it is sent as an answer. */
export function valueHandlerReports({ title, valueHandler }: OpenedOption): Report[] {
  const { type, data } = valueHandler ?? {};
  switch (data) {
    case 'plexaDisclaimer':
      return [contextTypes.ZelkMD, press(ButtonPressTargets.CHAT_WITH_DOCTOR)];
    case 'plexaAccountWizard':
    case 'phoneSignup':
      return [press(ButtonPressTargets.SIGNUP)];
    case 'pellorUpdatePhoneSignup':
      return [press(ButtonPressTargets.RECONNECT)];
    case 'me-review':
      return [press(ButtonPressTargets.REVIEW_HISTORY)];
    case 'offer':
      return [press(ButtonPressTargets.INTROPAGE_CTA, { ctaText: title })];
  }
  const linkName = type === 'open-link' && data instanceof Object && 'analyticsName' in data && data.analyticsName;
  return linkName ? [press(String(linkName))] : [];
}
