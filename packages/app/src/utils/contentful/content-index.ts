import type { ContentRecord } from '#/platform/src/content-service/types';
import type { ContentFields } from '#/services/src/contracts/content';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { Gender } from '#/wire/src/users';
import { childVariantOf } from './child-variant-of';
import { isContentRecord } from './content-bundle';
import { extractLocaleGenderAware, extractLocaleGenderNeutral, isRecord, valueFor } from './localise';
import { Template } from './template';

const log = createLogger('app/src/utils/contentful/content-index');

export type TextType = 'appStrings' | 'longAppStrings';

/** What the main backend has chosen for one member. */
export interface StaticContent {
  locale: string;
  gender: string;
  /** By content type and key: texts as such, other entries as their fields. */
  texts: Record<string, unknown>;
}

/** All that a text depends on. */
export interface ContentState {
  entries: ContentRecord[];
  assets: ContentRecord[];
  locale: string;
  gender: Gender;
  /** Entries whose key begins with it and a full stop stand in for those without. */
  contentPrefix: string | undefined;
  staticContent: StaticContent | undefined;
}

/**
 * The content in one state: one language, one gender, one set of entries. All that is resolved is kept in here, so a
 * change of state makes a new index and leaves nothing stale behind.
 */
export class ContentIndex {
  private readonly assets = new Map<string, ContentRecord>();
  private readonly entries = new Map<string, ContentRecord>();
  private readonly entriesByType = new Map<string, Map<string, ContentRecord>>();
  private readonly fields = new Map<ContentRecord, ContentFields>();
  private readonly templates = { appStrings: new Templates(), longAppStrings: new Templates() };
  private readonly childTemplates = { appStrings: new Templates(), longAppStrings: new Templates() };

  constructor(private readonly state: ContentState) {
    for (const asset of state.assets.filter(isContentRecord)) this.assets.set(asset.sys.id, asset);
    for (const entry of state.entries.filter(isContentRecord)) this.addEntry(entry);
    const dropped = state.assets.length + state.entries.length - this.assets.size - this.entries.size;
    if (dropped) log.warn('The content holds unreadable or repeated records', undefined, { dropped });
  }

  /** A text by its key, for a child in the words for a child where there are any. None when it is missing or empty. */
  getTemplate(type: TextType, key: string, isChild: boolean): Template | null {
    const templates = (isChild ? this.childTemplates : this.templates)[type];
    let template = templates.get(key);
    if (template === undefined) {
      const text = (isChild && this.getText(childVariantOf(type), key)) || this.getText(type, key);
      template = text ? new Template(text) : null;
      templates.set(key, template);
    }
    return template;
  }

  /** What the main backend has answered for this member counts before the content service's entry. */
  getFields(type: string, code: string): ContentFields | undefined {
    const fields = this.getStaticFields(type, code);
    if (fields) return fields;
    const { contentPrefix } = this.state;
    const entry = (contentPrefix && this.getEntry(type, `${contentPrefix}.${code}`)) || this.getEntry(type, code);
    return entry && this.localise(entry);
  }

  getEntry(type: string, code: string): ContentRecord | undefined {
    return this.entriesByType.get(type)?.get(code);
  }

  getEntryById(id: string): ContentRecord | undefined {
    return this.entries.get(id);
  }

  localise(entry: ContentRecord): ContentFields {
    let fields = this.fields.get(entry);
    if (!fields) {
      fields = extractLocaleGenderAware(entry, this.state.locale, this.state.gender);
      this.fields.set(entry, fields);
    }
    return fields;
  }

  getAssetFields(id: string): ContentFields | undefined {
    const asset = this.assets.get(id);
    return asset && extractLocaleGenderNeutral(asset, this.state.locale);
  }

  private getStaticFields(type: string, code: string): ContentFields | undefined {
    const { staticContent, locale, gender } = this.state;
    if (staticContent?.locale !== locale || staticContent.gender !== gender) return undefined;
    const ofType = Object.hasOwn(staticContent.texts, type) && staticContent.texts[type];
    const content = isRecord(ofType) && Object.hasOwn(ofType, code) && ofType[code];
    if (isRecord(content)) return content;
    return content && typeof content === 'string' ? { value: content } : undefined;
  }

  private getText(type: string, key: string): string | undefined {
    const text = this.getFields(type, key)?.value;
    return typeof text === 'string' ? text : undefined;
  }

  private addEntry(entry: ContentRecord): void {
    this.entries.set(entry.sys.id, entry);
    const type = entry.sys.contentType?.sys.id ?? '';
    const keys = entry.fields[typesWithKeys.has(type) ? 'key' : 'shortCode'];
    const key = isRecord(keys) ? valueFor(keys, this.state.locale) : keys;
    if (typeof key !== 'string') return;
    const ofType = this.entriesByType.get(type) ?? new Map<string, ContentRecord>();
    this.entriesByType.set(type, ofType.set(key, entry));
  }
}

/** Null marks a key that the content lacks. */
class Templates extends Map<string, Template | null> {}

/** Entries of these types are known by their field "key", all others by "shortCode". */
const typesWithKeys = new Set([
  'appPics',
  'appStrings',
  'careService',
  'coordinates',
  'location',
  'locationSide',
  'longAppStrings',
  'pedsAdolescentCoordinates',
  'pedsAppStrings',
  'pedsChildCoordinates',
  'pedsLocation',
  'pedsLocationSide',
  'pedsLongAppStrings',
  'pedsYoungAdultCoordinates',
  'productOffer',
  'productOfferItem',
  'promoCompChecklistSection',
  'PromoCompCta',
  'promoCompItemsContainerSection',
  'promoCompLandingPage',
  'promoCompListItem',
]);
