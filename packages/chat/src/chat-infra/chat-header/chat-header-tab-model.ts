import { action, makeObservable, observable } from 'mobx';
import { ChatHeaderTabStatus } from '#/common-components/src/health-chat/chat-route-params';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';

const OPEN_BAR_HEIGHT = 40;

interface Tab {
  key: string;
  /** The page is drawn also while the bar is shut. */
  renderWithTabsHidden?: boolean;
}

/** The chat's two pages, the care plan on the left and the conversation on the right, and the bar between them. */
export class ChatHeaderTabModel {
  status: ChatHeaderTabStatus;
  /** The page that shows while the bar is shut. */
  defaultStatus: ChatHeaderTabStatus;
  tabsExpanded: boolean;
  leftTabGreenCircle = false;
  rightTabGreenCircle = false;
  /** How often the chat has said that the care plan changed. */
  carePlanUpdates = 0;
  /** The medical case whose care plan the left page shows. */
  caseId = '';
  /** The chat's start record has not arrived yet. */
  tabsLoading = true;

  constructor(status: ChatHeaderTabStatus) {
    this.status = status;
    this.defaultStatus = status;
    this.tabsExpanded = status === ChatHeaderTabStatus.CARE_PLAN;
    makeObservable(this, {
      status: observable,
      defaultStatus: observable,
      tabsExpanded: observable,
      leftTabGreenCircle: observable,
      rightTabGreenCircle: observable,
      carePlanUpdates: observable,
      caseId: observable,
      tabsLoading: observable,
      updateTabExpansion: action,
      setTabUpdated: action,
      setStatus: action,
      showChatAlone: action,
    });
  }

  /** The bar slides to this height. */
  get tabHeight(): number {
    return this.tabsExpanded ? OPEN_BAR_HEIGHT : 0;
  }

  getIndex(): ChatHeaderTabStatus {
    return this.tabsExpanded ? this.status : this.defaultStatus;
  }

  updateTabExpansion(isExpanded: boolean): void {
    this.tabsExpanded = isExpanded;
  }

  setTabUpdated(status: ChatHeaderTabStatus): void {
    if (status === ChatHeaderTabStatus.CARE_PLAN) {
      this.leftTabGreenCircle = true;
      this.carePlanUpdates += 1;
    } else {
      this.rightTabGreenCircle = true;
    }
  }

  /** The member has chosen a tab. */
  readonly onIndexChange = (index: number): void => {
    const isCarePlan = index === ChatHeaderTabStatus.CARE_PLAN;
    const target = isCarePlan ? ButtonPressTargets.PC_CARE_PLAN_TAB : ButtonPressTargets.PC_CHAT_TAB;
    void Container.getInstance(Ids.Analytics).trackButtonPress(target);
    this.setStatus(isCarePlan ? ChatHeaderTabStatus.CARE_PLAN : ChatHeaderTabStatus.CHAT);
  };

  setStatus(status: ChatHeaderTabStatus): void {
    this.status = status;
  }

  readonly switchToChatTab = (): void => this.setStatus(ChatHeaderTabStatus.CHAT);

  /** There is no care plan to show. A shut bar shows the default page, which must then be the chat. */
  showChatAlone(): void {
    this.defaultStatus = ChatHeaderTabStatus.CHAT;
    this.status = ChatHeaderTabStatus.CHAT;
    this.tabsExpanded = false;
  }

  shouldRenderGreenCircle(key: string, rightTab: Tab, leftTab: Tab): boolean {
    return (key === rightTab.key && this.rightTabGreenCircle) || (key === leftTab.key && this.leftTabGreenCircle);
  }

  /** Nothing for a page that is not drawn while the bar is shut. */
  getCurrentTab<Page extends Tab>(key: string, rightTab: Page, leftTab: Page): Page | undefined {
    const tab = key === rightTab.key ? rightTab : leftTab;
    return tab.renderWithTabsHidden || this.tabsExpanded ? tab : undefined;
  }
}
