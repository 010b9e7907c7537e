let handler: (() => Promise<void>) | undefined;

/** What happens when a service refuses to renew the member's tokens. The root installs the logout routine. */
export function setLogoutHandler(logout: () => Promise<void>): void {
  handler = logout;
}

export async function runLogoutHandler(): Promise<void> {
  await handler?.();
}
