import { action, computed, makeObservable, observable, observableRef } from 'mobx';
import { ChatHeaderTabStatus } from '#/common-components/src/health-chat/chat-route-params';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { memberProvider } from '#/utils/src/members/member-provider';
import {
  type ChatContent,
  type ChatReply,
  type ChatStartRecord,
  ChatType,
  NetworkMessageTypes,
  type UndoResult,
} from '#/wire/src/chat';
import type { ChatEngine } from '../chat-engine/chat-engine';
import type { ChatListener } from '../chat-engine/chat-listener';
import { readable } from '../chat-engine/conversation';
import type { ScreenMessage } from '../messages/screen-message';
import { ChatHeaderTabModel } from './chat-header-tab-model';
import {
  calculateAgeText,
  getChatSubTitle,
  getChatTitle,
  getDescriptionText,
  getGenderText,
  getSymptomNames,
  type HeaderFacts,
} from './header-texts';
import { getHeaderType, HeaderType } from './header-type';

/** From these questions on the account is complete, so the back arrow leads into the app instead of out of it. */
const SOURCES_AFTER_SIGN_UP: readonly (string | undefined)[] = [
  'interview_onboarding.how_do_you_feel',
  'interview_onboarding.continue_button',
  'interview_onboarding.symptom_search',
  'interview_onboarding.child_how_do_you_feel',
  'interview_onboarding.child_name_input',
  'interview_onboarding.child_biological_sex',
  'interview_onboarding.child_generally_healthy',
  'interview_onboarding.child_dob_input',
  'interview_onboarding.child_finish_plm',
  'disclaimers.disclaimer',
];

/** Key of the care team's chat when the scheduler has opened it. */
const FROM_SCHEDULER = 'care_team_from_scheduler';

interface HeaderListenerOptions {
  defaultTab?: ChatHeaderTabStatus;
  /** Without a page for the care plan the tab bar stays shut. */
  hasCarePlanPage?: boolean;
}

/** Keeps what the chat's header shows. */
export class ChatHeaderListener implements ChatListener {
  readonly chatHeaderTabModel: ChatHeaderTabModel;
  facts: HeaderFacts = {};
  reportedSymptoms: string[] | undefined = undefined;
  treatmentPlanButtonData: ChatStartRecord['treatment_plans_button'] = undefined;
  /** Takes the place of `backPress` in the onboarding's header. */
  chatHeaderBackPress: (() => void) | undefined = undefined;

  private conversationType: string | undefined = undefined;
  private chatHeaderTitle: string | undefined = undefined;
  /** Texts and pictures that the server has worked out; they stand before the app's own. */
  private chatHeaderContent: ChatContent | undefined = undefined;
  private readonly content = Container.getInstance(Ids.Content);

  constructor(
    readonly chatEngine: ChatEngine,
    private readonly options: HeaderListenerOptions = {},
  ) {
    const { defaultTab = ChatHeaderTabStatus.CHAT, hasCarePlanPage } = options;
    this.chatHeaderTabModel = new ChatHeaderTabModel(hasCarePlanPage ? defaultTab : ChatHeaderTabStatus.CHAT);
    makeObservable<ChatHeaderListener, 'conversationType' | 'chatHeaderTitle' | 'chatHeaderContent'>(this, {
      facts: observableRef,
      reportedSymptoms: observableRef,
      treatmentPlanButtonData: observableRef,
      chatHeaderBackPress: observableRef,
      conversationType: observable,
      chatHeaderTitle: observable,
      chatHeaderContent: observableRef,
      headerType: computed,
      title: computed,
      subtitle: computed,
      onChatStartResponse: action,
      onChatResponse: action,
      onUndo: action,
      onInitChatError: action,
    });
  }

  // For the views

  get headerType(): string | undefined {
    return getHeaderType(this.facts.visitType, this.conversationType);
  }

  get title(): string | undefined {
    return this.chatHeaderContent?.title || this.chatHeaderTitle;
  }

  get subtitle(): string | undefined {
    return this.chatHeaderContent ? this.chatHeaderContent.subtitle || undefined : getChatSubTitle(this.facts);
  }

  /** The patient. */
  get memberId(): string | undefined {
    return this.chatEngine.chatSessionData.memberId;
  }

  get iconURL(): string | undefined {
    return this.chatHeaderContent?.iconURL || this.pictureOfSymptom('svgImage');
  }

  get symptomAnimation(): string | undefined {
    return this.chatHeaderContent?.animation || this.pictureOfSymptom('lottieAnimation');
  }

  get ageText(): string {
    return (
      this.chatHeaderContent?.profileAgeText || calculateAgeText(this.facts, memberProvider.getMember(this.memberId))
    );
  }

  get genderText(): string | undefined {
    return (
      this.chatHeaderContent?.profileGenderText || getGenderText(this.facts, memberProvider.getMember(this.memberId))
    );
  }

  get descriptionText(): string | undefined {
    return this.chatHeaderContent?.descriptionText || getDescriptionText(this.facts);
  }

  get symptomsNames(): string | undefined {
    const given = this.chatHeaderContent?.symptomsNamesText;
    return given || getSymptomNames(this.reportedSymptoms, this.facts.contentContext);
  }

  get userMissingPLMData(): boolean {
    return this.chatEngine.initChatData?.userMissingPLMData ?? false;
  }

  readonly setChatHeaderTabStatus = (status: ChatHeaderTabStatus): void => {
    if (this.options.hasCarePlanPage) this.chatHeaderTabModel.setStatus(status);
  };

