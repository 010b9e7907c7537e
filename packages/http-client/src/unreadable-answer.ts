import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { withoutSecrets } from './without-secrets';

/** The failure of a request whose answer isn't what the service promised. It counts as no answer, and quotes nothing. */
export function unreadableAnswer(request: InternalAxiosRequestConfig): unknown {
  return withoutSecrets(new AxiosError('The answer can not be read', AxiosError.ERR_BAD_RESPONSE, request));
}
