import { createLogger } from '#/utils/src/logging/create-logger';
import type { ResultsOffer } from '#/wire/src/chat';
import type { IdentityUser, TokenPair } from '#/wire/src/users';

export const EVENT_IDENTITY_DATA_UPDATE = 'EVENT_IDENTITY_DATA_UPDATE';
export const EVENT_CONTENTFUL_DID_LOAD_COMPLEMENTARY = 'EVENT_CONTENTFUL_DID_LOAD_COMPLEMENTARY';
export const EVENT_SESSION_CREATED = 'EVENT_SESSION_CREATED';
export const EVENT_LOGIN_DID_START = 'EVENT_LOGIN_DID_START';
export const EVENT_LOGIN_DID_FINISH = 'EVENT_LOGIN_DID_FINISH';
export const EVENT_RELEASE_ONBOARDING = 'EVENT_RELEASE_ONBOARDING';
export const EVENT_PUBNUB_INIT = 'EVENT_PUBNUB_INIT';
export const EVENT_CHAT_FOOTER_CHANGE = 'EVENT_CHAT_FOOTER_CHANGE';
export const EVENT_SHOULD_HIDE_UNDO = 'EVENT_SHOULD_HIDE_UNDO';
export const ON_ZelkMD_BUTTON_PRESS = 'ON_ZelkMD_BUTTON_PRESS';
export const EVENT_MESSAGE_DID_DELIVERED = 'EVENT_MESSAGE_DID_DELIVERED';
export const EVENT_OPEN_CHAT_SCREEN_FROM_BACKGROUND = 'EVENT_OPEN_CHAT_SCREEN_FROM_BACKGROUND';
export const ON_ZelkMD_FOOTER_MOUNT = 'ON_ZelkMD_FOOTER_MOUNT';
export const ON_IRR_MESSAGE_MOUNT = 'ON_IRR_MESSAGE_MOUNT';
export const ON_IRR_MESSAGE_PRESS = 'ON_IRR_MESSAGE_PRESS';
export const ON_VERIFY_EMAIl = 'ON_VERIFY_EMAIl';
/** A membership was cancelled or taken up again, or a checkout has ended, in which one may have been bought. */
export const EVENT_SUBSCRIPTION_CHANGED = 'EVENT_SUBSCRIPTION_CHANGED';
/** A visit was booked, moved, cancelled or joined in the app. */
export const EVENT_VISITS_CHANGED = 'EVENT_VISITS_CHANGED';

/** Name of the event that ends a token refresh; each token owner refreshes on its own. */
export function createEventTokenRefresh<Key extends string>(key: Key): `EVENT_TOKEN_REFRESH-${Key}` {
  return `EVENT_TOKEN_REFRESH-${key}`;
}

/** What listeners receive. Names that are not listed here belong to one module, which knows its arguments. */
interface EventArguments {
  [EVENT_IDENTITY_DATA_UPDATE]: [identityData: IdentityUser];
  [EVENT_CONTENTFUL_DID_LOAD_COMPLEMENTARY]: [];
  [EVENT_SESSION_CREATED]: [];
  [EVENT_LOGIN_DID_START]: [];
  [EVENT_LOGIN_DID_FINISH]: [withCompleteProfile: boolean];
  [EVENT_RELEASE_ONBOARDING]: [];
  [EVENT_PUBNUB_INIT]: [started: boolean];
  [EVENT_CHAT_FOOTER_CHANGE]: [visibility: 0 | 1];
  [EVENT_SHOULD_HIDE_UNDO]: [];
  [ON_ZelkMD_BUTTON_PRESS]: [offer: ResultsOffer];
  [EVENT_MESSAGE_DID_DELIVERED]: [timestamp?: number, runtimeId?: string];
  [EVENT_OPEN_CHAT_SCREEN_FROM_BACKGROUND]: [];
  [ON_ZelkMD_FOOTER_MOUNT]: [chatId: string];
  [ON_IRR_MESSAGE_MOUNT]: [];
  [ON_IRR_MESSAGE_PRESS]: [];
  [ON_VERIFY_EMAIl]: [];
  [EVENT_SUBSCRIPTION_CHANGED]: [];
  [EVENT_VISITS_CHANGED]: [];
  [tokenRefresh: `EVENT_TOKEN_REFRESH-${string}`]:
    | [succeeded: true, tokens: TokenPair]
    | [succeeded: false, error: unknown];
}

type ArgumentsOf<Name extends string> = Name extends keyof EventArguments ? EventArguments[Name] : unknown[];

/** The list may be left out when the event has no argument that must be there. */
type ArgumentList<Arguments extends unknown[]> = [] extends Arguments ? [args?: Arguments] : [args: Arguments];

// Taken from a method, whose parameters are compared both ways: one list holds the listeners of all events.
type Listener<Arguments extends unknown[]> = { listener(...args: Arguments): void }['listener'];

/** Through it parts of the app signal each other that must not import each other. */
class AppEmitter {
  private readonly listeners = new Map<string, { listener: Listener<unknown[]>; once: boolean }[]>();

  addListener<Name extends string>(name: Name, listener: Listener<ArgumentsOf<Name>>): void {
    this.add(name, listener, false);
  }

  /** Adds a listener that hears the next emission only. */
  once<Name extends string>(name: Name, listener: Listener<ArgumentsOf<Name>>): void {
    this.add(name, listener, true);
  }

  removeListener<Name extends string>(name: Name, listener: Listener<ArgumentsOf<Name>>): void {
    const added = this.listeners.get(name) ?? [];
    this.listeners.set(
      name,
      added.filter((entry) => entry.listener !== listener),
    );
  }

  emit<Name extends string>(name: Name, ...args: ArgumentsOf<Name>): void {
    this.callListeners(name, args);
  }

  /** `emit` for arguments that come as a list. */
  emitEvent<Name extends string>(name: Name, ...[args]: ArgumentList<ArgumentsOf<Name>>): void {
    this.callListeners(name, args ?? []);
  }

  private callListeners(name: string, args: unknown[]): void {
    const added = this.listeners.get(name) ?? [];
    this.listeners.set(
      name,
      added.filter((entry) => !entry.once),
    );
    for (const { listener } of added) {
      try {
        listener(...args);
      } catch (error) {
        logger.error(`A listener of ${name} failed`, error);
      }
    }
  }

  private add(name: string, listener: Listener<unknown[]>, once: boolean): void {
    this.listeners.set(name, [...(this.listeners.get(name) ?? []), { listener, once }]);
  }
}

const logger = createLogger('utils/src/events/events');

export const Emitter = new AppEmitter();

/** Resolves with the first argument of the event's next emission. */
export function waitOnce<Name extends string>(name: Name): Promise<ArgumentsOf<Name>[0]> {
  return new Promise((resolve) => {
    Emitter.once(name, (...args) => resolve(args[0]));
  });
}