  /** Turns to the chat's own care plan. False where the chat has no page for one. */
  readonly showCarePlan = (): boolean => {
    const { chatHeaderTabModel: tabs } = this;
    if (tabs.tabsExpanded) tabs.setStatus(ChatHeaderTabStatus.CARE_PLAN);
    return tabs.tabsExpanded;
  };

  /** A chat that is a step of something else goes back there; any other leads to the list of chats. */
  readonly backPress = (): void => {
    const { type, subject, isPreHealthChat } = this.chatEngine.initChatData ?? {};
    const onboardingFlow = subject === HeaderType.ONBOARDING;
    const profileFlow = type === HeaderType.MEMBER_ONBOARDING;
    const isIntake = type === ChatType.Intake || type === ChatType.BetweenVisitsIntake;
    const [below, own] = NavService.getState()?.routes.slice(-2) ?? [];
    const isFromScheduler = own?.key === FROM_SCHEDULER;
    const isFromChat = below?.name.endsWith('_chat');
    if (onboardingFlow || isPreHealthChat || profileFlow || isIntake || isFromScheduler || isFromChat)
      NavService.back(true);
    else NavService.navigate(Routes.ChatsTab);
    if (onboardingFlow && this.userMissingPLMData) {
      const analytics = Container.getInstance(Ids.Analytics);
      void analytics.trackButtonPress(ButtonPressTargets.ONBOARDING_INCOMPLETE_ACCOUNT_LOGOUT);
    }
    this.chatEngine.onCancel();
  };

  // For the engine

  onChatStartResponse(record: ChatStartRecord): void {
    const visit = record.visits?.at(-1);
    const isAssessment = record.visits?.[0]?.type === HeaderType.ASSESSMENT;
    const completionSteps = visit?.completion_steps ?? undefined;
    const stepsOfTitle = this.facts.completionSteps ?? completionSteps;
    this.conversationType = isAssessment ? HeaderType.ASSESSMENT : record.type;
    this.facts = {
      subject: record.subject,
      visitType: visit?.type,
      doctorName: record.doctor_info?.title || undefined,
      completionSteps,
      completion: visit?.completion,
      plm: record.plm,
      titleTemplate: record.chat_header_title,
      headerData: record.chat_header,
      contentContext: { member_id: this.memberId, ...record.content_context },
    };
    this.reportedSymptoms = record.reported_symptoms;
    this.treatmentPlanButtonData = record.treatment_plans_button;
    this.chatHeaderContent = record.contentful;
    this.chatHeaderTitle = record.contentful?.title || getChatTitle({ ...this.facts, completionSteps: stepsOfTitle });

    const tabs = this.chatHeaderTabModel;
    tabs.caseId = record.chief_case_id;
    tabs.tabsLoading = false;
    if (record.care_plan_status === 'active') this.openTabBar();
    else if (record.care_plan_status) tabs.showChatAlone();
  }

  onChatResponse(reply: ChatReply): void {
    this.takePatient(reply.response?.member_id);
    this.takeProgress(reply);
    this.chatHeaderTitle = reply.contentful?.title || getChatTitle(this.facts) || this.chatHeaderTitle;

    const following = readable(reply.next_messages ?? reply.messages);
    this.chatHeaderBackPress = SOURCES_AFTER_SIGN_UP.includes(following[0]?.source) ? finishOnboarding : undefined;
    if (following.some(({ type }) => type === NetworkMessageTypes.CARE_PLAN_WIDGET)) {
      this.openTabBar();
      this.chatHeaderTabModel.setTabUpdated(ChatHeaderTabStatus.CARE_PLAN);
    }
  }

  onUndo(_messageId: string, _lastMessage: ScreenMessage | undefined, result: UndoResult): void {
    this.takeProgress(result);
    this.chatHeaderTitle = result.contentful?.title || this.chatHeaderTitle || getChatTitle(this.facts);
  }

  onInitChatError(): void {
    this.chatHeaderTabModel.showChatAlone();
    this.chatHeaderTabModel.tabsLoading = false;
  }

  /** The chat has asked whom it is about. The record told the age and sex of whoever opened it. */
  private takePatient(member_id: string | undefined): void {
    const { contentContext, headerData } = this.facts;
    if (!member_id || member_id === contentContext?.member_id) return;
    this.facts = {
      ...this.facts,
      contentContext: { ...contentContext, member_id },
      headerData: headerData && { plm_text: headerData.plm_text, description: headerData.description },
    };
  }

  private takeProgress(progress: UndoResult & Pick<ChatReply, 'chat_header_title'>): void {
    this.facts = {
      ...this.facts,
      visitType: progress.visit?.type,
      completionSteps: progress.completion_steps ?? undefined,
      completion: progress.completion,
      plm: progress.plm,
      titleTemplate: progress.chat_header_title,
    };
    this.reportedSymptoms = progress.reported_symptoms;
    this.chatHeaderContent = progress.contentful;
  }

  private openTabBar(): void {
    if (this.options.hasCarePlanPage) this.chatHeaderTabModel.updateTabExpansion(true);
  }

  private pictureOfSymptom(field: 'svgImage' | 'lottieAnimation'): string | undefined {
    const { subject, contentContext } = this.facts;
    return subject ? this.content.getImageUrl(this.content.getSymptom(subject, contentContext)[field]) : undefined;
  }
}

function finishOnboarding(): void {
  Container.getInstance(Ids.ChatExternals).finalizeOnboarding({ searchOnMount: false });
}
