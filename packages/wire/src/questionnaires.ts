/** The questionnaires that the app names itself; the server knows more. */
export const QuestionnaireType = {
  ED_ASSESSMENT: 'ed_assessment',
  BH_ASSESSMENT: 'bh_assessment',
  ED_REASSESSMENT: 'ed_reassessment',
  BH_REASSESSMENT: 'bh_reassessment',
} as const;

export interface QuestionnaireOption {
  option_id: string;
  content: string;
}

/** A question of a questionnaire. Its `subtype` says how it is asked: "single-choice", "date-picker", "photo" … */
export interface QuestionnaireQuestion {
  question_id: string;
  /** Set when the question is a message of a chat. */
  _id?: string;
  subtype: string;
  /** Markdown. */
  content: string;
  pre_messages?: string[];
  options?: QuestionnaireOption[];
  none_option?: QuestionnaireOption;
  placeholder?: string;
  display_type?: 'dropdown';
  info?: { type: 'disclaimer' | 'popup'; content: string; button?: string; show_if_answer_in?: string[] };
  step_index?: number;
  case_id?: string;
  member_id?: string;
  data?: Record<string, unknown>;
}

export interface QuestionnaireStep {
  question: QuestionnaireQuestion;
  /** 0 to 1 */
  completion: number;
  disable_back?: boolean;
  previous_answer?: unknown;
}

export interface QuestionnaireCompletion {
  type: 'questionnaire_complete';
  questionnaire_response_id: string;
}

export type QuestionnaireReply = QuestionnaireStep | QuestionnaireCompletion;

/** What the questionnaire about mental health came to: depression as PHQ-9, anxiety as GAD-7. */
export interface BhResults {
  scores: { phq9: number; gad7: number };
  ranges: { phq9: { max: number }; gad7: { max: number } };
  treatmentEligibility: boolean;
  redirectUrl?: string;
  content: {
    header: string;
    footer: string;
    plan: string;
    terms: string;
    claim?: { number: string; text: string };
    score: { depressionLabel: string; depressionMessage: string; anxietyLabel: string; anxietyMessage: string };
    scoreInfo: { phq9: { title: string; body: string }; gad7: { title: string; body: string } };
  };
}
