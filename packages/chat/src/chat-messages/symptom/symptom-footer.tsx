import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import type { ContentContext } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import type { SymptomData } from '#/wire/src/messages/symptom';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { colorOverChat } from '../../utils/color-over-chat';
import { textOf, urlOf } from '../../utils/content-text';
import { IconRow, IconWithText } from '../prompt/icon-with-text';
import { buttonsSubtypeFor } from '../prompt/question-types';
import { FooterButtons } from '../question/footers/footer-buttons';
import { OptionColumn } from '../question/footers/option-button';
import { QuestionMarkButton } from './question-mark-button';
import type { SymptomQuestion } from './symptom-converter';

interface SymptomFooterProps extends SymptomQuestion {
  contentContext?: ContentContext;
  onSubmit: (data: SymptomData) => void;
}

/** A symptom with answers of its own, as buttons or as icons. Its description takes their place while it is open. */
export function SymptomFooter(props: SymptomFooterProps) {
  const { symptom, symptomShortCode: symptom_code, displayType, inlineButton, onSubmit } = props;
  const [showDetails, setShowDetails] = useState(false);
  const color = colorOverChat();
  const linkColor = colorOverChat(Color.ButtonBlueText);
  const description = textOf(symptom.detailed_description);
  const notSure = inlineButton?.display.display_string;
  const Layout = displayType === 'icons' ? SymptomIcons : SymptomButtons;

  useEffect(() => {
    if (description) void analytics().trackScreenView(ScreenViewTargets.SYMPTOM_TEXTUALAID, { symptom_code });
  }, [description, symptom_code]);

  const toggleDetails = () => {
    if (!showDetails) void analytics().trackButtonPress(ButtonPressTargets.SYMPTOM_TEXTUALAID, { symptom_code });
    setShowDetails(!showDetails);
  };

  return (
    <View style={styles.area}>
      {description ? <QuestionMarkButton testID="question_mark" isOpen={showDetails} onPress={toggleDetails} /> : null}
      <Layout {...props} showDetails={showDetails} />
      {showDetails && (
        <Text color={color} align="center" style={styles.description}>
          {description}
        </Text>
      )}
      {!showDetails && notSure ? (
        <Button
          type={ButtonType.Secondary}
          testID="inline_button"
          title={notSure}
          colorOverride={linkColor}
          enableHapticFeedback
          style={styles.notSure}
          onPress={() => onSubmit(inlineButton)}
        />
      ) : null}
    </View>
  );
}

const analytics = () => Container.getInstance(Ids.Analytics);

type LayoutProps = SymptomFooterProps & { showDetails: boolean };

function SymptomButtons({ symptom, answers, showIcon, showTitle, showDetails, onSubmit }: LayoutProps) {
  const picture = urlOf(symptom.svgImage);
  const animation = urlOf(symptom.lottieAnimation);
  const submit = (code: unknown) => {
    const chosen = answers.find(({ display }) => display.answer_code === code);
    if (chosen) onSubmit(chosen);
  };
  return (
    <>
      <View style={styles.head}>
        {showIcon && (picture || animation) ? (
          <SymptomIcon uri={picture} animation={animation} size={88} shadow />
        ) : null}
        {showTitle && <Heading text={textOf(symptom.name)} />}
      </View>
      {!showDetails && answers.length > 0 && (
        <OptionColumn>
          <FooterButtons
            isSingleSelection
            subtype={buttonsSubtypeFor(answers)}
            options={answers}
            getIdentity={({ display }) => display.answer_code}
            getTitle={({ display }) => display.display_string ?? ''}
            onSubmit={submit}
          />
        </OptionColumn>
      )}
    </>
  );
}

function SymptomIcons({ symptom, symptomShortCode, answers, contentContext, showDetails, onSubmit }: LayoutProps) {
  const pictureOf = (code: string) => {
    const answer = Container.getInstance(Ids.Content).getSymptomAnswer(symptomShortCode, code, contentContext);
    return urlOf(answer.optionIllustration ?? symptom.optionIllustration ?? symptom.svgImage);
  };
  return (
    <>
      <View style={styles.head}>
        <Heading testID="display_value_title" text={textOf(symptom.optionDisplayValue)} />
      </View>
      {!showDetails && (
        <IconRow>
          {answers.map(({ payload, display: { answer_code, display_string } }) => (
            <IconWithText
              key={answer_code}
              testID={answer_code}
              name={display_string}
              iconURL={pictureOf(answer_code)}
              onPress={() => onSubmit(payload)}
            />
          ))}
        </IconRow>
      )}
    </>
  );
}

function Heading({ text, testID }: { text: string | undefined; testID?: string }) {
  const color = colorOverChat();
  if (!text) return null;
  return (
    <Text testID={testID} typo={Typography.GeneralHeading} color={color} align="center">
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  area: { paddingBottom: Spacing.inGroup },
  // The question mark stands in the corner beside it.
  head: {
    alignItems: 'center',
    gap: Spacing.inGroup,
    minHeight: 44,
    paddingVertical: Spacing.inGroup,
    paddingHorizontal: 54,
  },
  description: { marginHorizontal: Spacing.margin, marginBottom: Spacing.inCard },
  notSure: { alignSelf: 'center', minHeight: 44 },
});
