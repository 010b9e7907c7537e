import type { ComponentType } from 'react';
import { InputSubtypes } from '#/wire/src/chat';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../constants';
import { FooterSymptomSearch, MedicationSearch, PrescribableSearch } from '../search-inputs/search-inputs';
import { FooterDate } from './dates/footer-date';
import { FooterYear } from './dates/footer-year';
import { FooterEmail } from './text/footer-email';
import { FooterText } from './text/footer-text';
import type { TypedAreaProps } from './typed-area-props';

/** By subtype; any other gets the text field. */
const areas = new Map<string | undefined, ComponentType<TypedAreaProps>>([
  [InputSubtypes.EMAIL, FooterEmail],
  [InputSubtypes.DATE, FooterDate],
  [InputSubtypes.YEAR, FooterYear],
  [InputSubtypes.SYMPTOMS, FooterSymptomSearch],
  [InputSubtypes.PRESCRIBABLE, PrescribableSearch],
  [InputSubtypes.GENERAL_MEDICATION, MedicationSearch],
]);

export function InputFooter({ onAnswer, ...props }: InputAreaProps<typeof UIFooterTypes.INPUT>) {
  const Area = areas.get(props.subtype) ?? FooterText;
  return <Area {...props} onAnswer={(answer) => onAnswer(props._id, answer)} />;
}
