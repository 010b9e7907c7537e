import type { ContentCard } from '#/wire/src/home';
import type { Subscription } from '../links/types';

export type AttributeValue = string | number | boolean | string[] | Date | null;

/** The customer-engagement service: user attributes, campaigns and content cards. */
export interface Engagement {
  changeUser(id: string): void;
  /** What follows belongs to a new, anonymous profile, and the former user's cards are gone. */
  forgetUser(): void;
  addAlias(value: string, label: string): void;
  logCustomEvent(name: string, properties?: Record<string, unknown>): void;
  setEmail(email: string | null): void;
  setFirstName(name: string | null): void;
  setPhoneNumber(phone: string | null): void;
  setGender(gender: string | null): void;
  /** The month counts from 1. */
  setDateOfBirth(year: number, month: number, day: number): void;
  /** `null` removes the attribute. */
  setCustomUserAttribute(name: string, value: AttributeValue): void;
  registerPushToken(token: string): void;
  requestImmediateDataFlush(): void;
  refreshContentCards(): void;
  getContentCards(): Promise<ContentCard[]>;
  addContentCardsListener(listener: (update: { cards: ContentCard[] }) => void): Subscription;
  logContentCardImpression(id: string): void;
  logContentCardPressed(id: string): void;
  logContentCardDismissed(id: string): void;
}
