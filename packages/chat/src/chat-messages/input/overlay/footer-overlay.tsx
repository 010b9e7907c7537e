/*
 * Draws the buttons that the clinician's chat supplies through `listener` and passes each choice
 * back to that chat's overlay controls. While a chosen action runs, a loader takes the place of
 * the buttons. Answers go out through `onAnswer`, and the scheduler is opened with the overlay's
 * own callback for its closing.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FooterOverlayView } from '#/common-components/src/footer-overlay/footer-overlay-view';
import type { FooterActionChoice } from '#/common-components/src/footer-overlay/survey-v2-bottom-sheet';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Color } from '#/zelkui/src/color';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { View } from '#/zelkui/src/view/view';
import { openCaseScheduler } from '../../../utils/open-case-scheduler';
import { InputArea } from '../input-area';
import type { TypedAreaProps } from '../typed-area-props';

const log = createLogger('chat/src/chat-messages/input/overlay/footer-overlay');

/** The doctor service's buttons in a care-team chat and in the partners' editions. */
export function FooterOverlay({ footerPayload = {}, listener, chatId, patientId, onAnswer }: TypedAreaProps) {
  const [isLoading, setIsLoading] = useState(false);
  // A ref beside the state, because the state changes only with the next render, and a second tap
  // could come before that.
  const isActing = useRef(false);
  const overlay = listener?.overlay;
  // Stands after the hooks, which have to run in the same order on each render.
  if (!overlay) return null;

  const onSelectActionButton = async (choice: FooterActionChoice) => {
    // A choice made during a running action is dropped and not queued.
    if (isActing.current) return;
    isActing.current = true;
    setIsLoading(true);
    // A rejected action is logged and ends here, so the lines below still bring the buttons back
    // and allow the next choice.
    await overlay.executeFooterAction(choice).catch((error) => log.warn('error in onSelectActionButton', error));
    setIsLoading(false);
    isActing.current = false;
  };

  return (
    <InputArea isBare>
      {isLoading ? (
        <View backgroundColor={Color.BackgroundNotChat} style={styles.loading}>
          <Lottie source={LottieAnimations.CarePlanLoader} style={styles.loader} />
        </View>
      ) : (
        <FooterOverlayView
          payload={footerPayload}
          chatId={chatId}
          chatType={overlay.chatType}
          patientId={patientId}
          onAnswer={(message) => onAnswer({ ...message })}
          onCloseBottomSheet={overlay.onCloseBottomSheet}
          onSelectSchedulerButton={(button) => openCaseScheduler(button, patientId, overlay.onCloseScheduler)}
          onSelectActionButton={(choice) => void onSelectActionButton(choice)}
        />
      )}
    </InputArea>
  );
}

const styles = StyleSheet.create({
  loading: { height: 96, alignItems: 'center', justifyContent: 'center' },
  loader: { width: 64 },
});
