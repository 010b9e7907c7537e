import type { Severity } from '#/ptt/src/ptt-params';
import { Container } from '#/services/src/container';
import type { ContentContext } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import type { ServerCondition } from '#/wire/src/chat';
import { textOf } from '../../utils/content-text';

export interface ConditionRecord extends Pick<ServerCondition, 'id' | 'change' | 'alert'> {
  /** Empty where the content lacks the condition. */
  name: string;
  shortCode: string;
  /** A longer description. */
  secCard?: string;
}

/** The conditions with their texts. The server has sorted them: each record keeps the place of its condition. */
export function sortedConditions(conditions: ServerCondition[] = [], context?: ContentContext): ConditionRecord[] {
  return conditions.map((condition) => toConditionRecord(condition, context));
}

export function toConditionRecord({ id, change, alert }: ServerCondition, context?: ContentContext): ConditionRecord {
  const field = (name: string) => textOf(Container.getInstance(Ids.Content).getCondition(id, name, context));
  return { id, shortCode: id, name: field('name') ?? '', secCard: field('secCard'), change, alert };
}

/** How severe each of them is, by its code. */
export function severitiesOf(conditions: ServerCondition[]): Record<string, Severity> {
  return Object.fromEntries(
    conditions.map(({ id, is_alpha: isAlpha, is_severe: isSevere }) => [id, { isAlpha, isSevere }]),
  );
}

export function withoutWithdrawn(conditions: ServerCondition[] | undefined): ServerCondition[] {
  return conditions?.filter(({ change }) => change !== 'removed') ?? [];
}
