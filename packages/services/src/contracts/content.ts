import type { ServerText } from '#/wire/src/chat';
import type { LongTextKey, TextKey } from './text-keys';

/** Chooses a variant of a text. */
export interface ContentContext {
  /** Whom the text is about, by default the active member. A child has words of its own, which may hold its name. */
  member_id?: string;
  is_child?: boolean;
  gender?: string;
  locale?: string;
  [field: string]: unknown;
}

/** Fill the placeholders, `{{name}}`. */
export type ContentVariables = Record<string, unknown>;

/** Fields of an entry. Their names and kinds are those of the content service. */
export type ContentFields = Record<string, unknown>;

/** A key that is put together at run time, or has its text in the settings: the compiler can't tell whether it exists. */
export type RuntimeKey = string & { readonly isRuntimeKey: true };

/** What can stand after the beginning of a key: "title" and "body" after "popup.". */
export type KeyAfter<Beginning extends string> = TextKey extends infer Key
  ? Key extends `${Beginning}${infer Rest}`
    ? Rest
    : never
  : never;

/** What can stand before the end of a key: "popup" before ".title". */
export type KeyBefore<End extends string> = TextKey extends infer Key
  ? Key extends `${infer Rest}${End}`
    ? Rest
    : never
  : never;

/** A key without a text gives the default, which takes the variables as well. */
export type ReadText<Key extends string = TextKey> = <Default extends string | undefined = undefined>(
  key: Key | RuntimeKey,
  defaultText?: Default,
  variables?: ContentVariables,
  context?: ContentContext,
) => string | Default;

/** A text that the backend describes instead of writing it out. */
export interface TextDescription extends Omit<ServerText, 'value'> {
  /** "custom" holds its texts by locale. */
  value: string | Record<string, unknown>;
  defaultValue?: string;
}

export interface EntryRequest {
  /** "appStrings", "symptom", "condition", "config" … */
  type: string;
  code: string;
  contentContext?: ContentContext;
}

export interface FieldRequest extends EntryRequest {
  /** "value" when absent. */
  name?: string;
  variables?: ContentVariables;
}

export interface ContentImage {
  url: string;
  width: number;
  height: number;
  backgroundColor?: string;
}

/**
 * Every text of the app and much medical content, looked up by key.
 * Implemented in `app/src/utils/contentful/content`.
 */
export interface Content {
  /** The content's locale, one of the two that are offered. */
  locale: string;
  readonly gender: 'male' | 'female';

  getString: ReadText;
  getLongString: ReadText<LongTextKey>;
  /** A text that is written out already stays as it is. */
  formatStringEx(text: TextDescription | string | undefined, context?: ContentContext): string | undefined;

  /** With a default the result is a text: the default also stands in for a field that holds something else. */
  getField(request: FieldRequest & { defaultValue: string }): string;
  getField(request: FieldRequest): unknown;
  getFields(request: EntryRequest): ContentFields | undefined;
  /** With the entries and pictures that it links to. */
  getResolvedEntryFields(request: {
    type: string;
    code: string;
    variables?: ContentVariables;
  }): ContentFields | undefined;

  getSymptomName(code: string, context?: ContentContext): string;
  getSymptom(code: string, context?: ContentContext): ContentFields;
  getSymptomAnswer(symptom: string, answer: string, context?: ContentContext): ContentFields;
  getAttribute(symptom: string, attribute: string, context?: ContentContext): ContentFields;
  getAttributeValue(symptom: string, attribute: string, value: string, context?: ContentContext): ContentFields;
  getCondition(code: string, field: string, context?: ContentContext, variables?: ContentVariables): unknown;
  getProfile_Unsafe(code: string, context?: ContentContext): ContentFields;
  getFields_Unsafe(type: string, code: string, context?: ContentContext): ContentFields | undefined;
  getField_Unsafe(
    type: string,
    code: string,
    name?: string,
    variables?: ContentVariables,
    defaultValue?: string,
    context?: ContentContext,
  ): unknown;

  /** Of an address or of what an entry holds under the name of a picture; absent when that is none. */
  getImageUrl(image: unknown): string | undefined;
  getAppPicAnimation(key: string): string | undefined;
  getAppPicImageUrlEx(picture: string | ContentImage): ContentImage | undefined;
  getFile(address: string, encoding?: 'utf8' | 'base64'): Promise<string | undefined>;
  /** An address that an image view can show. */
  getImageURI(address: string, encoding?: 'utf8' | 'base64'): Promise<string | undefined>;

  fetchStaticContent(): Promise<void>;
  clearStaticContentFromStorage(): Promise<void>;
  getStaticContentFromStorage(): Promise<Record<string, unknown> | undefined>;
  setStaticContentCache(content: Record<string, unknown>): void;
  /** How many of these texts there are, by content type. */
  getStaticContentDataForLogs(): Record<string, number>;
  /** Reads anew whether keys are shown instead of texts. */
  updateShowContentfulKeysFlag(): void;
}
