import type { ServerMessage } from '../chat';
import type { PromptContent, PromptFields } from './prompt';

/** A question on how a symptom is: `data` is `{ [symptom]: { [attribute]: the codes offered } }`. */
export interface AttributeMessage extends ServerMessage, PromptFields, AttributeLook {
  contentful?: AttributeContent;
  /** Read where `data` lists no codes. */
  options?: string[];
}

/** Values of a question's `subtype`; any other asks for several choices. */
export const AttributeSubtypes = {
  SLIDER: 'slider',
  LOCATION: 'location',
  FULL_LOCATION: 'full-location',
  CONTINUOUS: 'continuous',
  WHEEL: 'wheel',
  HEIGHT: 'height',
} as const;

/** By value code: 1 chosen, 0 not chosen. With nothing chosen all are -1, and null on the body map. */
export type AttributeValues = Record<string, 1 | 0 | -1 | null>;

export type AttributeContent = PromptContent & {
  yesTitle?: string;
  noTitle?: string;
  noAnswerTitle?: string;
  /** On the body map's answer: the question's `values`. */
  options?: Record<string, ValueRecord>;
};

export interface ValueRecord {
  shortCode?: string;
  displayValue?: string;
  order?: number;
}

export interface AttributeLook {
  /** Read before the content service's values. */
  values?: Record<string, ValueRecord>;
  iconURL?: string;
  lastButton?: { done?: string; none?: string; skip?: string };
  openListTitle?: string;
  popupTitle?: string;

  iconsOptions?: IconOption[];
  isSingleChoice?: boolean;
  footerButtonLabel?: string;
  buttonLabel?: string;
  secondaryButtonLabel?: string;
  mainAction?: 'choose_attribute_values';
  secondaryAction?: 'other_attribute_values';

  returnPrompt?: string;
  showPopupTitle?: boolean;
  zoomTitle?: string;
  entireTitle?: string;
  segmentOptionList?: Partial<Record<BodySide, string>>;
  /** Read instead of the content service's coordinates. */
  coordinatesContent?: Record<string, Coordinates>;
}

export interface IconOption {
  value?: string;
  shortCode?: string;
  name: string;
  iconURL?: string;
  detailedDescription?: string;
}

export type BodySide = 'front' | 'side' | 'back';

/** The drawings of a body map, and which values lie where on them. */
export type Coordinates = {
  svgFiles?: unknown[];
  svgSpec?: { sides?: Partial<Record<BodySide, SideRecord>> };
};

export interface SideRecord {
  /** Into `svgFiles`. */
  index: number;
  areas?: Record<string, { displayValue: string; options?: string[] }>;
  /** The value that stands for the whole side. */
  entire?: string;
  face?: string;
  /** Values that a child's map names beside those of the areas. */
  options?: string[];
  alignment?: string;
}
