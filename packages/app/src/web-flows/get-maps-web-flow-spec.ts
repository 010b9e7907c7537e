import { links } from '#/platform/src/links';
import type { WebFlowSpec } from '#/services/src/contracts/web-flows-registry';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { navigateToCoronaAssessment } from '../services/chat/navigate-to-corona-assessment';
import { getMapsWebviewUri } from './get-maps-webview-uri';

/** The map posts a phone number to call as plain text. */
export async function getMapsWebFlowSpec(): Promise<WebFlowSpec> {
  return {
    source: { uri: await getMapsWebviewUri() },
    flowActions: {
      corona_assessment_referral: { callback: () => navigateToCoronaAssessment(true) },
      default: {
        callback: (data) => (typeof data === 'string' && data.startsWith('tel:') ? links.openURL(data) : undefined),
      },
    },
    testID: 'corona.labs.webview',
    analyticsScreenName: ScreenViewTargets.LABS_MENU_WEBVIEW,
  };
}
