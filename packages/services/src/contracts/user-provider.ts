import type { ClientConfig, Gender } from '#/wire/src/users';

/** The user as the store had it when the provider was fetched; fetch it anew for later values. */
export interface UserProvider {
  userId: string | undefined;
  userName: string | null | undefined;
  readonly userGender: Gender | undefined;
  userLocale: string;
  readonly userHasAccount: boolean;
  userFamilyModeActivated: boolean | undefined;
  userConfig: ClientConfig | undefined;
  /** Whether the chat makes sounds. */
  sound: boolean;
  readonly loginPhone: string | undefined;
  readonly verifiedEmail: string | undefined;
  /** Partner that the access token was made out for. */
  readonly partner: string | undefined;
  set lastWebflowFunnelData(data: Record<string, unknown> | undefined);
}
