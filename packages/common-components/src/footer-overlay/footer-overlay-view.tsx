import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import type { FooterPayload, OverlayButton } from '#/wire/src/chat';
import type { GivenAnswer } from '#/wire/src/messages/given-answer';
import { navigateToBottomSheetFooter } from './footer-bottom-sheet';
import { FooterButtonView } from './footer-button-view';
import { type FooterActionChoice, startV2Surveys } from './survey-v2-bottom-sheet';

interface FooterOverlayViewProps {
  payload: FooterPayload;
  chatId: string | undefined;
  chatType: string | undefined;
  patientId: string | undefined;
  onAnswer: (message: GivenAnswer) => void;
  /** With true the member has written, and goes on in the text box. */
  onCloseBottomSheet: (hasWritten?: boolean) => void;
  onSelectSchedulerButton: (button: OverlayButton) => void;
  onSelectActionButton: (choice: FooterActionChoice) => void;
}

/** The doctor service's buttons, each of which acts at once or opens a sheet. */
export function FooterOverlayView(props: FooterOverlayViewProps) {
  const { payload, chatId, chatType, patientId, onSelectActionButton } = props;

  const onSubmit = (message: GivenAnswer) => {
    props.onAnswer(message);
    props.onCloseBottomSheet(true);
  };

  const onPress = (button: OverlayButton) => {
    const { next, type, data } = button;
    if (next?.buttons) {
      navigateToBottomSheetFooter({ coreFooterMessage: next, chatId, chatType, patientId, onPress, onSubmit });
    } else if (type === 'scheduler') props.onSelectSchedulerButton(button);
    else if (type === 'action') onSelectActionButton(button);
    else if (type === 'surveys_v2') {
      void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.POST_VISIT_SURVEY);
      startV2Surveys({ mainTitle: data?.title, surveys: data?.surveys, type, onSelectActionButton });
    }
  };

  return (
    <FooterButtonView
      buttons={payload.triage_menu?.buttons}
      banner={payload.banner}
      analyticsPayload={payload.analytics_payload}
      onPress={onPress}
    />
  );
}
