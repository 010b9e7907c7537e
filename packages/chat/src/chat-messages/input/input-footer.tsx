/*
 * Chooses the footer for a question by its subtype and hands it the props of the message. The
 * areas know nothing of message ids: they answer with the answer alone, and InputFooter adds the
 * id on the way up.
 */
import type { ComponentType } from 'react';
import { InputSubtypes } from '#/wire/src/chat';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../constants';
import { FooterSymptomSearch, MedicationSearch, PrescribableSearch } from '../search-inputs/search-inputs';
import { FooterDate } from './dates/footer-date';
import { FooterYear } from './dates/footer-year';
import { FooterOverlay } from './overlay/footer-overlay';
import { FooterStates } from './states/footer-states';
import { FooterEmail } from './text/footer-email';
import { FooterText } from './text/footer-text';
import type { TypedAreaProps } from './typed-area-props';
import { FooterZelkMd } from './zelkmd/footer-zelkmd';
import { FooterZelkMdButtons } from './zelkmd-buttons/footer-zelkmd-buttons';

/** By subtype; any other gets the text field. */
const areas = new Map<string | undefined, ComponentType<TypedAreaProps>>([
  [InputSubtypes.EMAIL, FooterEmail],
  [InputSubtypes.DATE, FooterDate],
  [InputSubtypes.YEAR, FooterYear],
  [InputSubtypes.STATES, FooterStates],
  [InputSubtypes.ZelkMD, FooterZelkMd],
  [InputSubtypes.ZelkMD_BUTTONS, FooterZelkMdButtons],
  [InputSubtypes.OVERLAY, FooterOverlay],
  [InputSubtypes.SYMPTOMS, FooterSymptomSearch],
  [InputSubtypes.PRESCRIBABLE, PrescribableSearch],
  [InputSubtypes.GENERAL_MEDICATION, MedicationSearch],
]);

export function InputFooter({ onAnswer, ...props }: InputAreaProps<typeof UIFooterTypes.INPUT>) {
  // Text, numbers and names have no entry in the map and reach FooterText this way, as does a
  // message without a subtype.
  const Area = areas.get(props.subtype) ?? FooterText;
  // `onAnswer` is taken out of the props above and replaced here, so that the answer is tied to
  // the question being drawn.
  return <Area {...props} onAnswer={(answer) => onAnswer(props._id, answer)} />;
}
