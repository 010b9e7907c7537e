import { StyleSheet } from 'react-native';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { View } from '#/zelkui/src/view/view';
import { SpeechBubble } from '../chat-bubble/speech-bubble';
import type { NotifierProps } from './notifier-props';

/** Greets the member at the top of a tab, in speech bubbles. What follows it may overlap its foot. */
export function Notifier({
  firstBubbleText,
  secondBubbleText,
  onPress,
  disabled,
  renderRightSide,
  backgroundName = 'headerBackgroundRight',
  isPcHomeTab,
}: NotifierProps & { backgroundName?: IconName; isPcHomeTab?: boolean }) {
  const bubble = { isSameSender: true, backgroundColor: isPcHomeTab ? Color.TextGeneral : Color.NotifierBubble };
  return (
    <View backgroundColor={isPcHomeTab ? Color.BackgroundChat : Color.ChatZelkBubble} style={styles.notifier}>
      <Icon name={backgroundName} size={220} flipRTL style={styles.drawing} />
      <View style={styles.topRow}>
        <SpeechBubble {...bubble} text={firstBubbleText} style={styles.greeting} />
        {renderRightSide?.('ZelkLogoNotifier')}
      </View>
      {!!secondBubbleText && (
        <Touchable accessibilityRole="button" style={styles.message} {...{ onPress, disabled }}>
          <SpeechBubble
            {...bubble}
            text={secondBubbleText}
            strongColor={isPcHomeTab ? Color.GeneralActionInverse : Color.CtaOverBubble}
          />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notifier: { paddingTop: Spacing.inGroup, paddingBottom: 56, paddingHorizontal: Spacing.margin, overflow: 'hidden' },
  drawing: { position: 'absolute', top: 0, end: 0, opacity: 0.55 },
  topRow: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  greeting: { maxWidth: '80%' },
  message: { alignSelf: 'flex-start', maxWidth: '100%' },
});
