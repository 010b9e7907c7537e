import type { ChatProps } from '#/common-components/src/health-chat/chat-route-params';
import { startChatFromPickerWithProps } from '#/common-components/src/health-chat/start-chat-from-picker';
import { titleOf } from '#/common-components/src/search/search-item';
import { notifyException } from '#/navigation/src/notify-hooks';
import { Container } from '#/services/src/container';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { Ids } from '#/services/src/ids';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import type { HomeTriage } from '#/wire/src/home';
import type { IntentResult } from '#/wire/src/search';
import { navigateToCarePlanTab, navigateToExistingCase } from './triage-navigation';

/** A pill of the triage screen. */
export interface TriageLabel {
  text: string | undefined;
  onPress: () => void;
}

export type TriageContent = ReturnType<typeof createContentFromResponse>;

/** Throws where the search section or the footer is missing. */
export function createContentFromResponse(content: HomeTriage['content']) {
  const { symptoms_search_section: search, health_issues_section: myChats, footer } = content;
  return {
    title: content.title,
    imageUri: content.image_uri,
    searchSymptomSection: {
      title: search.title,
      inputPlaceholder: search.input_placeholder,
      viewMoreButtonText: search.view_more_button_text,
    },
    myChatsSection: { title: myChats?.title, getStartedButtonText: myChats?.pc_cta_button_text },
    disclaimerText: `${footer.disclaimer_text ?? ''} ${footer.get_support_text ?? ''}`,
    disclaimerLine1: footer.get_support_text,
    disclaimerLine2: footer.emergency_message_text,
    emergencyText: footer.emergency_message_text,
    buttons: content.buttons,
  };
}

/** The member's health chats, then the problems of the care plan. The primary-care chat itself is no label. */
export function createMyHealthFromResponse(
  { cases, primary_care_case: primaryCare }: HomeTriage,
  chatProps: ChatProps | undefined,
): TriageLabel[] {
  const chats = cases
    .filter(({ type }) => type !== 'primary_care')
    .map((chat) =>
      label(chat.title, ButtonPressTargets.CHATS_TRIAGE_HEALTH_CHAT, () => navigateToExistingCase(chat, chatProps)),
    );
  if (!primaryCare?.care_plan) return chats;
  const problems = primaryCare.care_plan.health_issues.map((problem) =>
    label(problem, ButtonPressTargets.CHATS_TRIAGE_CARE_PLAN_PROBLEM, () =>
      navigateToCarePlanTab(primaryCare.id, chatProps),
    ),
  );
  return [...chats, ...problems];
}

export function createCommonIssuesFromResponse(
  issues: IntentResult[],
  chatProps: ChatProps | undefined,
): TriageLabel[] {
  return issues.map((issue) =>
    label(titleOf(issue.name), ButtonPressTargets.CHATS_TRIAGE_COMMON_ISSUE, () => startChatOn(issue, chatProps), {
      action: issue.action,
    }),
  );
}

/** An issue whose action this version doesn't know is reported, and opens nothing. */
export function startChatOn(issue: IntentResult, chatProps: ChatProps | undefined): void {
  try {
    startChatFromPickerWithProps(issue, chatProps);
  } catch (error) {
    notifyException(error);
  }
}

function label(
  text: string | undefined,
  target: string,
  open: () => void,
  properties?: AnalyticsProperties,
): TriageLabel {
  const onPress = () => {
    void Container.getInstance(Ids.Analytics).trackButtonPress(target, properties);
    open();
  };
  return { text, onPress };
}
