import { seeded } from '../../core/seeded';
import { knownFlags } from './known-flags';

export interface FlagRule {
  value: unknown;
  /** Key of the one context that gets the value, "user-1234"; everybody when absent. */
  onlyFor?: string;
}

/** The contexts that a client sends with its question, by kind. */
export type Contexts = Record<string, { key?: string } | string>;

const followers = new Set<() => void>();

/** Screens warn of a flag that the service doesn't know. These have the same default in every edition, so it serves them. */
const SERVED = [
  'check-case-status-on-chats-tab',
  'enable-acute-conditions-only',
  'enable-additional-resources-formatting',
  'enable-allergies-search-common-results',
  'enable-application-badge',
  'enable-blink-id-scan-both-sides',
  'enable-blood-preassure-widget',
  'enable-care-navigation-with-no-search',
  'enable-chat-questionnaire-widget',
  'enable-chats-tab-delete-visit-intake-button',
  'enable-chronic-conditions-search-common-results',
  'enable-clinical-search-v2',
  'enable-debug-watermark-build-info',
  'enable-debug-watermark-chat-info',
  'enable-family-history-search-common-results',
  'enable-generic-search-common-results',
  'enable-home-tab-notifier',
  'enable-home-tab-tos',
  'enable-insurance-flow',
  'enable-medical-history-display-resolution',
  'enable-other-issues-v3-on-search',
  'enable-phone-settings-language',
  'enable-profile-patent',
  'enable-profile-picker-toast',
  'enable-profile-support-contact-support',
  'enable-profile-support-faq',
  'enable-progress-bar-in-chat-header',
  'enable-refresh-content-cards-on-homepage-focus',
  'enable-results-plm-number',
  'enable-static-knowledge-content-card',
  'enable-surgeries-search-common-results',
  'enable-system-maintenance-screen',
  'enable-visit-intake-chats-tab',
  'enable-visit-intake-medical-history-sync',
  'intent-search-escape-path',
  'medical-history-status-condition',
  'persona-override',
  'pediatric-care-widget-on-home-tab',
  'refresh-chat-after-reopening-app-from-background',
  'show-followups-on-chats-tab',
  'system-maintenance-screen-end-date',
  'system-maintenance-screen-start-date',
];

/**
 * Off by default, which would leave video visits, the family's records and half of a partner's care plan out of reach, and
 * make everybody share their location.
 */
const SWITCHED_ON = [
  'enable-care-plan-imaging-button',
  'enable-care-plan-lifestyle-recommendations',
  'enable-care-plan-provider-notes',
  'enable-care-plan-referrals-card',
  'enable-getstream',
  'enable-location-skip-button',
  'enable-profile-tab-health-record-button',
  'enable-profile-tab-language-picker',
  'enable-profile-tab-manage-profiles',
  'profile-manage-health-profile-add-children',
];

/** "Another concern" ends every search for a reason, and not just one that finds nothing. A search finds ten at most. */
const OFFERS_OTHERS = { 'show-other-intents-only-for-n-search-results': 10 };

/** Empty at first, so that the app takes its own defaults, which differ by edition. */
const rules = seeded<Record<string, FlagRule>>(() => {
  setImmediate(tellFollowers);
  return {};
});

export function flagRules(): Record<string, FlagRule> {
  return rules.current;
}

export function setFlag(key: string, rule: FlagRule): void {
  rules.current[key] = rule;
  tellFollowers();
}

export function removeFlag(key: string): void {
  delete rules.current[key];
  tellFollowers();
}

/** Every flag that holds for the contexts, in the form of the vendor's clients. */
export function evaluateFlags(contexts: Contexts): Record<string, object> {
  const keys = Object.values(contexts).map((context) => (typeof context === 'string' ? context : context.key));
  const holding = Object.entries(rules.current).filter(([, { onlyFor }]) => !onlyFor || keys.includes(onlyFor));
  return Object.fromEntries([
    ...SERVED.map((key) => [key, { ...EVALUATION, value: knownFlags[key] }]),
    ...SWITCHED_ON.map((key) => [key, { ...EVALUATION, value: true }]),
    ...Object.entries(OFFERS_OTHERS).map(([key, value]) => [key, { ...EVALUATION, value }]),
    ...holding.map(([key, { value }]) => [key, { ...EVALUATION, value }]),
  ]);
}

const EVALUATION = { version: 1, flagVersion: 1, variation: 0, trackEvents: false, reason: { kind: 'FALLTHROUGH' } };

/** Runs the listener after every change, until the function it returns is called. */
export function followFlags(listener: () => void): () => void {
  followers.add(listener);
  return () => followers.delete(listener);
}

function tellFollowers(): void {
  for (const listener of followers) listener();
}
