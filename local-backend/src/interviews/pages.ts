import { type ChatContentModalData, ChatContentModalSubtypes } from '#/wire/src/messages/chat-content-modal';
import { type Said, say } from '../chats/say';
import type { Question } from './script';

// Pages that the server has the app open over a chat.

export function modal(subtype: ChatContentModalSubtypes, data: ChatContentModalData): Said {
  return say({ type: 'chat_content_modal', subtype, data });
}

/** Answered by going on. */
export function pageToRead(page: Question['ask']): Question {
  return { ask: page, read: () => [], samples: () => [{ type: 'answer' }] };
}

export function introPage(): Said {
  return modal(ChatContentModalSubtypes.INTRO_SCREEN, {
    headerTitle: 'Your first visit',
    title: 'Let’s get to know you',
    description: 'A few questions help your clinician to prepare. It takes **about two minutes**.',
    buttonTitle: 'Let’s begin',
    image: { url: '/assets/intents/triage_header.svg' },
    analyticsName: 'primary_care_intro',
  });
}

export function welcomePage(): Said {
  return modal(ChatContentModalSubtypes.PC_WELCOME_SCREEN, {
    headerTitle: 'Primary care',
    title: 'Welcome to primary care',
    description: 'For **refills, readings and long-term conditions**. Write to us at any time.',
    buttonTitle: 'Continue',
    image: { url: '/assets/intents/care_scene.svg' },
    urgentCareCtaButtonTitle: 'Need help today?',
    urgentCareCtaButton: 'Start urgent care',
    analyticsName: 'pc_welcome',
  });
}

/** With a first name the page is written for that member. */
export function secondWelcomePage(firstName?: string): Said {
  return modal(ChatContentModalSubtypes.PC_WELCOME_SCREEN_V2, {
    analyticsName: 'pc_welcome_v2',
    content: {
      intro_type: firstName ? 'custom' : 'generic',
      header: 'Primary care',
      image: { url: '/assets/intents/primary_care_banner.svg' },
      title: firstName ? `${firstName}, meet your care team` : 'Care that stays with you',
      sectionMedicalHeader: 'Tell us what it is about',
      sectionMedicalBody: 'A condition, a check-up or a refill.',
      sectionWelcomeHeader: 'Ask a clinician',
      sectionWelcomeBody: 'In the chat, day and night.',
      sectionPersonalizedHeader: 'Get a plan of your own',
      sectionPersonalizedBody: 'It builds on what you have already told us.',
      sectionSummaryHeader: 'Know who does what',
      sectionSummaryBody: 'Refills and readings here, the rest at your regular doctor’s office.',
      continueButton: firstName ? 'Get care' : 'Get started',
      urgentCareButton: 'I need urgent care',
    },
  });
}

/** Stays until the member has booked a time, or opens on the one that they have. */
export function waitingRoomPage(chat_id: string): Said {
  return modal(ChatContentModalSubtypes.PC_WAITING_ROOM, {
    chat_id,
    headerTitle: 'Primary care',
    title: 'Next, choose a time',
    description: 'Your clinician would like to **see you live**. It takes about 20 minutes.',
    image: { url: '/assets/intents/care_scene.svg' },
    secondaryButtonTitle: 'Choose a time',
    secondaryButtonAction: 'schedule_appointment',
    analyticsName: 'pc_waiting_room',
  });
}
