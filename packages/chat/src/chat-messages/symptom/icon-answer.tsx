import { StyleSheet, View } from 'react-native';
import { SpeechBubble } from '#/common-components/src/chat-bubble/speech-bubble';
import { Spacing } from '#/theme/src/spacing';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import { USER_MESSAGE_MAX_WIDTH } from '../../constants';

interface IconAnswerProps {
  title: string;
  image: string | undefined;
  showIcon: boolean;
  isPreviousMessage: boolean | undefined;
}

/** The member's bubble, under the picture of what they said they have. */
export function IconAnswer({ title, image, showIcon, isPreviousMessage }: IconAnswerProps) {
  const hasIcon = showIcon && Boolean(image);
  return (
    <View testID="icon.answer.root" style={styles.column}>
      {hasIcon && (
        <View testID="icon.answer.icon" style={styles.icon}>
          <SymptomIcon uri={image} size={88} shadow />
        </View>
      )}
      <SpeechBubble isUser text={title} isPreviousMessage={isPreviousMessage} style={hasIcon && styles.underIcon} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, alignItems: 'flex-end', maxWidth: USER_MESSAGE_MAX_WIDTH },
  icon: { marginTop: Spacing.margin },
  underIcon: { marginTop: Spacing.inGroup },
});
