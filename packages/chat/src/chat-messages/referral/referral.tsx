import { NavigationContext } from '@react-navigation/core';
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { AsyncCxWidgetsActionTypes, MeasurementTypes } from '#/wire/src/messages/referral';
import { formatStartTime } from '../time-boundary/scheduled-appointment-title';
import { ClassicCard, textFor, Widget } from './referral-cards';
import { type ReferralProps, referralModelOf } from './referral-model';

/** Points the member onward: to another chat, a visit, a questionnaire, a measurement or a link. */
export const Referral = observer(function Referral(props: ReferralProps) {
  const { button, icon, messageType } = props;
  const navigation = useContext(NavigationContext);
  const takesBloodPressure = useLaunchdarklyBoolean('enable-blood-preassure-widget', true);
  const isWidget = useLaunchdarklyBoolean('enable-chat-questionnaire-widget', false);
  if (messageType === MeasurementTypes.bloodPressure && !takesBloodPressure) return null;

  const model = referralModelOf(props);
  const title = textFor(props.titleKey, props.title);
  const booked = bookedVisit(props);
  const card = {
    title,
    icon,
    description: booked?.time ?? textFor(props.descriptionKey, props.description),
    disabled: !model.isEnabled,
    isLoading: model.isBusy,
    // The second tap of a double one comes while what the first has opened is still sliding in.
    onButtonPress: () => (navigation?.isFocused() ?? true) && void model.press(title),
  };
  if (!isWidget) return <ClassicCard {...card} buttonTitle={booked?.change ?? button.code} />;
  return <Widget {...card} buttonTitle={model.closedTitle ?? booked?.change ?? textFor(button.codeKey, button.code)} />;
});

/** Once the member has chosen a time, the card that asked for it says which, and changes it. */
function bookedVisit({ button, footerModel }: ReferralProps) {
  const { scheduledAppointment } = footerModel.clinician.visit;
  const asksForTime = button.action?.type === AsyncCxWidgetsActionTypes.schedule_appointment;
  if (!asksForTime || scheduledAppointment <= 0 || !Container.getInstance(Ids.Vezodadev).isZelk) return undefined;
  return {
    time: textFor('scheduler.appointment.banner.text', 'Visit scheduled for') + formatStartTime(scheduledAppointment),
    change: textFor('scheduler.appointment.banner.button', 'Change'),
  };
}
