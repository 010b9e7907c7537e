import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { createLogger } from '#/utils/src/logging/create-logger';
import { NetworkMessageTypes } from '#/wire/src/chat';
import type { ChoiceData } from '#/wire/src/messages/given-answer';
import { SYMPTOM_CARDS, type SymptomOption } from '#/wire/src/messages/question';
import { useEntering } from '#/zelkui/src/dialog/use-entering';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { InputAreaProps } from '../../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../../constants';
import { ChatStrings } from '../../../utils/chat-strings';
import { colorOverChat } from '../../../utils/color-over-chat';
import { HintIndicator, HintType } from '../../hint-indicator/hint-indicator';
import { ButtonBehavior, NO_SYMPTOMS_ACTION } from '../../multi-icon-popup/actions';
import { type OnAnswerCaller, showMultiIconPopup } from '../../multi-icon-popup/multi-icon-popup';
import { splitChoice, useChoice } from '../../multi-icon-popup/use-choice';
import { IconRow, IconWithText, MOST_ICONS_IN_A_ROW } from '../../prompt/icon-with-text';
import { OptionButton, OptionColumn } from '../footers/option-button';

const log = createLogger('chat/src/chat-messages/question/multi-symptom/multi-symptom');

type MultiSymptomProps = InputAreaProps<typeof UIFooterTypes.MULTI_SYMPTOM>;
type ModeProps = MultiSymptomProps & { onAnswerCaller: OnAnswerCaller };

/** A question that is answered with pictures of symptoms: a few stand in the chat, more of them open in a popup. */
export function MultiSymptom(props: MultiSymptomProps) {
  const onAnswerCaller: OnAnswerCaller = (value, value_false, options = props.options) => {
    send(props, { value, value_false, display: value, options, noAnswerTitle: props.noAnswerTitle });
  };
  const Mode = shouldPopupBeDisplayed(props) ? PopupButtons : Cards;
  return <Mode {...props} onAnswerCaller={onAnswerCaller} />;
}

function shouldPopupBeDisplayed({ options, source, footerModel }: MultiSymptomProps): boolean {
  const isPartners = footerModel !== undefined && !Container.getInstance(Ids.Vezodadev).isZelk;
  return options.length > MOST_ICONS_IN_A_ROW || (isPartners && source === 'condition-symptom-select');
}

function send({ _id, onAnswer }: MultiSymptomProps, data: ChoiceData): void {
  onAnswer(_id, { type: NetworkMessageTypes.ANSWER, subtype: 'multi-choice', representation: SYMPTOM_CARDS, data });
}

function Cards(props: ModeProps) {
  const { options, isSingleChoice, lastButton, closeInfo, onAnswerCaller } = props;
  const { selected, toggle } = useChoice(isSingleChoice);
  const [showSymptomInfo, setShowSymptomInfo] = useState<SymptomOption>();
  const [didPressDisplayHint, setDidPressDisplayHint] = useState(false);
  if (showSymptomInfo) {
    return <Description {...showSymptomInfo} closeInfo={closeInfo} onClose={() => setShowSymptomInfo(undefined)} />;
  }

  const describe = (option: SymptomOption) => {
    setShowSymptomInfo(option);
    setDidPressDisplayHint(true);
  };
  const hasDescriptions = options.some(({ detailedDescription }) => detailedDescription);
  const none = lastButton?.none || ChatStrings.NONE_OF_THE_ABOVE;
  return (
    <View>
      <HintIndicator
        hintType={HintType.HoldMultiSymptomForInfo}
        displayHint={hasDescriptions && !didPressDisplayHint}
      />
      <IconRow>
        {options.map((option) => (
          <IconWithText
            key={String(option.value)}
            testID="symptom.icon"
            name={option.name}
            iconURL={option.iconURL}
            isChosen={selected.includes(option.value)}
            onPress={() => toggle(option.value)}
            onLongPress={() => option.detailedDescription && describe(option)}
          />
        ))}
      </IconRow>
      <OptionColumn>
        <OptionButton
          kind="submit"
          title={selected.length > 0 ? lastButton?.done || ChatStrings.DONE : none}
          onPress={() => onAnswerCaller(...splitChoice(options, selected))}
        />
      </OptionColumn>
    </View>
  );
}

type DescriptionProps = SymptomOption & { closeInfo: string | undefined; onClose: () => void };

function Description({ name, iconURL, detailedDescription, closeInfo, onClose }: DescriptionProps) {
  const color = colorOverChat();
  return (
    <Animated.View style={useEntering('fade')}>
      <View style={styles.description}>
        <SymptomIcon uri={iconURL} size={80} />
        <Text typo={Typography.GeneralHeading} role="heading" color={color} align="center">
          {name}
        </Text>
        <Text color={color} align="center">
          {detailedDescription}
        </Text>
      </View>
      <OptionColumn>
        <OptionButton
          title={closeInfo || Container.getInstance(Ids.Content).getString('common.close')}
          onPress={onClose}
        />
      </OptionColumn>
    </Animated.View>
  );
}

function PopupButtons(props: ModeProps) {
  const { label, action } = props.footerSecondaryButton ?? {};
  const openPopup = () =>
    showMultiIconPopup({
      memberId: props.member_id,
      items: props.options,
      title: props.popupTitle,
      isSingleChoice: true,
      buttonBehavior: ButtonBehavior.DisabledWhenNoSelection,
      buttonLabel: props.buttonLabel || ChatStrings.DONE,
      noSelectionButtonLabel: props.noSelectionButtonLabel,
      secondaryButtonLabel: props.secondaryButtonLabel,
      secondaryAction: props.secondaryAction,
      otherSymptoms: props.otherSymptoms,
      onAnswerCaller: props.onAnswerCaller,
    });
  const onFooterSecondaryButtonPress = () => {
    if (action !== NO_SYMPTOMS_ACTION) return log.warn(`Unknown footer button action: ${action}`);
    send(props, { noSymptoms: true, value: [], value_false: [], display: null });
  };
  return (
    <OptionColumn>
      <OptionButton kind="submit" title={props.footerButtonLabel || ChatStrings.TAP_TO_RESPOND} onPress={openPopup} />
      {label ? <OptionButton kind="secondary" title={label} onPress={onFooterSecondaryButtonPress} /> : null}
    </OptionColumn>
  );
}

const styles = StyleSheet.create({
  description: { alignItems: 'center', gap: Spacing.inGroup, paddingHorizontal: Spacing.margin },
});
