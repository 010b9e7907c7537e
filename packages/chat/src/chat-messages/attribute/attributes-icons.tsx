import { View } from 'react-native';
import { ChatStrings } from '../../utils/chat-strings';
import { ButtonBehavior } from '../multi-icon-popup/actions';
import { showMultiIconPopup } from '../multi-icon-popup/multi-icon-popup';
import { useChoice } from '../multi-icon-popup/use-choice';
import { IconRow, IconWithText, MOST_ICONS_IN_A_ROW } from '../prompt/icon-with-text';
import { AnswerButton } from './answer-button';
import { toAttributeValues } from './attribute-answer';
import type { AttributeAreaProps } from './attribute-area-props';

/** An attribute's values as pictures: a few in a row, more of them in a popup. */
export function AttributesIcons(props: AttributeAreaProps) {
  const { iconsOptions = [], options, isSingleChoice, lastButton, footerButtonLabel, onValues } = props;
  const { selected, toggle } = useChoice(isSingleChoice);
  if (iconsOptions.length > MOST_ICONS_IN_A_ROW) {
    return <AnswerButton title={footerButtonLabel || ChatStrings.TAP_TO_RESPOND} onPress={() => openPopup(props)} />;
  }

  return (
    <View>
      <IconRow>
        {iconsOptions.map(({ value = '', name, iconURL }) => (
          <IconWithText
            key={value}
            testID="icon"
            {...{ name, iconURL }}
            isChosen={selected.includes(value)}
            onPress={() => toggle(value)}
          />
        ))}
      </IconRow>
      <AnswerButton
        title={selected.length > 0 ? lastButton?.done || ChatStrings.DONE : lastButton?.none || ChatStrings.NO_ANSWER}
        onPress={() => onValues(toAttributeValues(options, selected))}
      />
    </View>
  );
}

function openPopup({ iconsOptions = [], options, onValues, ...question }: AttributeAreaProps): void {
  showMultiIconPopup({
    memberId: question.member_id,
    items: iconsOptions.map((icon) => ({ ...icon, value: icon.value ?? '' })),
    title: question.popupTitle || question.prompt,
    isSingleChoice: question.isSingleChoice,
    buttonBehavior: ButtonBehavior.DisabledWhenNoSelection,
    buttonLabel: question.buttonLabel || ChatStrings.DONE,
    secondaryButtonLabel: question.secondaryButtonLabel,
    secondaryAction: question.secondaryAction,
    onAnswerCaller: (chosen) => onValues(toAttributeValues(options, chosen)),
  });
}
