import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ContinueButton } from '#/common-components/src/buttons/continue-button';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import type { QuestionProps } from './question-props';

interface QuestionFrameProps extends Partial<Pick<QuestionProps, 'shouldShowInfoIcon' | 'onInfoIconPress'>> {
  question?: Pick<QuestionProps['question'], 'pre_messages' | 'content'>;
  /** Stays in view, above the keyboard. */
  footer?: ReactNode;
  children?: ReactNode;
}

/** The question's texts over whatever answers it. */
export function QuestionFrame({ question, footer, children, shouldShowInfoIcon, onInfoIconPress }: QuestionFrameProps) {
  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {question && (
          <View style={styles.texts}>
            {question.pre_messages?.map((message) => (
              <Text key={message} typo={Typography.BodyMobile} color={Color.TextSecondary}>
                {message}
              </Text>
            ))}
            <QuestionTextComponent text={question.content ?? ''} {...{ shouldShowInfoIcon, onInfoIconPress }} />
          </View>
        )}
        {children}
      </ScrollView>
      {footer && <ScreenFooter>{footer}</ScreenFooter>}
    </>
  );
}

interface SubmitButtonProps {
  /** "Continue" when it is empty. */
  title?: string;
  disabled?: boolean;
  onPress: () => void;
}

export function SubmitButton({ title, ...button }: SubmitButtonProps) {
  const text = title || Container.getInstance(Ids.Content).getString('common.continue');
  return <ContinueButton {...button} title={text ?? ''} testId="continue_button" />;
}

type QuestionTextProps = { text: string } & Pick<QuestionFrameProps, 'shouldShowInfoIcon' | 'onInfoIconPress'>;

function QuestionTextComponent({ text, shouldShowInfoIcon, onInfoIconPress }: QuestionTextProps) {
  const lines = text.split('\n');
  return lines.map((line, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two lines may read the same, and the text never changes.
    <View key={index} style={styles.line}>
      <View accessibilityRole={index === 0 && line ? 'header' : undefined} style={styles.words}>
        <Markdown typo={Typography.H3Mobile} color={Color.TextGeneral}>
          {line}
        </Markdown>
      </View>
      {shouldShowInfoIcon && index === lines.length - 1 && (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={Container.getInstance(Ids.Content).getString('common.more_info')}
          onPress={onInfoIconPress}
          style={styles.info}
        >
          <Icon name="infoInBlueCircleIcon" size={24} />
        </Touchable>
      )}
    </View>
  ));
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: Spacing.underHeader, padding: Spacing.margin, paddingTop: Spacing.inGroup },
  texts: { gap: Spacing.inGroup },
  line: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1 },
  info: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
