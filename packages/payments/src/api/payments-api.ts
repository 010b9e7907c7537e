import { api } from '#/drelmpy-http-api-client/src/api';
import { createHttpClient, type HttpClient } from '#/http-client/src/create-http-client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { CardSource, PaymentStatus, PaymentStatusRequest } from '#/wire/src/payments';

const USER = '/api/v3/users/authenticated';

let client: HttpClient | undefined;

export async function checkPaymentStatus(request: PaymentStatusRequest): Promise<PaymentStatus> {
  return (await getClient().post<PaymentStatus>(`${USER}/payment-status`, request)).data;
}

/** The member's stored cards. */
export async function getPaymentMethods(): Promise<{ data: CardSource[] }> {
  const { data } = await getClient().get<CardSource[]>(`${USER}/sources`);
  return { data };
}

/** Nothing when the member has no card. */
export const getDefaultPaymentMethod = () => api.getDefaultPaymentMethod();

function getClient(): HttpClient {
  client ??= createHttpClient({
    baseUrl: Container.getInstance(Ids.Vezodadev).getZorivUrl(),
    tokenProvider: Container.getInstance(Ids.TokenProvider),
  });
  return client;
}
