import { useRef, useState } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { createLogger } from '#/utils/src/logging/create-logger';
import { ActionValueHandlerType, type OverlayButton, type SurveyQuestion } from '#/wire/src/chat';
import { SheetHeader } from '#/zelkui/src/bottom-sheet/sheet-header';
import { Color } from '#/zelkui/src/color';
import { FooterButtonView } from './footer-button-view';
import { openFooterSheet } from './open-footer-sheet';

const log = createLogger('common-components/src/footer-overlay/survey-v2-bottom-sheet');

/** What the doctor service is told: an action button's own action, or a survey's answers. */
export type FooterActionChoice = Pick<OverlayButton, 'action' | 'value_handler'> & Partial<Pick<OverlayButton, 'text'>>;

interface Survey {
  mainTitle: string | undefined;
  surveys: SurveyQuestion[] | undefined;
  type: string;
  onSelectActionButton: (choice: FooterActionChoice) => void;
}

export function startV2Surveys(survey: Survey): void {
  if (!survey.surveys?.length) {
    log.error('A survey has no questions');
    return;
  }
  openFooterSheet(ScreenViewTargets.SURVEY_BOTTOM_SHEET, (handleClose) => (
    <SurveyV2BottomSheet {...survey} handleClose={handleClose} />
  ));
}

/** One question at a time; the last answer sends them all. */
function SurveyV2BottomSheet({
  mainTitle,
  surveys = [],
  type,
  onSelectActionButton,
  handleClose,
}: Survey & { handleClose: () => void }) {
  const [index, setIndex] = useState(0);
  const given = useRef({ answers: new Map<string, string>(), asksForReview: false, isSent: false }).current;
  const question = surveys[index];
  if (!question) return null;

  const answer = ({ identifier, value_handler }: OverlayButton) => {
    if (given.isSent) return;
    given.answers.set(question.identifier, identifier);
    given.asksForReview ||= value_handler?.type === ActionValueHandlerType.REQUEST_APP_REVIEW;
    if (index < surveys.length - 1) return setIndex(index + 1);

    given.isSent = true;
    if (given.asksForReview) {
      Container.getInstance(Ids.HomeButtonsProvider).requestRateApp(ActionValueHandlerType.REQUEST_APP_REVIEW);
    }
    handleClose();
    onSelectActionButton({ action: { type, answers: Object.fromEntries(given.answers) } });
  };

  return (
    <>
      <SheetHeader
        title={mainTitle}
        backPress={index > 0 ? () => setIndex(index - 1) : undefined}
        close={handleClose}
      />
      <FooterButtonView
        banner={{ text: question.title }}
        bannerStyle={{ color: Color.TextSecondary }}
        buttons={question.options}
        onPress={answer}
      />
    </>
  );
}
