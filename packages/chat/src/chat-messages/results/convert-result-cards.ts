/*
 * Turns the cards of a results message from their wire form into the objects that the chat and the
 * report draw. Each entry passes from convertResultCards to convertCard, which picks a branch by
 * the wire type and leaves nested data to a converter for that kind. Conditions take the longest
 * way: withdrawn ones go first, and what is left supplies both the items and the lists of ids and
 * severities that each item carries. Headings pass through as wordings, to be resolved when they
 * are drawn. Nothing is kept between calls.
 */
import { Container } from '#/services/src/container';
import type { ContentContext, ContentVariables } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { ServerCondition } from '#/wire/src/chat';
import type { Wording } from '#/wire/src/messages/question';
import type {
  CardEntry,
  ImageCardValues,
  ResultsMessage,
  TamsicAssessmentValues,
  TamsicResultValues,
} from '#/wire/src/messages/results';
import { AssessmentTypes, UIResultCardTypes } from '../../constants';
import { resolveAppPic, resolveAppPicImageUrl } from '../../utils/resolve-app-pic';
import { resolveAppString } from '../question/question-options';
import { plmString } from './plm-string';
import type { ConditionItem, ImageCardData, ResultCard, TamsicAssessment, TamsicResult } from './result-card';
import { severitiesOf, toConditionRecord, withoutWithdrawn } from './sorted-conditions';

const log = createLogger('chat/src/chat-messages/results/convert-result-cards');

const SCREEN_HEADER = 'IRRScreen.screenHeader';

/** A card that is empty, unreadable or of an unknown type is left out, and the rest of the results still appear. */
export function convertResultCards(message: ResultsMessage, entries: CardEntry[] | undefined): ResultCard[] {
  // flatMap drops as well as converts: an empty array adds nothing to the result. Of three entries
  // where the second has no data, two cards come out, in their old order.
  return (entries ?? []).flatMap((entry) => {
    // The try stands inside the callback, so that an error ends the work on one entry only. Around
    // the whole flatMap it would cost all the cards.
    try {
      return (entry.data && convertCard(message, entry)) ?? [];
    } catch (error) {
      log.error('A card of the results could not be read', error);
      return [];
    }
  });
}

function convertCard(message: ResultsMessage, { type, header: title, data }: CardEntry): ResultCard | undefined {
  const resolve = (wording: Wording | undefined) => resolveAppString(wording, message.context);
  // Both tamsic kinds carry this constant. ReportActions compares it before it makes such a card
  // pressable.
  const assessmentType = AssessmentTypes.TAMSIC;
  switch (type) {
    case 'conditions': {
      // Worked out once, because the heading and the card's data must show the same number.
      const plm = plmString(data);
      const alphaTitle = getAlphaConditionsTitle(data.alpha_title, message.context);
      // Only a wording in object form has variables. The optional chaining is needed as well as
      // the typeof check, since typeof null is also 'object'.
      return {
        type: UIResultCardTypes.CONDITIONS_CARD,
        title: handleConditionsHeader(plm, typeof title === 'object' ? title?.variables : undefined, title),
        data: { results: convertResultsData(message, data.value), plm, alphaTitle },
      };
    }
    // The name is resolved here, but the title stays a wording until the report draws it.
    case 'single_condition':
      return {
        type: UIResultCardTypes.SINGLE_CONDITION,
        title,
        data: { name: resolve(data.name), conditionId: data.condition_id },
      };
    case 'icon':
      return {
        type: UIResultCardTypes.ICON,
        title,
        data: {
          name: resolve(data.name),
          title: resolve(data.title),
          cardIcon: data.card_icon,
          conditionId: data.condition_id,
        },
      };
    case 'tamsic_result':
      return {
        type: UIResultCardTypes.ASSESSMENT_RESULT,
        title,
        assessmentType,
        data: convertTamsicResultsData(data.value),
      };
    case 'tamsic_assessment':
      return {
        type: UIResultCardTypes.ASSESSMENT_CTA,
        title,
        assessmentType,
        data: convertTamsicAssessmentData(data.value),
      };
    // This kind and the image carry no title, which the report answers with extra space above the
    // card in place of a heading.
    case 'text_with_cta':
      return {
        type: UIResultCardTypes.TEXT_WITH_CTA,
        data: {
          text: resolve(data.text),
          isActionable: Boolean(data.is_actionable),
          actionText: resolve(data.action_text),
          actionId: data.action_id,
        },
      };
    case 'image':
      return { type: UIResultCardTypes.IMAGE, data: convertImageCardData(data.value, message.context) };
    case 'score':
      return { type: UIResultCardTypes.SCORE_CARD, title, data };
    default:
      return undefined;
  }
}

