import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';
import type { ChatProps } from '#/common-components/src/health-chat/chat-route-params';
import { api } from '#/drelmpy-http-api-client/src/api';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { HomeTriage } from '#/wire/src/home';
import {
  createCommonIssuesFromResponse,
  createContentFromResponse,
  createMyHealthFromResponse,
  type TriageContent,
  type TriageLabel,
} from './triage-content';
import { navigateToPrimaryCareChat } from './triage-navigation';

const log = createLogger('chat/src/chat-triage/chat-triage-model');

export interface Triage {
  content: TriageContent;
  commonIssues: TriageLabel[];
  myIssues: TriageLabel[];
  primaryCareChat: HomeTriage['primary_care_case'];
}

/** What one opening of the triage screen shows and does. */
export class ChatTriageModel {
  triage: Triage | undefined = undefined;
  isLoading = false;
  /** Stays set during a retry, so that the error view stays until there is content. */
  error = false;

  private readonly loads = new NewestRun();
  private readonly analytics = Container.getInstance(Ids.Analytics);

  constructor(readonly chatProps: ChatProps | undefined) {
    makeObservable(this, { triage: observableRef, isLoading: observable, error: observable, initialize: action });
  }

  /** Primary care can be started while the member neither is in a visit nor has one booked. */
  get showPcButton(): boolean {
    const chat = this.triage?.primaryCareChat;
    if (!chat || chat.zelkmd_status === 'none') return true;
    return chat.zelkmd_status === 'pending' && !chat.scheduled_appointment?.appointment;
  }

  async initialize(): Promise<void> {
    const isNewest = this.loads.start();
    this.isLoading = true;
    const triage = await this.fetchData().catch((error) => void log.warn('The triage was not loaded', error));
    if (!isNewest()) return;
    if (!triage) void this.analytics.trackFunnelEvent(FunnelTargets.CHATS_TRIAGE_ERROR);
    runInAction(() => {
      this.triage = triage;
      this.error = !triage;
      this.isLoading = false;
    });
  }

  clear(): void {
    this.loads.drop();
  }

  readonly tryAgain = (): Promise<void> => {
    void this.analytics.trackButtonPress(ButtonPressTargets.CHATS_TRIAGE_TRY_AGAIN);
    return this.initialize();
  };

  readonly onPcButtonPress = (): void => {
    void this.analytics.trackButtonPress(ButtonPressTargets.CHATS_TRIAGE_WELLNESS_CHECK_IN);
    navigateToPrimaryCareChat(this.chatProps, this.triage?.primaryCareChat?.id);
  };

  readonly onGetSupportPress = (): void => {
    void this.analytics.trackButtonPress(ButtonPressTargets.CHATS_TRIAGE_GET_SUPPORT);
  };

  private async fetchData(): Promise<Triage> {
    const response = await api.getHomeTriage();
    return {
      primaryCareChat: response.primary_care_case,
      content: createContentFromResponse(response.content),
      myIssues: createMyHealthFromResponse(response, this.chatProps),
      commonIssues: createCommonIssuesFromResponse(response.common_issues, this.chatProps),
    };
  }
}
