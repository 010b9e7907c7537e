import { PartnerType } from '#/wire/src/editions';
import { configuration } from './configuration';

/**
 * Typed access to the build configuration; nothing is kept, because values may change while the app runs.
 * Names with "get" are methods, all others are read like fields.
 */
export class Vezodadev {
  get featureIsBot(): boolean {
    return configuration.isTrue('ZELK_FEATURE_IS_BOT');
  }

  get isNewApiClient(): boolean {
    return configuration.isTrue('ZELK_IS_NEW_API_CLIENT');
  }

  get ddClientToken(): string | undefined {
    return configuration.get('ZELK_DD_CLIENT_TOKEN');
  }

  get appStoreUrl(): string | undefined {
    return configuration.get('ZELK_APPSTORE_URL');
  }

  get shouldReuseGhostUsers(): boolean {
    return configuration.isTrue('ZELK_FEATURE_REUSE_GHOST_USERS');
  }

  get showAlerts(): boolean {
    return configuration.isTrue('ZELK_FEATURES_SHOW_ALERTS');
  }

  get isLoginFeature(): boolean {
    return configuration.isTrue('ZELK_FEATURES_LOGIN');
  }

  get showPluginsInMenu(): boolean {
    return configuration.isTrue('ZELK_SHOW_PLUGINS_IN_MENU');
  }

  get pkrUrl(): string | undefined {
    return configuration.get('PKR_URL');
  }

  get encryptionEnabled(): boolean {
    return configuration.isTrue('ZELK_FEATURES_ENCRYPTION_ENABLED');
  }

  getApiVersion(): string | undefined {
    return configuration.get('ZELK_API_VERSION');
  }

  getGCMSenderId(): string | undefined {
    return configuration.get('ZELK_GCM_SENDER_ID');
  }

  getAssetsPrefix(): string | undefined {
    return configuration.get('ZELK_ASSETS_PREFIX');
  }

  getIdentityApiUrl(): string | undefined {
    return configuration.get('ZELK_IDENTITY_API_URL');
  }

  get stripeKey(): string | undefined {
    return configuration.get('ZELK_STRIPE_KEY');
  }

  /** Where a browser's card form gets its tokens. */
  get cardProcessorUrl(): string | undefined {
    return configuration.get('ZELK_CARD_PROCESSOR_URL');
  }

  /** The card processor's frame in which members of a partner's edition enter a card. */
  get cardFrameUrl(): string | undefined {
    return configuration.get('ZELK_CARD_FRAME_URL');
  }

  get brStripeKey(): string | undefined {
    return configuration.get('BR_ZELK_STRIPE_KEY');
  }

  get isFeaturesUniversalLinksAuth(): boolean {
    return configuration.isTrue('ZELK_FEATURES_UNIVERSAL_LINKS_AUTH');
  }

  getEnvironment(): string {
    return configuration.environment;
  }

  getApiUrl(): string | undefined {
    return configuration.get('ZELK_API_URL');
  }

  getZorivUrl(): string | undefined {
    return configuration.get('ZELK_ZORIV_URL');
  }

  get revisedCancelUrl(): string | undefined {
    return configuration.get('REVISED_CANCEL_URL');
  }

  get isContentfulSync(): boolean {
    return configuration.isTrue('ZELK_FEATURES_CONTENTFUL_SYNC');
  }

  get contentfulAccessToken(): string | undefined {
    return configuration.get('ZELK_CONTENTFUL_ACCESS_TOKEN');
  }

  get contentfulSpace(): string | undefined {
    return configuration.get('ZELK_CONTENTFUL_SPACE');
  }

  get contentfulHost(): string | undefined {
    return configuration.get('ZELK_CONTENTFUL_HOST');
  }

  get contentfulPreviewToken(): string | undefined {
    return configuration.get('ZELK_CONTENTFUL_PREVIEW_TOKEN');
  }

  get contentfulPreviewHost(): string | undefined {
    return configuration.get('ZELK_CONTENTFUL_PREVIEW_HOST');
  }

  get allowVezodadevFromLocalStorage(): boolean {
    return configuration.isTrue('ZELK_ALLOW_CONFIG_FROM_LOCAL_STORAGE');
  }

  get maxIdleTimeout(): number | undefined {
    return configuration.getNumber('ZELK_MAX_IDLE_TIMEOUT');
  }

  get isIdleTimeOnLogin(): boolean {
    return configuration.isTrue('ZELK_FEATURE_APPLY_IDLE_TIME_ON_LOGIN');
  }

  get clientId(): string | undefined {
    return configuration.get('ZELK_DRELM_APP_CLIENT_ID');
  }

  get mockUrl(): string {
    return configuration.get('MOCK_URL') ?? '';
  }

  get allowMagicNumbers(): boolean {
    return configuration.environment !== 'production';
  }

  getGoogleApiKey(): string | undefined {
    return configuration.get('ZELK_GOOGLE_API_KEY');
  }

  getBundleId(): string | undefined {
    return configuration.get('ZELK_BUNDLE_ID');
  }

