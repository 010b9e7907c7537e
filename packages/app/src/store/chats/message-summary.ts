import { Container } from '#/services/src/container';
import type { TextDescription } from '#/services/src/contracts/content';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { toPlainText } from '#/utils/src/text/to-plain-text';
import { isRecord } from '../../utils/contentful/localise';
import { templateOf } from '../../utils/contentful/template';
import type { ChatRecord } from './process-case';

type Message = NonNullable<ChatRecord['lastMessage']>;

/** A message on one line of a list; null for a kind that has no words. */
export function getTextRepresentation(message: Message): string | null {
  const { type, source, data } = message;
  // What people write to each other is no Markdown.
  if (type === 'text' && source === 'virtual_doctor' && typeof data?.text === 'string') return data.text;
  const summary = summarise(message);
  return summary === null ? null : toPlainText(summary);
}

function summarise(message: Message): string | null {
  switch (message.type) {
    case 'symptom':
      return computeSymptomMessageSummary(message);
    case 'attribute':
      return computeAttributeMessageSummary(message);
    case 'text':
      return computeTextMessageSummary(message);
    case 'results':
    case 'ac_results':
    case 'doctor_diagnosis':
      return computeResultsMessageSummary(message);
    default:
      return null;
  }
}

function computeSymptomMessageSummary({ data = {}, context, variables }: Message): string {
  const code = String(data.symptom_id ?? Object.keys(data)[0] ?? '');
  const { prompt, name = code } = content().getSymptom(code, context);
  return fill(prompt, variables) || textOf('chat.doyouhave', { ...variables, name }, context);
}

function computeAttributeMessageSummary({ data = {}, context, variables }: Message): string {
  const [[symptom, attributes] = ['']] = Object.entries(data);
  const attribute = Object.keys(isRecord(attributes) ? attributes : {})[0] ?? '';
  return fill(content().getAttribute(symptom, attribute, context).prompt, variables);
}

function computeTextMessageSummary({ data, context }: Message): string {
  const text = data?.text;
  return (typeof text === 'string' || isDescription(text) ? content().formatStringEx(text, context) : '') ?? '';
}

function computeResultsMessageSummary({ type, data, context }: Message): string {
  const conditions = Array.isArray(data?.value) ? data.value.filter(isRecord) : [];
  const condition = conditions.find(({ change }) => change !== 'removed');
  if (!condition) return textOf('chat.results.noresults');
  if (type === 'ac_results' && condition.is_severe) return textOf('ac.severe.title');
  const id = String(condition.id);
  return asText(content().getField({ type: 'condition', code: id, name: 'name', contentContext: context })) || id;
}

const content = () => Container.getInstance(Ids.Content);

function textOf(key: TextKey, variables?: Record<string, unknown>, context?: Message['context']): string {
  return content().getString(key, '', variables, context);
}

/** Without variables the placeholders stay. */
function fill(template: unknown, variables: Message['variables']): string {
  const text = asText(template);
  return variables ? templateOf(text).fill(variables) : text;
}

const isDescription = (value: unknown): value is TextDescription =>
  isRecord(value) && typeof value.type === 'string' && 'value' in value;

const asText = (value: unknown) => (typeof value === 'string' ? value : '');
