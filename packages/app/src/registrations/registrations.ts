import { keyValueStore } from '#/platform/src/key-value-store';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { PubNubManager } from '#/utils/src/live-messaging/pubnub-manager';
import { AppAnalytics } from '../analytics/app-analytics';
import { mainTokenProvider } from '../api/main-token-provider';
import { init as registerContent } from '../utils/contentful/content-provider';

const singleton = { lifetime: 'singleton' } as const;

// Which implementation stands behind each service. One line a service; the entry loads this module first.
Container.registerProvider(Ids.AsyncStorage, () => keyValueStore, singleton);
Container.registerProvider(Ids.Vezodadev, () => new Vezodadev(), singleton);
Container.registerProvider(Ids.RemoteConfig, () => ({}), singleton);
registerContent();
Container.registerProvider(Ids.Pubnub, () => new PubNubManager(), singleton);
Container.registerProvider(Ids.Analytics, () => new AppAnalytics(), singleton);
Container.registerProvider(Ids.MultiMember, () => ({ isPedsAlpha: () => false }), singleton);
Container.registerProvider(Ids.BrandingManager, () => ({ isPoweredByVisible: () => false }));
Container.registerProvider(Ids.TokenProvider, () => mainTokenProvider, singleton);