  getAppstoreIdAndroid(): string | undefined {
    return configuration.get('ZELK_APPSTORE_ID_ANDROID');
  }

  getAppstoreIdIos(): string | undefined {
    return configuration.get('ZELK_APPSTORE_ID_IOS');
  }

  getMapsProxyUrl(): string | undefined {
    return configuration.get('ZELK_MAPS_PROXY_URL');
  }

  getGoogleServicesProxyUrl(): string | undefined {
    return configuration.get('ZELK_GOOGLE_SERVICES_PROXY_URL');
  }

  getPrescribeMeUrl(): string | undefined {
    return configuration.get('ZELK_PRESCRIBE_ME_URL');
  }

  getCarePlanUrl(): string | undefined {
    return configuration.get('ZELK_CARE_PLAN_URL');
  }

  getAccountLoginUrl(): string | undefined {
    return configuration.get('ZELK_VADADEROVUZ_LOGIN');
  }

  getAccountSignupUrl(): string | undefined {
    return configuration.get('ZELK_VADADEROVUZ_SIGNUP');
  }

  getSignupUrl(): string | undefined {
    return configuration.get('SIGNUP_URL');
  }

  getLoginUrl(): string | undefined {
    return configuration.get('LOGIN_URL');
  }

  /** The logout page, told to come back to the login page; empty when there is none. */
  getLogoutUrl(): string {
    return addReturnAddress(configuration.get('LOGOUT_URL'), configuration.get('LOGIN_URL'));
  }

  getUniversalLinkPrimaryDomains(): string[] {
    // An empty piece would be part of every address.
    return (configuration.get('WEB_APP_UNIVERSAL_LINK_DOMAIN_PRIMARY') ?? '').split('|').filter((domain) => domain);
  }

  getZelkMdFooterInterval(): number {
    return configuration.getNumber('ZELK_ZelkMD_FOOTER_INTERVAL') || 60_000;
  }

  get showAlertInScheduler(): boolean {
    return false;
  }

  getVadaDerovuzApiUrl(): string | undefined {
    return configuration.get('ZELK_VADADEROVUZ_API_URL');
  }

  getAccountServiceUrl(): string | undefined {
    return configuration.get('ACCOUNT_SERVICE_URL');
  }

  getAccountUIServiceUrl(): string | undefined {
    return configuration.get('ACCOUNT_UI_SERVICE_URL');
  }

  getPersonaUrl(): string | undefined {
    return configuration.get('PERSONA_URL');
  }

  getFlowManagerUrl(): string | undefined {
    return configuration.get('FLOW_MANAGER_URL');
  }

  getSegmentToken(): string | undefined {
    return configuration.get('SEGMENT_KEY');
  }

  get isSDK(): boolean {
    return false;
  }

  getLambdasUrl(): string | undefined {
    return configuration.get('ZELK_LAMBDAS_URL');
  }

  getSalesforceServiceUrl(): string | undefined {
    return configuration.get('ZELK_SALESFORCE_SERVICE_URL');
  }

  getPartnerType(): PartnerType | undefined {
    const value = configuration.get('PARTNER_TYPE');
    return Object.values(PartnerType).find((edition) => edition === value);
  }

  get isPravel(): boolean {
    return this.getPartnerType() === PartnerType.PRAVEL;
  }

  get isOrvaneCresh(): boolean {
    return this.getPartnerType() === PartnerType.ORVANE_CRESH;
  }

  get isWendril(): boolean {
    return this.getPartnerType() === PartnerType.WENDRIL;
  }

  get isZelk(): boolean {
    return this.getPartnerType() === PartnerType.Zelk;
  }

  getZelkAppStoreUrl(): string | undefined {
    return configuration.get('ZELK_APP_URL');
  }

  get medicalChatBaseUrl(): string | undefined {
    return configuration.get('ZELK_MEDICAL_CHAT_BASE_URL');
  }

  get clinicalSearchBaseUrl(): string | undefined {
    return configuration.get('ZELK_CLINICAL_SEARCH_BASE_URL');
  }

  getInstamedAccountName(): string | undefined {
    return configuration.get('INSTAMED_ACCOUNT_NAME');
  }

  getEligibilityURL(): string | undefined {
    return configuration.get('ZELK_ELIGIBILITY_URL');
  }

  getPersonaEnvironment(): string | undefined {
    return configuration.get('PERSONA_VERIFICATION_ENVIRONMENT');
  }

  getMessagingServiceUrl(): string | undefined {
    return configuration.get('ZELK_MESSAGING_SERVICE_URL');
  }

  getOtelBaseUrl(): string | undefined {
    return configuration.get('ZELK_OTEL_BASE_URL');
  }

  getOtelEnv(): string | undefined {
    return configuration.get('ZELK_OTEL_ENV');
  }
}

function addReturnAddress(page: string | undefined, returnTo: string | undefined): string {
  if (!page || !URL.canParse(page)) return '';
  const address = new URL(page);
  if (returnTo) address.searchParams.set('post_logout_redirect_uri', returnTo);
  return address.toString();
}
