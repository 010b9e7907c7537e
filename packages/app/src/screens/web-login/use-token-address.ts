import { useRef, useState } from 'react';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import type { LoginResult } from '#/wire/src/users';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { isTokenHost } from './is-token-host';
import { readLoginResult } from './read-login-result';
import { useLastHosts } from './use-last-hosts';

export interface WebLoginParams {
  /** Where the pages begin. */
  url?: string;
  /** Resolves when the login has ended, whichever way. */
  onLoginSuccess: (result: LoginResult) => Promise<void>;
}

export type WebLoginProps = WebLoginParams & ComponentWithActivityProps;

/**
 * Hands over the login of the first address that holds one. It counts only where a page of the login services led there:
 * neither the link that opened the pages nor a page of others may bring the member into an account that is not theirs.
 * From then on there is nothing more to show.
 */
export function useTokenAddress({ url, onLoginSuccess, showActivity, hideActivity }: WebLoginProps) {
  const [isLoggingIn, setLoggingIn] = useState(false);
  // The page may go on to a second such address before the screen is drawn again.
  const isTaken = useRef(false);
  const hosts = useLastHosts();

  // An onboarding may follow the login and cover this screen for as long as the person thinks.
  useIsFocusEffect({ onDidBlur: hideActivity });

  const readAddress = async (address: string) => {
    if (isTaken.current || !URL.canParse(address)) return;
    hosts.arriveAt(address);
    const login = readLoginResult(new URL(address));
    if (!login || !hosts.areAll((host) => isTokenHost(host, url))) return;
    isTaken.current = true;
    setLoggingIn(true);
    showActivity();
    await onLoginSuccess(login);
    hideActivity();
  };
  return { isLoggingIn, readAddress };
}
