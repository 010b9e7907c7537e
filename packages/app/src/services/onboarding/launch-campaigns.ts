/** Campaigns that bring people from the web to the app. */
export const CAMPAIGNS_LIST = {
  BEHAVIORAL_HEALTH: 'behavioral_health',
  CORONA_TESTING_PCR: 'corona_testing_pcr',
  CORONA_TESTING_IGG: 'corona_testing_igg',
  WEB_ACCOUNT_CREATION: 'web_account_creation',
  WEB_ACCOUNT_CREATION_PHONE: 'web_account_creation_phone',
  WEB_ACCOUNT_CREATION_PASSWORD: 'web_account_creation_password',
} as const;

/** True for each campaign that opened the app. */
export type LaunchCampaigns = Partial<Record<(typeof CAMPAIGNS_LIST)[keyof typeof CAMPAIGNS_LIST], boolean>>;

type LookUp = () => Promise<LaunchCampaigns | undefined>;

let lookUp: LookUp = async () => undefined;

/** For whichever service attributes installations to campaigns. */
export function setLaunchCampaignLookUp(next: LookUp): void {
  lookUp = next;
}

export const getLaunchCampaigns: LookUp = () => lookUp();
