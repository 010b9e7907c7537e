import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import type { NewCase } from '#/wire/src/chat';

/** Starts a COVID assessment in a new chat. */
export function navigateToCoronaAssessment(seeking_referral = false): void {
  const initChatData: NewCase = {
    type: 'anamnestic',
    subject: 'protocol',
    messages: [
      {
        data: { corona: true },
        sender_id: Container.getInstance(Ids.UserProvider).userId,
        type: 'symptom',
        userInitiated: true,
        userSelection: 'tamsic',
      },
    ],
    flags: { seeking_referral },
  };
  NavService.navigate(Routes.AppChat, { initChatData });
}