/** The usual heading names the number of people who answered alike, if that is known. Any other stays as it is. */
export function handleConditionsHeader(
  count: string,
  variables?: ContentVariables,
  header?: Wording,
): Wording | undefined {
  // A plain string always wins, and so does a typed wording with another key than the usual one.
  // The usual key falls through even when the server sent it, so that it is built again with the
  // best number known. So does an object without a type.
  if (header && (typeof header === 'string' || (header.type && header.value !== SCREEN_HEADER))) return header;
  // An empty count falls back to the number among the header's variables. With count '' and
  // variables.plm '12' the heading gets '12'; with count '30' it gets '30'.
  const plm = count || variables?.plm;
  // plm comes after the spread so that the chosen number replaces the one in variables. With no
  // number from either source there is no heading at all.
  return plm ? { type: 'appString', value: SCREEN_HEADER, variables: { ...variables, plm } } : undefined;
}

/**
 * The server's title is formatted with the message's context. Without one, the content's own text
 * is used.
 */
function getAlphaConditionsTitle(title: Wording | undefined, context: ContentContext | undefined): string | undefined {
  const content = Container.getInstance(Ids.Content);
  return title ? content.formatStringEx(title, context) : content.getString('IRRScreen.AlpaConditionsResults.title');
}

export function convertResultsData(
  { _id, context }: Pick<ResultsMessage, '_id' | 'context'>,
  conditions: ServerCondition[] | undefined,
): ConditionItem[] {
  const content = Container.getInstance(Ids.Content);
  // Withdrawn conditions must go before anything is derived, or their ids and severities would
  // still reach the pages of the other conditions.
  const listed = withoutWithdrawn(conditions);
  // Every item gets this same array, and likewise the same severities, so neither may be changed
  // through one item.
  const allConditions = listed.map(({ id }) => id);
  const severities = severitiesOf(listed);
  return listed.map((condition, index) => {
    const { id, name, secCard, change, alert } = toConditionRecord(condition, context);
    // The index counts the conditions left after filtering: message 'm1' with two of them gives
    // 'm1-0W' and 'm1-1W'. The chat uses these as list keys, so they must differ within a message.
    // An empty sensitive subtitle is replaced by the content's text just like a missing one,
    // because of the || operator.
    return {
      _id: `${_id}-${index}W`,
      name,
      secCard,
      prob: condition.prob,
      plm: condition.plm,
      plmContent: condition.plmContent,
      seriousConditionTitle: condition.seriousConditionTitle,
      seriousConditionDescription: condition.seriousConditionDescription,
      locationDependentConditionTitle: condition.locationDependentConditionTitle,
      locationDependentConditionDescription: condition.locationDependentConditionDescription,
      sensitiveConditionSubtitle:
        condition.sensitiveConditionSubtitle ||
        content.getString('IRRScreen.resultitem.sensitive_condition.subtitle', undefined, undefined, context),
      conditionId: id,
      change,
      isSevere: condition.is_severe,
      isAlpha: condition.is_alpha,
      isLocationDependent: condition.is_location_dependent,
      isSensitive: condition.is_sensitive,
      isActionable: condition.is_actionable,
      actionText: condition.action_text && content.formatStringEx(condition.action_text),
      actionId: condition.action_id,
      allConditions,
      severities,
      alert,
    };
  });
}

/**
 * The default stands in for undefined only. A null would throw at the destructuring, and
 * convertResultCards would then leave the card out.
 */
export function convertTamsicResultsData(values: TamsicResultValues = {}): TamsicResult {
  const { card_icon: cardIcon, actionText, risk, card_subtitle: cardSubtitle } = values;
  return { ...tamsicTexts(values), cardIcon, actionText, risk, cardSubtitle };
}

/**
 * The icon is fixed here, whatever the server sends; the other fields come from the values.
 */
function convertTamsicAssessmentData(values: TamsicAssessmentValues = {}): TamsicAssessment {
  return { ...tamsicTexts(values), cardIcon: 'CovidStartAssesment', ctaData: values.cta_data };
}

/**
 * The fields that both tamsic kinds share, renamed but not resolved, unlike the texts of an image
 * card.
 */
function tamsicTexts(values: TamsicResultValues | TamsicAssessmentValues) {
  const { short_description: shortDescription, long_description: longDescription, card_title: cardTitle } = values;
  return { shortDescription, longDescription, cardTitle, subtitle: values.subtitle, title: values.title };
}

/**
 * Every text is resolved here against the message's context, so the card holds finished texts. The
 * subtitle is taken from compact_header, and the two pictures go through different resolvers: the
 * icon becomes an image URL, the header image a picture.
 */
function convertImageCardData(values: ImageCardValues = {}, context?: ContentContext): ImageCardData {
  const resolve = (wording: Wording | undefined) => resolveAppString(wording, context);
  return {
    shortDescription: resolve(values.short_description),
    longDescription: resolve(values.long_description),
    cardTitle: resolve(values.card_title),
    title: resolve(values.title),
    actionText: resolve(values.action_text),
    cardSubtitle: resolve(values.compact_header),
    cardIcon: resolveAppPicImageUrl(values.card_icon),
    actionId: values.action_id,
    headerImage: resolveAppPic(values.header_image),
  };
}
