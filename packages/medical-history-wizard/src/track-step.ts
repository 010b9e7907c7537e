/*
 * Reports presses and server events alike through `trackButtonPress`. The analytics service is
 * looked up at each call, and the result is discarded, so callers have nothing to await.
 */
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import type { MedicalHistoryButtonPressTarget } from '#/services/src/targets/medical-history-button-press-targets';
import type { MedicalHistoryServerEvent } from '#/services/src/targets/medical-history-server-events';

export function trackStep(
  target: MedicalHistoryButtonPressTarget | MedicalHistoryServerEvent,
  properties?: AnalyticsProperties,
): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target, properties);
}
