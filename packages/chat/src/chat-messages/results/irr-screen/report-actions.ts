/*
 * Decides what a press on each card of the report does, and carries it out. onCardAction runs
 * while the cards are drawn and only builds handlers; the work starts when one is pressed. A
 * handler opens the condition pages, goes to an assessment screen, or has callToAction fetch the
 * server's message, pass it on as the answer and return to the chat. One instance serves one
 * report in one navigation entry.
 */
import { openAssessmentTOS } from '#/common-components/src/tos/open-assessment-tos';
import { api } from '#/drelmpy-http-api-client/src/api';
import { isRouteOpen } from '#/navigation/src/leave-own-route';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { createLogger } from '#/utils/src/logging/create-logger';
import { CtaTypes } from '#/wire/src/chat';
import { tellActionFailed } from '../../../chat-infra/chat-footer/tell-action-failed';
import { ActionIds, AssessmentTypes, UIResultCardTypes } from '../../../constants';
import { openConditionPages } from '../open-condition-pages';
import type { ConditionItem, ResultCard } from '../result-card';
import type { IrrParams } from './irr-params';

const log = createLogger('chat/src/chat-messages/results/irr-screen/report-actions');

/** What a press on the report leads to. */
export class ReportActions {
  constructor(
    private readonly report: IrrParams,
    private readonly routeKey: string,
  ) {}

  /** Nothing for a card that leads nowhere. A card of several conditions tells which was pressed. */
  onCardAction(card: ResultCard): ((item?: ConditionItem) => void) | undefined {
    const { ctaData, contentContext } = this.report;
    switch (card.type) {
      case UIResultCardTypes.CONDITIONS_CARD:
        // A press that names no condition does nothing.
        return (item) => item && this.onConditionPress(item);
      case UIResultCardTypes.SINGLE_CONDITION:
      case UIResultCardTypes.ICON:
        return () => this.navigateToPtt({ conditionId: card.data.conditionId });
      case UIResultCardTypes.ASSESSMENT_RESULT:
        // Returning undefined, not an idle handler, lets the card know that it cannot be pressed.
        if (card.assessmentType !== AssessmentTypes.TAMSIC) return undefined;
        return () => NavService.navigate(Routes.CovidResult, { ...card.data, fromIRR: true, ctaData, contentContext });
      case UIResultCardTypes.ASSESSMENT_CTA: {
        // The server says with its offers whether it can be taken up.
        const offer = ctaData?.assessments_card_ctas?.find(({ type }) => type === card.assessmentType);
        // No offers, no offer of this type and an offer that is not enabled all come to the same:
        // the card gets no handler.
        if (card.assessmentType !== AssessmentTypes.TAMSIC || !offer?.enabled) return undefined;
        return () => void this.callToAction(CtaTypes.START_ASSESSMENT);
      }
      case UIResultCardTypes.TEXT_WITH_CTA:
        if (card.data.actionId !== ActionIds.COVID_CTA) return undefined;
        return () => void this.callToAction(CtaTypes.COVID_ASSESSMENT);
      case UIResultCardTypes.IMAGE:
        if (card.data.actionId !== ActionIds.COVID_INFO) return undefined;
        return () => NavService.navigate(Routes.AssessmentResult, { data: card.data });
      default:
        return undefined;
    }
  }

  private onConditionPress(item: ConditionItem): void {
    // Both conditions must hold. An actionable item with another action id still opens its pages.
    if (item.isActionable && item.actionId === ActionIds.COVID_CTA) void this.callToAction(CtaTypes.COVID_ASSESSMENT);
    else this.navigateToPtt(item);
  }

  private navigateToPtt(condition: Parameters<typeof openConditionPages>[0]): void {
    const { chatId, plm, ctaData: zelkmdPromoData, onPressZelkMdPromo, contentContext, variables } = this.report;
    const around = { chatId, plm, zelkmdPromoData, onPressZelkMdPromo, contentContext, variables };
    openConditionPages(condition, around);
  }

  /** Answers the results with what the server has ready, unless the member has left the report meanwhile. */
  private readonly callToAction = oneRunAtATime(async (type: CtaTypes) => {
    const { chatId, _id, onAnswer, onClearFooter } = this.report;
    // The server is addressed by chat, so without an id there is nothing to ask for.
    if (!chatId) return;
    try {
      const { message } = await api.cta(chatId, type);
      // Checked after the wait, since the member can go back while the request runs. An answer
      // given then would change a chat they had already returned to.
      if (!message || !isRouteOpen(this.routeKey)) return;
      // Only the start of an assessment needs the terms. Declining them leaves the report open and
      // the results unanswered.
      if (type === CtaTypes.START_ASSESSMENT && !(await openAssessmentTOS())) return;
      // The answer is handed over before the report closes. It gets a shallow copy of the message,
      // and the footer is cleared last.
      onAnswer?.(_id, { ...message });
      this.returnToChat();
      onClearFooter?.();
    } catch (error) {
      log.error('The call to action failed', error);
      // A failure is always logged, but the member hears of it only while this report is still
      // open.
      if (isRouteOpen(this.routeKey)) void tellActionFailed();
    }
  });

  /** Several routes show a chat, so it is found by its place: right below the report. The terms may lie above. */
  private returnToChat(): void {
    const routes = NavService.getState()?.routes ?? [];
    const own = routes.findIndex(({ key }) => key === this.routeKey);
    // With the routes home, chat, report and terms, own is 2 and 4 - 2 = 2 screens are closed,
    // which leaves the chat on top. At 0 nothing lies below the report, and at -1 it is gone
    // already; both leave the navigation alone.
    if (own > 0) NavService.skipBack(routes.length - own);
  }
}
