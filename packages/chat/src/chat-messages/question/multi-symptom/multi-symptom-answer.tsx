import { StyleSheet, View } from 'react-native';
import { SpeechBubble } from '#/common-components/src/chat-bubble/speech-bubble';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { SymptomIcon } from '#/zelkui/src/symptom-icon/symptom-icon';
import type { BubbleProps } from '../../../chat-infra/messages/bubble-props';
import { type UICanvasTypes, USER_MESSAGE_MAX_WIDTH } from '../../../constants';
import { ChatStrings } from '../../../utils/chat-strings';

type MultiSymptomAnswerProps = BubbleProps<typeof UICanvasTypes.MULTI_SYMPTOM_ANSWER>;

/** The member's bubble, under the overlapping pictures of the symptoms that it names. */
export function MultiSymptomAnswer({ selectedSymptoms, noAnswerTitle, isPreviousMessage }: MultiSymptomAnswerProps) {
  const names = selectedSymptoms.map(({ name }) => name).join(', ');
  const pictured = selectedSymptoms.filter(({ iconURL }) => iconURL);
  const isLastOnTop = Container.getInstance(Ids.Content).locale === 'he-IL';
  return (
    <View style={styles.column}>
      {pictured.length > 0 && (
        <View style={styles.pictures}>
          {pictured.map(({ name, iconURL }, index) => (
            <SymptomIcon
              key={`${name} ${iconURL}`}
              uri={iconURL}
              size={88}
              shadow={pictured.length > 1}
              zIndex={isLastOnTop ? index : pictured.length - index}
              style={index > 0 && styles.overlapping}
            />
          ))}
        </View>
      )}
      <SpeechBubble
        isUser
        text={selectedSymptoms.length > 0 ? names : noAnswerTitle || ChatStrings.NO}
        isPreviousMessage={isPreviousMessage}
        style={pictured.length > 0 && styles.underPictures}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, alignItems: 'flex-end', maxWidth: USER_MESSAGE_MAX_WIDTH },
  pictures: { flexDirection: 'row', marginTop: Spacing.margin },
  overlapping: { marginStart: -50 },
  underPictures: { marginTop: Spacing.inGroup },
});
