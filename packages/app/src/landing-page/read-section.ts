import { fieldsOf } from '#/utils/src/fields-of';
import { CtaType, SectionItemType, SectionType } from '#/wire/src/home';
import { isRecord } from '../utils/contentful/localise';

type Fields = Record<string, unknown>;

export interface Section {
  type?: SectionType;
  title: string;
  titlePaid: string;
  subtitle: string;
  imageUrl: string;
  itemsType?: SectionItemType;
  /** Of a carousel, a list or an accordion. */
  items: SectionItem[];
  /** A checklist's items. */
  texts: string[];
  displayAsCard: boolean;
  cardTitle: string;
  cardSubtitle: string;
  footnote: string;
  /** A checklist links to its call to action; a CTA section is its own. */
  cta: Fields;
}

export interface SectionItem {
  title: string;
  imageUrl: string;
  description: string;
}

export interface CallToAction {
  text: string;
  url: string;
  showWebViewHeader: boolean;
  openURLInWebView: boolean;
  ctaType?: CtaType;
}

/** Editors write these entries by hand: whatever is absent or of another kind counts as empty. */
export function readSection(entry: unknown): Section {
  const fields = fieldsOf(entry);
  const type = memberOf(SectionType, fields.type);
  const items: unknown[] = Array.isArray(fields.items) ? fields.items.filter(Boolean) : [];
  return {
    type,
    title: textOf(fields.title),
    titlePaid: textOf(fields.titlePaid),
    subtitle: textOf(fields.subtitle),
    imageUrl: textOf(fields.imageUrl),
    itemsType: memberOf(SectionItemType, fields.itemsType),
    items: items.filter(isRecord).map(readItem),
    texts: items.filter((item) => typeof item === 'string'),
    displayAsCard: fields.displayAsCard === true,
    cardTitle: textOf(fields.cardTitle),
    cardSubtitle: textOf(fields.cardSubtitle),
    footnote: textOf(fields.footnote),
    cta: type === SectionType.CTA ? fields : fieldsOf(fields.cta),
  };
}

/** A call to action has every field twice; the second is for members who pay already. */
export function getCtaDataByPaymentStatus(isPaid: boolean, cta: Fields): CallToAction {
  const field = (name: string) => cta[isPaid ? `${name}Paid` : name];
  return {
    text: textOf(field('text')),
    url: textOf(field('url')),
    showWebViewHeader: field('showWebViewHeader') === true,
    openURLInWebView: field('openURLInWebView') === true,
    ctaType: memberOf(CtaType, cta.ctaType),
  };
}

function readItem({ title, imageUrl, description }: Fields): SectionItem {
  return { title: textOf(title), imageUrl: textOf(imageUrl), description: textOf(description) };
}

function textOf(value: unknown): string {
  return typeof value === 'string' ? value : '';
}

function memberOf<Value extends string>(values: Record<string, Value>, written: unknown): Value | undefined {
  const wanted = textOf(written).toLowerCase().replace(/[ -]/g, '_');
  return Object.values(values).find((value) => value === wanted);
}
