import type { ResultsPromotion, ServerCondition, ServerMessage, ServerText } from '../chat';
import type { Wording } from './question';

/** The end of an interview: "results", "intake_results", or a "tamsic_result" that carries cards. */
export interface ResultsMessage extends ServerMessage<ResultsData> {
  /** In the order in which they are shown. */
  cards?: CardEntry[];
  irr_title?: Wording;
  irr_disclaimer?: string;
}

export interface ResultsData {
  value?: ServerCondition[] | TamsicResultValues;
  /** How many people answered alike. */
  plm?: number | string;
  /** In place of the bubble's action line. */
  ctaContent?: string;
  /** In place of the bubble's count of conditions. */
  extraCardsContent?: string;
  alphaConditionsTitle?: string;
}

export type CardEntry =
  | Entry<'conditions', { value?: ServerCondition[]; alpha_title?: Wording; plm?: number | string }>
  | Entry<'single_condition', { name?: Wording; condition_id: string }>
  | Entry<'icon', { name?: Wording; title?: Wording; card_icon?: string; condition_id: string }>
  | Entry<'tamsic_result', { value?: TamsicResultValues }>
  | Entry<'tamsic_assessment', { value?: TamsicAssessmentValues }>
  | Entry<'text_with_cta', { text?: Wording; is_actionable?: boolean; action_text?: Wording; action_id?: string }>
  | Entry<'image', { value?: ImageCardValues }>
  | Entry<'score', ScoreCardData>;

interface Entry<Type extends string, Data> {
  type: Type;
  header?: Wording;
  data: Data;
}

/** The outcome of a COVID-19 assessment. */
export interface TamsicResultValues {
  short_description?: ServerText;
  long_description?: ServerText;
  card_title?: ServerText;
  subtitle?: ServerText;
  title?: ServerText;
  /** One of the kit's icons. */
  card_icon?: string;
  /** The server writes this one in camel case. */
  actionText?: string;
  risk?: string;
  card_subtitle?: string;
}

/** The invitation to a COVID-19 assessment. */
export interface TamsicAssessmentValues {
  short_description?: ServerText;
  long_description?: ServerText;
  card_title?: ServerText;
  subtitle?: ServerText;
  title?: ServerText;
  cta_data?: { promo_data?: ResultsPromotion };
}

export interface ImageCardValues {
  short_description?: Wording;
  long_description?: Wording;
  card_title?: Wording;
  title?: Wording;
  action_text?: Wording;
  compact_header?: Wording;
  /** Key of one of the app's pictures. */
  card_icon?: string;
  action_id?: string;
  header_image?: AppPicture;
}

/** Names one of the app's pictures by its key, or is a picture itself. */
export type AppPicture = { type: string; value: string } | { url: string; width: number; height: number };

type Scale = 'phq9' | 'gad7';

/** The scores of the questionnaires on depression (PHQ-9) and anxiety (GAD-7). */
export interface ScoreCardData {
  scores?: Partial<Record<Scale, number>>;
  ranges?: Partial<Record<Scale, { max?: number }>>;
  content?: {
    header?: string;
    footer?: string;
    score?: Partial<Record<`${'depression' | 'anxiety'}${'Label' | 'Message'}`, string>>;
    scoreInfo?: Partial<Record<Scale, { title?: string; body?: string }>>;
  };
}
