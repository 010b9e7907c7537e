import { NavigationContext } from '@react-navigation/core';
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { useLaunchdarklyBoolean } from '#/utils/src/feature-flags/use-flag';
import { MeasurementTypes } from '#/wire/src/messages/referral';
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
  const card = {
    title,
    icon,
    description: textFor(props.descriptionKey, props.description),
    disabled: !model.isEnabled,
    isLoading: model.isBusy,
    // The second tap of a double one comes while what the first has opened is still sliding in.
    onButtonPress: () => (navigation?.isFocused() ?? true) && void model.press(title),
  };
  if (!isWidget) return <ClassicCard {...card} buttonTitle={button.code} />;
  return <Widget {...card} buttonTitle={model.closedTitle ?? textFor(button.codeKey, button.code)} />;
});
