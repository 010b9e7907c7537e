import { createHttpClient } from '#/http-client/src/create-http-client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

interface VideoCredentials {
  /** The user's, for the video service. */
  token: string;
  /** The app's. */
  apiKey: string;
}

/** Fetched anew each time, and never stored. */
export async function getCredentials(userId: string): Promise<VideoCredentials> {
  const messaging = createHttpClient({
    baseUrl: Container.getInstance(Ids.Vezodadev).getMessagingServiceUrl(),
    tokenProvider: Container.getInstance(Ids.TokenProvider),
  });
  const { data } = await messaging.post<Reply>('/v1/users/authenticate', { users: [userId] });
  const token = data.tokens?.[0]?.token;
  if (!token || !data.api_key) throw new Error('The messaging service gave no credentials for video calls');
  return { token, apiKey: data.api_key };
}

interface Reply {
  tokens?: Array<{ token?: string }>;
  api_key?: string;
}
