import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { NewestRun } from '#/utils/src/async/newest-run';
import { openDeeplinkInCurrentEnv } from '#/utils/src/links/open-deeplink-in-current-env';
import { createLogger } from '#/utils/src/logging/create-logger';
import { NetworkMessageTypes, noneOfTheAboveOptionsIds } from '#/wire/src/chat';
import {
  QuestionInfoType,
  QuestionnaireMessageSubType,
  type QuestionnaireOption,
  type QuestionnaireQuestion,
  type QuestionnaireReply,
  type QuestionnaireStep,
} from '#/wire/src/questionnaires';
import type { QuestionnaireParams } from '../questionnaire-params';
import * as routes from '../utils/api';
import { showNotice } from '../utils/popups';
import { openPicker } from './open-picker';
import { convertOptionsToAnswers, convertPreviousAnswerToOption, type SelectionEntry, stillOffered } from './selection';

const log = createLogger('questionnaires/src/store/questionnaire-screen-model');

interface HistoryEntry {
  answers?: SelectionEntry[];
  /** Of the question shown before this one. */
  previousQuestionId?: string;
}

/**
 * Runs one questionnaire at a time, from `initialize` to `clear`. It makes one call at a time, and a reply that
 * belongs to an earlier run does nothing.
 */
export class QuestionnaireScreenModelImplementation {
  currentQuestion: QuestionnaireQuestion | undefined = undefined;
  selectedAnswers: SelectionEntry[] = [];
  completion = 0;
  disableBack = false;
  isLoading = false;
  /** There is no question to ask, and nothing else has told the member so. */
  hasNotStarted = false;
  readonly previousAnswers = observable.map<string | undefined, HistoryEntry>({}, { deep: false });

  private params: QuestionnaireParams = {};
  private readonly calls = new NewestRun();

  constructor(private readonly openInfoPopup: (body?: string, buttonText?: string) => void) {
    makeObservable<this, 'processV3Response'>(this, {
      currentQuestion: observableRef,
      selectedAnswers: observableRef,
      completion: observable,
      disableBack: observable,
      isLoading: observable,
      hasNotStarted: observable,
      initialize: action,
      updateQuestionIds: action,
      updateQuestion: action,
      setSingleSelectedAnswer: action,
      onMultiChoiceOptionSelect: action,
      answerQuestion: action,
      undoAnswer: action,
      processV3Response: action,
      clear: action,
    });
  }

  get canGoBack(): boolean {
    if (this.currentQuestion?.step_index) return true;
    return !this.disableBack && this.earlierQuestionId !== undefined;
  }

  get shouldShowInfoBox(): boolean {
    return this.info?.type === QuestionInfoType.DISCLAIMER && this.selectedAnswers.some(this.isOptionWithInfo);
  }

  get shouldShowInfoIcon(): boolean {
    return this.info?.type === QuestionInfoType.POPUP && !this.info.show_if_answer_in?.length;
  }

  get shouldShowPopup(): boolean {
    return this.info?.type === QuestionInfoType.POPUP && this.isOptionWithInfo(this.selectedAnswers[0]);
  }

  /** The selection was not sent when it was made, and waits for the member's go-ahead. */
  get shouldShowExtraInfo(): boolean {
    const [first] = this.selectedAnswers;
    return this.shouldShowInfoBox || this.shouldShowPopup || (!first?.option_id && Boolean(first?.content));
  }

  async initialize(params: QuestionnaireParams): Promise<void> {
    this.clear();
    this.params = params;
    const { chatId = '', questionnaire_type: type = '', messages, messageId, getQuestionnaire } = params;
    if (messages && !(getQuestionnaire && type)) {
      const { completion = 0, previousAnswer: previous_answer } = params;
      const [question] = messages;
      if (question) this.processV3Response({ question, completion, previous_answer }, true);
      return;
    }

    const isCurrent = this.calls.start();
    const start = getQuestionnaire ?? routes.createOrGetOngoingQuestionnaire;
    this.isLoading = true;
    const step = await start(type, chatId, (ids) => isCurrent() && this.updateQuestionIds(ids), messageId);
    if (!isCurrent()) return;
    if (!step && messageId) return this.finish(messageId);
    runInAction(() => {
      this.isLoading = false;
      if (step === 'failed') return;
      if (step?.question) this.processV3Response(step, true);
      else this.hasNotStarted = true;
    });
  }

  /** Notes the questions that were asked before the member left, so that Previous finds them. */
  updateQuestionIds(ids: string[]): void {
    for (const [index, id] of ids.entries()) this.remember(id, { previousQuestionId: ids[index - 1] });
  }

  /** Nothing in the app calls it yet. */
  updateQuestion(question: QuestionnaireQuestion): void {
    this.currentQuestion = question;
    this.selectedAnswers = this.previousAnswers.get(question.question_id)?.answers ?? [];
  }

  setSingleSelectedAnswer(entry: SelectionEntry): void {
    if (!this.isLoading) this.selectedAnswers = [entry];
  }

  /** An option with information is only selected: the member reads it, and then sends the answer. */
  onSingleChoiceOptionSelect(option: QuestionnaireOption): void {
    if (this.isLoading) return;
    this.setSingleSelectedAnswer(option);
    const isSearch = this.currentQuestion?.subtype === QuestionnaireMessageSubType.SEARCH;
    if (isSearch || !this.isOptionWithInfo(option)) void this.answerQuestion();
    else if (this.shouldShowPopup) this.showInfoPopup();
  }

  onMultiChoiceOptionSelect(option: QuestionnaireOption): void {
    if (this.isLoading) return;
    const others = this.selectedAnswers.filter(({ option_id }) => option_id !== option.option_id);
    if (this.isNoneOption(option)) void this.answerQuestion([option]);
    else if (others.length < this.selectedAnswers.length) this.selectedAnswers = others;
    else this.selectedAnswers = [...others.filter((entry) => !this.isNoneOption(entry)), option];
  }

