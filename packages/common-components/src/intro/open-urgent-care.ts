import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { NEW_URGENT_CARE_CHAT } from '../health-chat/get-init-chat-data';

/** The same record for every press, by which the chat knows a second one and creates no second case. */
const initChatData = { ...NEW_URGENT_CARE_CHAT, isAdditionalComplaint: false };

/** The welcome pages' own way to urgent care, where their opener gives none. */
export function openUrgentCare(): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.PC_WELCOME_URGENT_CARE_CTA, {
    context: contextTypes.INTRO_SCREEN,
  });
  NavService.navigate(Routes.UrgentCareChat, { initChatData });
}
