import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatHeaderTabStatus } from '#/common-components/src/health-chat/chat-route-params';
import { HeaderType } from './header-type';
import { AnamnesticHeader } from './views/anamnestic-header';
import type { HeaderViewProps } from './views/header-parts';
import { IntakeHeader } from './views/intake-header';
import { KnowledgeHeader } from './views/knowledge-header';
import {
  AssessmentHeader,
  CareTeamHeader,
  ChatTabHeader,
  MemberOnboardingHeader,
  OnboardingHeader,
  PrimaryCareHeader,
  TitleHeader,
} from './views/plain-headers';
import { PostAnamnesticHeader } from './views/post-anamnestic-header';

const headers: Record<string, ComponentType<HeaderViewProps>> = {
  [HeaderType.ONBOARDING]: OnboardingHeader,
  [HeaderType.PRE_HEALTH_CHAT]: MemberOnboardingHeader,
  [HeaderType.MEMBER_ONBOARDING]: MemberOnboardingHeader,
  [HeaderType.ASSESSMENT]: AssessmentHeader,
  [HeaderType.POST_ANAMNESTIC]: PostAnamnesticHeader,
  [HeaderType.PRIMARY_CARE]: PrimaryCareHeader,
  [HeaderType.ASK_A_QUESTION]: AnamnesticHeader,
  [HeaderType.RENEW_RX]: AnamnesticHeader,
  [HeaderType.ANAMNESTIC]: AnamnesticHeader,
  [HeaderType.VISIT_INTAKE]: IntakeHeader,
  [HeaderType.BETWEEN_VISITS_INTAKE]: IntakeHeader,
  [HeaderType.KNOWLEDGE]: KnowledgeHeader,
  [HeaderType.CARE_TEAM]: CareTeamHeader,
};

/** The header of the chat's kind. It lies over the whole screen, since one kind unfolds a panel. */
export const ChatHeaderView = observer(function ChatHeaderView({ model, loginFlow }: HeaderViewProps) {
  const isOnCarePlan = model.chatHeaderTabModel.status === ChatHeaderTabStatus.CARE_PLAN;
  // Until the chat's kind is known there is a way back at least.
  const Shown = isOnCarePlan ? ChatTabHeader : (headers[model.headerType ?? ''] ?? TitleHeader);
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer]}>
      <Shown {...{ model, loginFlow }} />
    </View>
  );
});

const styles = StyleSheet.create({ layer: { zIndex: 1, pointerEvents: 'box-none' } });
