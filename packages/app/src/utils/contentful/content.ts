import type {
  ContentContext,
  ContentFields,
  ContentImage,
  Content as ContentService,
  ContentVariables,
  EntryRequest,
  FieldRequest,
  ReadText,
  TextDescription,
} from '#/services/src/contracts/content';
import type { LongTextKey } from '#/services/src/contracts/text-keys';
import { ld } from '#/utils/src/feature-flags/ld';
import { getFile, getImageURI } from './content-files';
import { drelmContentful } from './content-store';
import { getAppString_UNSAFE, getLongAppString_UNSAFE } from './get-text';
import {
  clearStaticContentFromStorage,
  fetchStaticContent,
  getStaticContentDataForLogs,
  getStaticContentFromStorage,
  setStaticContentCache,
} from './static-content';

const overrideTypes = {
  symptomAnswer: 'symptomAnswerOverride',
  attribute: 'symptomAttributeOverride',
  attributeValue: 'symptomAttributeValueOverride',
};

/** Texts and medical content for all packages, which fetch it from the container. */
export class Content implements ContentService {
  /** Shows translators where a text comes from. */
  private showContentfulKeys = false;

  updateShowContentfulKeysFlag(): void {
    this.showContentfulKeys = ld.readFlag('show-contentful-keys', false);
  }

  get locale(): string {
    return drelmContentful.locale;
  }

  set locale(locale: string) {
    drelmContentful.locale = locale;
  }

  get gender() {
    return drelmContentful.gender;
  }

  getString: ReadText = (key, ...rest) =>
    this.showContentfulKeys ? keyAsText(key) : getAppString_UNSAFE(key, ...rest);

  getLongString: ReadText<LongTextKey> = (key, ...rest) =>
    this.showContentfulKeys ? keyAsText(key) : getLongAppString_UNSAFE(key, ...rest);

  formatStringEx(text: TextDescription | string | undefined, context?: ContentContext): string | undefined {
    return drelmContentful.formatStringEx(text, context);
  }

  getField(request: FieldRequest & { defaultValue: string }): string;
  getField(request: FieldRequest): unknown;
  getField(request: FieldRequest): unknown {
    return drelmContentful.getField(request);
  }

  getField_Unsafe(
    type: string,
    code: string,
    name?: string,
    variables?: ContentVariables,
    defaultValue?: string,
    contentContext?: ContentContext,
  ): unknown {
    return drelmContentful.getField({ type, code, name, variables, defaultValue, contentContext });
  }

  getFields(request: EntryRequest): ContentFields | undefined {
    return drelmContentful.getFields(request);
  }

  getFields_Unsafe(type: string, code: string, contentContext?: ContentContext): ContentFields | undefined {
    return drelmContentful.getFields({ type, code, contentContext });
  }

  getResolvedEntryFields(request: Parameters<ContentService['getResolvedEntryFields']>[0]): ContentFields | undefined {
    return drelmContentful.getResolvedEntryFields(request);
  }

  getSymptomName(code: string, context?: ContentContext): string {
    const { name } = this.getSymptom(code, context);
    return typeof name === 'string' ? name : '';
  }

  getSymptom(code: string, contentContext?: ContentContext): ContentFields {
    return withNewIcon(this.getFields({ type: 'symptom', code, contentContext }));
  }

  getSymptomAnswer(symptom: string, answer: string, context?: ContentContext): ContentFields {
    return this.getOverridden('symptomAnswer', [symptom, answer], context);
  }

  getAttribute(symptom: string, attribute: string, context?: ContentContext): ContentFields {
    return this.getOverridden('attribute', [symptom, attribute], context);
  }

  getAttributeValue(symptom: string, attribute: string, value: string, context?: ContentContext): ContentFields {
    return this.getOverridden('attributeValue', [symptom, attribute, value], context);
  }

  getCondition(code: string, name: string, contentContext?: ContentContext, variables?: ContentVariables): unknown {
    const request = { type: 'condition', code, name, variables };
    return this.getField({ ...request, contentContext }) || this.getField(request);
  }

  getProfile_Unsafe(code: string, contentContext?: ContentContext): ContentFields {
    const feature = withNewIcon(this.getFields({ type: 'profileFeature', code, contentContext }));
    const forWomen = contentContext?.gender === 'female' && feature.prompt_female;
    return forWomen ? { ...feature, prompt: forWomen } : feature;
  }

  getImageUrl(image: unknown): string | undefined {
    return drelmContentful.getImageUrl(image);
  }

  getAppPicAnimation(key: string): string | undefined {
    return drelmContentful.getAppPicAnimation(key);
  }

  getAppPicImageUrlEx(picture: string | ContentImage): ContentImage | undefined {
    return drelmContentful.getAppPicImageUrlEx(picture);
  }

  readonly getFile = getFile;
  readonly getImageURI = getImageURI;
  readonly fetchStaticContent = fetchStaticContent;
  readonly clearStaticContentFromStorage = clearStaticContentFromStorage;
  readonly getStaticContentFromStorage = getStaticContentFromStorage;
  readonly setStaticContentCache = setStaticContentCache;
  readonly getStaticContentDataForLogs = getStaticContentDataForLogs;

  /**
   * What a symptom says in its own way of one of its answers or attributes, else the entry that all symptoms share. Such
   * an override is known by all the codes, joined by full stops.
   */
  private getOverridden(
    type: keyof typeof overrideTypes,
    codes: string[],
    contentContext?: ContentContext,
  ): ContentFields {
    const override = this.getFields({ type: overrideTypes[type], code: codes.join('.'), contentContext });
    if (override && !override.isProxy) return override;
    return this.getFields({ type, code: codes.at(-1) ?? '', contentContext }) ?? {};
  }
}

function keyAsText(key: string): string {
  return key || 'debug mode - missing key';
}

/** Entries keep their old icon for older apps. */
function withNewIcon(fields: ContentFields = {}): ContentFields {
  return { ...fields, svgImage: fields.svgImage2 };
}
