import { openBloodPressureSheet } from '#/common-components/src/blood-pressure/open-blood-pressure-sheet';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { MeasurementTypes, RerouteWidgetsActionTypes } from '#/wire/src/messages/referral';
import { handlerFor } from './referral-handler';

/** The button stays, for the next reading. */
export const measurementHandler = handlerFor(RerouteWidgetsActionTypes.measurement, async (context) => {
  const { messageType, messageId: askedBy, memberId, caseId, analyticsTarget, disableWidget } = context;
  if (messageType !== MeasurementTypes.bloodPressure) return disableWidget();
  const title = Container.getInstance(Ids.Content).getString('blood.pressure.title', 'Blood Pressure');
  await openBloodPressureSheet({ memberId, caseId, askedBy, analyticsTarget }, { title }).catch(() => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.CLOSE_BP_WIDGET, { ctaText: 'X' });
  });
});