  onDropdownButtonPress(): void {
    const question = this.currentQuestion;
    if (!question || this.isLoading) return;
    openPicker(question, this.selectedAnswers[0], (entry) => {
      if (question === this.currentQuestion) this.setSingleSelectedAnswer(entry);
    });
  }

  /** A page with an address leads out of the questionnaire, and is not answered. */
  onAnswerStaticScreen(subtype: string | undefined, url?: string): void {
    if (!url) return void this.answerQuestion([{ content: subtype }]);
    this.cancelQuestionnaire();
    openDeeplinkInCurrentEnv(url).catch((error) => log.error('The link of a page did not open', error));
  }

  showInfoPopup(): void {
    this.openInfoPopup(this.info?.content, this.info?.button);
  }

  /** When the answer fails, the question stays with its selection. */
  async answerQuestion(selection = this.selectedAnswers): Promise<void> {
    const question = this.currentQuestion;
    const latestQuestionId = question?._id ?? question?.question_id;
    if (this.isLoading || !question || !latestQuestionId) return;
    const { chatId = '', submitAnswer = routes.submitAnswer } = this.params;
    const isCurrent = this.calls.start();
    this.isLoading = true;
    this.selectedAnswers = selection;
    this.remember(question.question_id, { answers: selection });
    try {
      const data = convertOptionsToAnswers(selection, question);
      const reply = await submitAnswer({ latestQuestionId, caseId: chatId, data });
      if (!isCurrent()) return;
      if (isCompletion(reply)) await this.finish(reply.questionnaire_response_id);
      else this.processV3Response(reply, false);
    } catch (error) {
      const fields = { questionId: latestQuestionId, subtype: question.subtype };
      log.error('failed to fetch questionnaire data', error, fields);
      if (isCurrent()) showNotice();
    } finally {
      if (isCurrent()) runInAction(() => (this.isLoading = false));
    }
  }

  /** Without an earlier question it leaves the questionnaire. */
  async undoAnswer(): Promise<void> {
    if (this.isLoading) return;
    const { chatId = '', undoAnswer = routes.undoAnswer } = this.params;
    const earlier = this.earlierQuestionId;
    if (!earlier) return this.params.onCancel?.();
    const isCurrent = this.calls.start();
    this.isLoading = true;
    this.remember(this.currentQuestion?.question_id, { answers: this.selectedAnswers });
    try {
      const step = await undoAnswer(chatId, earlier);
      if (isCurrent()) this.processV3Response(step, true);
    } catch (error) {
      log.error('failed to undo questionnaire message', error);
      if (isCurrent()) showNotice();
    } finally {
      if (isCurrent()) runInAction(() => (this.isLoading = false));
    }
  }

  cancelQuestionnaire(): void {
    this.clear();
    if (this.params.overrideCancelQuestionnaire === false) NavService.navigate(Routes.ChatsTab);
    else this.params.onCancel?.();
  }

  /** For a screen that is gone. Another may have begun its own run by then. */
  endRun(params: QuestionnaireParams): void {
    if (params === this.params) this.clear();
  }

  /** The opener's callbacks stay: a screen that it has left open can still be closed. */
  clear(): void {
    this.calls.drop();
    this.currentQuestion = undefined;
    this.selectedAnswers = [];
    this.completion = 0;
    this.disableBack = false;
    this.isLoading = false;
    this.hasNotStarted = false;
    this.previousAnswers.clear();
  }

  forgetMember(): void {
    this.clear();
    this.params = {};
  }

  private get info() {
    return this.currentQuestion?.info;
  }

  private get earlierQuestionId(): string | undefined {
    return this.previousAnswers.get(this.currentQuestion?.question_id)?.previousQuestionId;
  }

  private readonly isOptionWithInfo = (entry: SelectionEntry | undefined): boolean =>
    this.info?.show_if_answer_in?.some((id) => id === entry?.option_id) ?? false;

  private isNoneOption({ option_id = '' }: SelectionEntry): boolean {
    return option_id === this.currentQuestion?.none_option?.option_id || noneOfTheAboveOptionsIds.includes(option_id);
  }

  /**
   * Question and selection change together, so that nothing of one question can be sent for the next. What was entered
   * in this run, also without being sent, is newer than what the server knows.
   */
  private processV3Response(step: QuestionnaireStep, isRestoring: boolean): void {
    const { question, previous_answer } = step;
    const id = question.question_id;
    const shown = this.currentQuestion?.question_id;
    if (!isRestoring && id !== shown) this.remember(id, { previousQuestionId: shown });
    this.currentQuestion = question;
    const entered = this.previousAnswers.get(id)?.answers;
    this.selectedAnswers = stillOffered(entered ?? convertPreviousAnswerToOption(previous_answer, question), question);
    this.completion = step.completion;
    this.disableBack = step.disable_back ?? false;
  }

  private remember(questionId: string | undefined, news: HistoryEntry): void {
    if (questionId) this.previousAnswers.set(questionId, { ...this.previousAnswers.get(questionId), ...news });
  }

  /** The answers are stored by now: what fails in the opener is the opener's to tell. */
  private async finish(responseId: string): Promise<void> {
    const { params } = this;
    try {
      await params.finishQuestionnaire?.(responseId);
    } catch (error) {
      log.error('The end of a questionnaire was not passed on', error);
    }
    this.endRun(params);
  }
}

function isCompletion(reply: QuestionnaireReply): reply is Exclude<QuestionnaireReply, QuestionnaireStep> {
  return 'type' in reply && reply.type === NetworkMessageTypes.QUESTIONNAIRE_COMPLETE;
}
