import { ExpandableExtraInfo } from './chat-messages/question/footers/expandable-extra-info';
import { FooterButtons } from './chat-messages/question/footers/footer-buttons';
import { FooterIconQuestion } from './chat-messages/question/footers/footer-icon-question';
import { YesPopup } from './chat-messages/question/yes-no-popup';
import { ScheduledAppointmentTitle } from './chat-messages/time-boundary/scheduled-appointment-title';

/** What message types and screens outside the chat can be built of. */
export const canvas = { ScheduledAppointmentTitle };
export const footers = { FooterButtons, FooterIconQuestion, ExpandableExtraInfo };
export const popups = { YesPopup };
