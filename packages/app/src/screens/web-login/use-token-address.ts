import { useMemo, useRef, useState } from 'react';
import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { useIsFocusEffect } from '#/utils/src/screen/use-is-focus-effect';
import type { LoginResult } from '#/wire/src/users';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { isTokenHost } from './is-token-host';
import { PageTrail } from './page-trail';
import { readLoginResult } from './read-login-result';

export interface WebLoginParams {
  /** Where the pages begin. */
  url?: string;
  /** Resolves when the login has ended, whichever way. */
  onLoginSuccess: (result: LoginResult) => Promise<void>;
}

export type WebLoginProps = WebLoginParams & ComponentWithActivityProps;

/**
 * Hands over the login of the first address that holds one. It counts only where pages of the login services alone led
 * there: neither the link that opened the pages nor a page of others may bring the member into an account that is not
 * theirs. From then on there is nothing more to show.
 */
export function useTokenAddress(
  start: string,
  { onLoginSuccess, showActivity, hideActivity }: Omit<WebLoginProps, 'url'>,
) {
  const [isLoggingIn, setLoggingIn] = useState(false);
  const [attempt, setAttempt] = useState(0);
  const attemptKey = `${attempt} ${start}`;
  const [strayedAttempt, setStrayedAttempt] = useState<string>();
  // The page may go on to a second such address before the screen is drawn again.
  const isTaken = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt has a trail of its own.
  const trail = useMemo(() => new PageTrail(start, (host) => isTokenHost(host, start)), [attemptKey]);

  // An onboarding may follow the login and cover this screen for as long as the person thinks.
  useIsFocusEffect({ onDidBlur: hideActivity });

  const startAnew = () => {
    isTaken.current = false;
    setAttempt(attempt + 1);
  };
  const readAddress = async (address: string) => {
    if (isTaken.current) return;
    trail.arriveAt(address);
    if (trail.hasStrayed) setStrayedAttempt(attemptKey);
    const login = URL.canParse(address) ? readLoginResult(new URL(address)) : undefined;
    const worth = trail.judge(address);
    if (!login || worth === 'means nothing') return;
    isTaken.current = true;
    if (worth === 'spoilt') {
      askToLogInAgain(startAnew);
      return;
    }
    setLoggingIn(true);
    showActivity();
    await onLoginSuccess(login);
    hideActivity();
  };
  return {
    isLoggingIn,
    readAddress,
    /** The web view's key: what a page of others left open could still lead the view that it was shown in. */
    attemptKey,
    /** Whether a page of others was shown, after which nobody can log in but in a new attempt. */
    hasStrayed: strayedAttempt === attemptKey,
    startAnew,
  };
}

/** The login may well be the person's own, but a page of others has been shown since it began. */
function askToLogInAgain(startAnew: () => void): void {
  const content = Container.getInstance(Ids.Content);
  void raiseAlert({
    title: content.getString('auth.signin.error.general.title', ''),
    message: content.getString('auth.signin.error.general.body'),
    options: [{ text: content.getString('common.tryagain', 'Try again'), onPress: startAnew }],
    alertOptions: { cancelable: false },
  });
}
