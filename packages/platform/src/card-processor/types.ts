import type { ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface CardProcessorSettings {
  publishableKey: string;
  merchantIdentifier: string;
  /** Where a browser gets its tokens; phones know the way. */
  address: string;
}

export interface CardDetails {
  number: string;
  month: number;
  year: number;
  securityCode: string;
}

export interface CardProcessor {
  start(settings: CardProcessorSettings): Promise<void>;
  /** For a form of the app's own, which only browsers have. Rejects with the processor's reason. */
  createToken(card: CardDetails): Promise<string>;
}

export interface CardFormHandle {
  /** Stands for the card in the form; nothing when the processor doesn't take it. */
  createToken(): Promise<string | undefined>;
}

export interface CardFormProps {
  ref?: Ref<CardFormHandle>;
  onComplete: (isComplete: boolean) => void;
  textColor?: string;
  borderColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** The processor's own form, from which no card number reaches the app. Browsers have none. */
export type ProcessorCardForm = ComponentType<CardFormProps> | undefined;
