import { useEffect, useState } from 'react';
import { LayoutAnimation, View } from 'react-native';
import type { SymptomData } from '#/wire/src/messages/symptom';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../constants';
import { ChatStrings } from '../../utils/chat-strings';
import { textOf, urlOf } from '../../utils/content-text';
import { YES_NO_QUESTION_TYPE } from '../prompt/question-types';
import { FooterIconQuestion } from '../question/footers/footer-icon-question';
import { QuestionMarkButton } from './question-mark-button';
import type { SymptomQuestion } from './symptom-converter';
import { SymptomFooter } from './symptom-footer';

/** Whether the member has a symptom, or which of its answers applies. */
export function Symptom(props: InputAreaProps<typeof UIFooterTypes.SYMPTOM>) {
  const { _id, contentContext: context, contentful, onAnswer } = props;
  useEffect(() => LayoutAnimation.configureNext(LayoutAnimation.create(300, 'easeOut', 'opacity')), []);
  const Layout = props.displayType ? SymptomFooter : YesOrNo;
  return <Layout {...props} onSubmit={(data) => onAnswer(_id, { type: 'symptom', data, context, contentful })} />;
}

function YesOrNo({
  symptomShortCode,
  symptom,
  contentful,
  onSubmit,
}: SymptomQuestion & { onSubmit: (data: SymptomData) => void }) {
  const [expanded, setExpanded] = useState(false);
  const picture = contentful?.iconURL || urlOf(symptom.svgImage);
  const animation = contentful?.animation || urlOf(symptom.lottieAnimation);
  const description =
    contentful && 'detailedDescription' in contentful
      ? contentful.detailedDescription
      : textOf(symptom.detailed_description);
  const options = contentful?.options ?? [
    { title: ChatStrings.YES, value: true },
    { title: ChatStrings.NO, value: false },
  ];
  return (
    <View>
      {description ? (
        <QuestionMarkButton testID="question_mark_icon" isOpen={expanded} onPress={() => setExpanded(!expanded)} />
      ) : null}
      <FooterIconQuestion
        icon={picture ? <SymptomIcon uri={picture} animation={animation} size={130} shadow /> : undefined}
        title={contentful?.name || textOf(symptom.name)}
        description={description}
        showDescription={expanded}
        subtype={YES_NO_QUESTION_TYPE}
        options={options}
        getIdentity={({ value }) => value}
        getTitle={({ title }) => title}
        onSubmit={(value) => onSubmit({ [symptomShortCode]: value })}
      />
    </View>
  );
}
