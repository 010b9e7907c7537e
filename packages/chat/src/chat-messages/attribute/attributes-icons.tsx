import { useState } from 'react';
import { View } from 'react-native';
import { ChatStrings } from '../../utils/chat-strings';
import { IconRow, IconWithText } from '../prompt/icon-with-text';
import { AnswerButton } from './answer-button';
import { toAttributeValues } from './attribute-answer';
import type { AttributeAreaProps } from './attribute-area-props';
import { toggled } from './toggled';

/** An attribute's values as pictures. */
export function AttributesIcons(props: AttributeAreaProps) {
  const { iconsOptions = [], options, isSingleChoice, lastButton, onValues } = props;
  const [selected, setSelected] = useState<string[]>([]);

  const toggle = (code: string) => setSelected(toggled(selected, code).slice(isSingleChoice ? -1 : 0));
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
        title={
          selected.length > 0 ? (lastButton?.done ?? ChatStrings.DONE) : (lastButton?.none ?? ChatStrings.NO_ANSWER)
        }
        onPress={() => onValues(toAttributeValues(options, selected))}
      />
    </View>
  );
}
