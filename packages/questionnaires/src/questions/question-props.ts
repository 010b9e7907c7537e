import type { QuestionnaireQuestion } from '#/wire/src/questionnaires';
import type { SelectionEntry } from '../store/selection';

/** What every question's view is drawn with. The views keep no answer of their own. */
export interface QuestionProps {
  question: QuestionnaireQuestion;
  selectedAnswers: SelectionEntry[];
  /** Also while the screen changes question. */
  isLoading: boolean;
  shouldShowInfoIcon: boolean;
  onInfoIconPress: () => void;
  /** Sends the selection. */
  onAnswerSubmit: () => void;
}
