/*
 * Opens the pages about one condition, for the chat and for the report alike. openConditionPages
 * checks that the route can be reached, tracks the press and leaves the rest to
 * navigateToCondition, which builds the route's parameters.
 */
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { textOf } from '../../utils/content-text';
import type { ConditionItem } from './result-card';

/**
 * Only the id is required, so a card that knows nothing else of its condition can open the pages
 * too.
 */
type Condition = Pick<ConditionItem, 'conditionId'> &
  Partial<Pick<ConditionItem, 'name' | 'allConditions' | 'severities' | 'isAlpha' | 'isSevere'>>;

/** What the pages are told of the results that the condition belongs to. */
export type ResultsAround = Omit<ParamsOf<typeof Routes.PttPtv>, keyof Condition | 'condition'>;

/** A press on a condition of the results. */
export function openConditionPages(condition: Condition, around: ResultsAround = {}): void {
  // Comes before the tracking, so that a press that opens nothing is not counted.
  if (!NavService.isNavigationAvailable(Routes.PttPtv)) return;
  const section = { condition_id: condition.conditionId, ptt_section: 'ptt_menu' };
  void Container.getInstance(Ids.Analytics).trackPttClicked(section);
  navigateToCondition(condition, around);
}

/** The same without a report to analytics. */
export function navigateToCondition(item: Condition, around: ResultsAround = {}): void {
  const { conditionId, allConditions, severities, isAlpha, isSevere } = item;
  const request = { type: 'condition', code: conditionId, name: 'name', contentContext: around.contentContext };
  // A missing or empty name is looked up in the content by the condition's id.
  const condition = item.name || textOf(Container.getInstance(Ids.Content).getField(request));
  const shown = { conditionId, condition, allConditions, severities, isAlpha, isSevere };
  // The condition's own fields are spread last and win over any of the same name in around.
  NavService.navigate(Routes.PttPtv, { ...around, ...shown });
}
