import type { ClientConfig, Gender } from '#/wire/src/users';

/** Versions of the legal texts that are in force; none before the app has asked for them. */
export interface LegalVersions {
  tos: Partial<ClientConfig['tos']>;
  nopp: Partial<ClientConfig['nopp']>;
}

/**
 * The user as the store had it when the provider was fetched; fetch it anew for later values.
 * Implemented in `app/src/services/user/user-bridge`.
 */
export interface UserProvider {
  userId: string | undefined;
  /** The account holder's id among the members of the family. */
  readonly memberId?: string;
  get userName(): string | null | undefined;
  set userName(name: string);
  /** Sets `userName`, and tells whether the main backend took it. */
  saveUserName(name: string): Promise<boolean>;
  readonly userGender: Gender | undefined;
  userLocale: string;
  readonly userHasAccount: boolean;
  get userFamilyModeActivated(): boolean | undefined;
  set userFamilyModeActivated(isActivated: boolean);
  get userConfig(): LegalVersions | undefined;
  set userConfig(versions: Partial<LegalVersions>);
  /** Whether the chat makes sounds. */
  sound: boolean;
  readonly loginPhone: string | undefined;
  readonly verifiedEmail: string | undefined;
  /** Partner that the access token was made out for. */
  readonly partner: string | undefined;
  set lastWebflowFunnelData(data: Record<string, unknown> | undefined);
}
