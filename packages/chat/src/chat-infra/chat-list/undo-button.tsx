import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Emitter, EVENT_CHAT_FOOTER_CHANGE, EVENT_SHOULD_HIDE_UNDO } from '#/utils/src/events/events';
import { useEntering } from '#/zelkui/src/dialog/use-entering';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { UndoIcon } from '#/zelkui/src/vector-icons/undo-icon';
import { HintIndicator, HintType } from '../../chat-messages/hint-indicator/hint-indicator';
import { colorOverChat } from '../../utils/color-over-chat';
import type { FooterListener } from '../chat-footer/footer-listener';

export const UNDO_CONTAINER_TEST_ID = 'undo.button.container.testID';

interface UndoButtonProps {
  displayUndoHint: boolean | undefined;
  onUndo: () => void;
}

export function UndoButton({ displayUndoHint, onUndo }: UndoButtonProps) {
  const fill = colorFromTheme(useTheme(), colorOverChat());
  const fading = useEntering('fade');
  return (
    <View style={[styles.beside, displayUndoHint && styles.withHint]}>
      <HintIndicator hintType={HintType.UndoButton} displayHint={displayUndoHint} />
      <Touchable
        accessible
        accessibilityRole="button"
        accessibilityLabel={Container.getInstance(Ids.Content).getString('chat.undo.accessibility.label')}
        testID={UNDO_CONTAINER_TEST_ID}
        onPress={onUndo}
      >
        <Animated.View style={[styles.icon, fading, fading && { animationDuration: 500 }]}>
          <UndoIcon fill={fill} />
        </Animated.View>
      </Touchable>
    </View>
  );
}

/** An answer can be taken back once the next input area stands, and until the member answers or undoes. */
export function useIsUndoOffered(isUndoable: boolean, footerModel: FooterListener): boolean {
  const [hasInputArea, setHasInputArea] = useState(false);
  useEffect(() => {
    if (!isUndoable) return;
    // The events don't say which chat they are about, and a row that is drawn late has missed them.
    const look = () => setHasInputArea(footerModel.footerMessage !== undefined);
    const hide = () => setHasInputArea(false);
    look();
    Emitter.addListener(EVENT_CHAT_FOOTER_CHANGE, look);
    Emitter.addListener(EVENT_SHOULD_HIDE_UNDO, hide);
    return () => {
      Emitter.removeListener(EVENT_CHAT_FOOTER_CHANGE, look);
      Emitter.removeListener(EVENT_SHOULD_HIDE_UNDO, hide);
    };
  }, [isUndoable, footerModel]);
  return isUndoable && hasInputArea;
}

const styles = StyleSheet.create({
  // The padding matches the bubble's top margin.
  beside: {
    flex: 1,
    minWidth: 44,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    alignItems: 'center',
    paddingTop: 20,
  },
  withHint: { minWidth: 160 },
  icon: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
