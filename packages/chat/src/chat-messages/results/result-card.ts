import type { Severity } from '#/ptt/src/ptt-params';
import type { ContentImage } from '#/services/src/contracts/content';
import type { ServerCondition, ServerText } from '#/wire/src/chat';
import type { Wording } from '#/wire/src/messages/question';
import type { ScoreCardData, TamsicAssessmentValues } from '#/wire/src/messages/results';
import type { UIResultCardTypes } from '../../constants';

type Types = typeof UIResultCardTypes;

/** One card of an interview's results, as the report and the bubbles draw it. */
export type ResultCard =
  | Card<Types['CONDITIONS_CARD'], { results: ConditionItem[]; plm: string; alphaTitle?: string }>
  | Card<Types['SINGLE_CONDITION'], { name: string; conditionId: string }>
  | Card<Types['ICON'], { name: string; title: string; cardIcon?: string; conditionId: string }>
  | (Card<Types['ASSESSMENT_RESULT'], TamsicResult> & { assessmentType: string })
  | (Card<Types['ASSESSMENT_CTA'], TamsicAssessment> & { assessmentType: string })
  | Card<Types['TEXT_WITH_CTA'], { text: string; isActionable: boolean; actionText: string; actionId?: string }>
  | Card<Types['IMAGE'], ImageCardData>
  | Card<Types['SCORE_CARD'], ScoreCardData>;

export type CardOf<Type extends keyof Types> = Extract<ResultCard, { type: Types[Type] }>;

interface Card<Type, Data> {
  type: Type;
  /** The heading above the card. */
  title?: Wording;
  data: Data;
}

export interface ConditionItem
  extends Pick<
    ServerCondition,
    | 'prob'
    | 'plm'
    | 'plmContent'
    | 'seriousConditionTitle'
    | 'seriousConditionDescription'
    | 'locationDependentConditionTitle'
    | 'locationDependentConditionDescription'
    | 'sensitiveConditionSubtitle'
    | 'change'
    | 'alert'
  > {
  _id: string;
  name: string;
  secCard?: string;
  conditionId: string;
  /** The codes of all conditions of its card, in their order. */
  allConditions: string[];
  /** Of all of them, by their codes. */
  severities: Record<string, Severity>;
  isSevere?: boolean;
  /** Listed apart, without a likelihood. */
  isAlpha?: boolean;
  isLocationDependent?: boolean;
  isSensitive?: boolean;
  isActionable?: boolean;
  actionText?: string;
  actionId?: string;
}

interface TamsicTexts {
  shortDescription?: ServerText;
  longDescription?: ServerText;
  cardTitle?: ServerText;
  subtitle?: ServerText;
  title?: ServerText;
  /** One of the kit's icons. */
  cardIcon?: string;
}

export interface TamsicResult extends TamsicTexts {
  actionText?: string;
  risk?: string;
  cardSubtitle?: string;
}

export interface TamsicAssessment extends TamsicTexts {
  ctaData?: TamsicAssessmentValues['cta_data'];
}

export interface ImageCardData {
  shortDescription: string;
  longDescription: string;
  cardTitle: string;
  title: string;
  actionText: string;
  cardSubtitle: string;
  /** The address of an SVG picture; empty without one. */
  cardIcon: string;
  actionId?: string;
  headerImage?: ContentImage;
}
