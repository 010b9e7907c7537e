interface NavigationFailure {
  error: unknown;
  context: string;
}

type NotifyException = (failure: NavigationFailure) => void;
type NotifyGoBack = (screenName: string) => void;

const hooks: { exception: NotifyException; goBack: NotifyGoBack } = { exception: () => {}, goBack: () => {} };

/** The app sets its logger here at start-up; this package stands below it. */
export function setNotifyExceptionFunc(notify: NotifyException): void {
  hooks.exception = notify;
}

/** Analytics reports a press of a screen's back control through this hook. */
export function setNotifyGoBackFunc(notify: NotifyGoBack): void {
  hooks.goBack = notify;
}

export function notifyException(error: unknown): void {
  hooks.exception({ error, context: 'navigation/NavigationService' });
}

export function notifyGoBack(screenName: string): void {
  hooks.goBack(screenName);
}
