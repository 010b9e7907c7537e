import { NetworkMessageTypes } from '#/wire/src/chat';

type Typed = { type: string };

export const isAttributeMessage = ({ type }: Typed): boolean => type === NetworkMessageTypes.ATTRIBUTE;
export const isTextMessage = ({ type }: Typed): boolean => type === NetworkMessageTypes.TEXT;
export const isSymptomMessage = ({ type }: Typed): boolean => type === 'symptom';
export const isDocResultMessage = ({ type }: Typed): boolean => type === 'doctor_diagnosis';
