/*
 * Tells the container how to make each of these services, as a side effect of being imported;
 * nothing is exported. What is passed is a function, so a service can be made when it is wanted
 * and not while this module loads. Some functions build a new object, others hand over one that a
 * module already holds. New entries have to load without React Native too, so an import that needs
 * it belongs elsewhere.
 */
import { engagement } from '#/platform/src/engagement';
import { keyValueStore } from '#/platform/src/key-value-store';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { PubNubManager } from '#/utils/src/live-messaging/pubnub-manager';
import { AppAnalytics } from '../analytics/app-analytics';
import { mainTokenProvider } from '../api/main-token-provider';
import { AlgoliaClient } from '../services/algolia/algolia-client';
import { ChatExternalsBridge } from '../services/chat/chat-externals-bridge';
import { EncryptionManagerBridge } from '../services/device/encryption-manager-bridge';
import { PerformanceAnalyticsImpl } from '../services/device/performance-analytics-impl';
import { AccountPreferenceBridge } from '../services/user/account-preference-bridge';
import { UnitSystemProviderImplementation } from '../services/user/unit-system-provider-implementation';
import { UserBridge } from '../services/user/user-bridge';
import { Content } from '../utils/contentful/content';

/**
 * Without "as const" the lifetime would widen to a plain string and lose its exact type.
 */
const singleton = { lifetime: 'singleton' } as const;

// The services that load without React Native, so that tests of rules and models run on them too.
Container.registerProvider(Ids.AsyncStorage, () => keyValueStore, singleton);
Container.registerProvider(Ids.Vezodadev, () => new Vezodadev(), singleton);
// An empty object, so a setting read from it is undefined and the reader needs a default of its
// own.
Container.registerProvider(Ids.RemoteConfig, () => ({}), singleton);
Container.registerProvider(Ids.Content, () => new Content(), singleton);
Container.registerProvider(Ids.Pubnub, () => new PubNubManager(), singleton);
Container.registerProvider(Ids.Analytics, () => new AppAnalytics(), singleton);
// Answers no for everyone, whichever member is asked about.
Container.registerProvider(Ids.MultiMember, () => ({ isPedsAlpha: () => false }), singleton);
Container.registerProvider(Ids.ChatExternals, () => new ChatExternalsBridge(), singleton);
// No lifetime is given here, so whoever fetches this service should not count on getting the same
// object twice or keep state in it.
Container.registerProvider(Ids.UserProvider, () => new UserBridge());
Container.registerProvider(Ids.UnitSystemProvider, () => new UnitSystemProviderImplementation());
// The same object comes back even without the singleton lifetime, since the function returns what
// the module holds.
Container.registerProvider(Ids.Appboy, () => engagement);
Container.registerProvider(Ids.EncryptionManager, () => new EncryptionManagerBridge());
Container.registerProvider(Ids.BrandingManager, () => ({ isPoweredByVisible: () => false }));
Container.registerProvider(Ids.TokenProvider, () => mainTokenProvider, singleton);
Container.registerProvider(Ids.AccountPreference, () => new AccountPreferenceBridge());
Container.registerProvider(Ids.PerformanceAnalytics, () => new PerformanceAnalyticsImpl());
Container.registerProvider(Ids.Algolia, () => new AlgoliaClient(), singleton);
