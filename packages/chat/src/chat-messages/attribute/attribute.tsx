import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { AttributeSubtypes } from '#/wire/src/messages/attribute';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { ChatStrings } from '../../utils/chat-strings';
import { YES_NO_QUESTION_TYPE } from '../prompt/question-types';
import { FooterButtons } from '../question/footers/footer-buttons';
import { OptionColumn } from '../question/footers/option-button';
import { toAttributeValues } from './attribute-answer';
import type { AttributeAreaProps } from './attribute-area-props';

/** Never one of the server's codes, so choosing it chooses none of them. */
const DONT_KNOW = 'DONT_KNOW';
/** The one single choice that must be answered. */
const ALWAYS_KNOWN_ATTRIBUTE = '9';

type Choice = { shortCode: string; displayValue: string };

/** An attribute's values as buttons: yes or no for one value, one choice for a "slider", else several. */
export function Attribute(props: AttributeAreaProps) {
  return (
    <OptionColumn>
      <Buttons {...props} />
    </OptionColumn>
  );
}

function Buttons(props: AttributeAreaProps) {
  const { options, values, contentful, attributeSubtype, iconURL, prompt, lastButton, openListTitle, onValues } = props;
  const buttons = {
    getIdentity: ({ shortCode }: Choice) => shortCode,
    getTitle: ({ displayValue }: Choice) => displayValue,
    onSubmit: (chosen: unknown) => onValues(toAttributeValues(options, [chosen].flat())),
  };

  const [only] = options;
  if (only !== undefined && options.length === 1) {
    const yesAndNo = [
      { shortCode: only, displayValue: values?.[only]?.displayValue || contentful?.yesTitle || ChatStrings.YES },
      { shortCode: '', displayValue: contentful?.noTitle || ChatStrings.NO },
    ];
    return <FooterButtons {...buttons} isSingleSelection subtype={YES_NO_QUESTION_TYPE} options={yesAndNo} />;
  }

  const list = {
    ...buttons,
    prompt,
    lastButton,
    openListTitle,
    icon: <SymptomIcon uri={iconURL} size={110} shadow style={styles.icon} />,
  };
  if (attributeSubtype !== AttributeSubtypes.SLIDER)
    return <FooterButtons {...list} isSingleSelection={false} options={props.valueList} />;

  const mayNotKnow = props.attributeShortCode !== ALWAYS_KNOWN_ATTRIBUTE && !(values && !contentful);
  const dontKnow = { shortCode: DONT_KNOW, displayValue: contentful?.noAnswerTitle || ChatStrings.NO_ANSWER };
  return (
    <FooterButtons
      {...list}
      isSingleSelection
      options={mayNotKnow ? [...props.valueList, dontKnow] : props.valueList}
    />
  );
}

const styles = StyleSheet.create({
  // Above the question, whose edge the popup sets.
  icon: { marginStart: 30, marginBottom: Spacing.inGroup },
});
