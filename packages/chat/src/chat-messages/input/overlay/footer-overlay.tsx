import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { FooterOverlayView } from '#/common-components/src/footer-overlay/footer-overlay-view';
import { queryOf } from '#/common-components/src/footer-overlay/query-of';
import type { FooterActionChoice } from '#/common-components/src/footer-overlay/survey-v2-bottom-sheet';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { OverlayButton } from '#/wire/src/chat';
import { Color } from '#/zelkui/src/color';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { View } from '#/zelkui/src/view/view';
import { InputArea } from '../input-area';
import type { TypedAreaProps } from '../typed-area-props';

const log = createLogger('chat/src/chat-messages/input/overlay/footer-overlay');

/** The doctor service's buttons in a care-team chat and in the partners' editions. */
export function FooterOverlay({ footerPayload = {}, listener, patientId, onAnswer }: TypedAreaProps) {
  const [isLoading, setIsLoading] = useState(false);
  const isActing = useRef(false);
  const overlay = listener?.overlay;
  if (!overlay) return null;

  const onSelectActionButton = async (choice: FooterActionChoice) => {
    if (isActing.current) return;
    isActing.current = true;
    setIsLoading(true);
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
          chatType={overlay.chatType}
          onAnswer={(message) => onAnswer({ ...message })}
          onCloseBottomSheet={overlay.onCloseBottomSheet}
          onSelectSchedulerButton={(button) => openScheduler(button, patientId, overlay.onCloseScheduler)}
          onSelectActionButton={(choice) => void onSelectActionButton(choice)}
        />
      )}
    </InputArea>
  );
}

function openScheduler({ data }: OverlayButton, memberId: string | undefined, onCloseScheduler: () => void): void {
  const query = queryOf(data?.uri);
  if (!query) {
    log.error('A scheduler button has no address');
    return;
  }
  NavService.navigate(Routes.ScheduleAppointmentV2, {
    memberId,
    sfCaseId: query.get('sfCaseId') ?? undefined,
    caseId: query.get('caseId') ?? undefined,
    medicalChatIntentId: query.get('medicalChatIntentId') ?? undefined,
    patientState: query.get('patientState') ?? 'CA',
    visitReasons: [...query.getAll('visitReasons'), 'acute'],
    onDone: onCloseScheduler,
    onCancel: onCloseScheduler,
  });
}

const styles = StyleSheet.create({
  loading: { height: 96, alignItems: 'center', justifyContent: 'center' },
  loader: { width: 64 },
});
