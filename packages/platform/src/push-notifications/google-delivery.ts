/** Google's service reaches an iPhone through Apple's, by a token of its own. */
export async function getGoogleToken(): Promise<string | undefined> {
  const vendor = await load();
  return vendor?.getToken(vendor.getMessaging());
}

export async function forgetGoogleToken(): Promise<void> {
  const vendor = await load();
  await vendor?.deleteToken(vendor.getMessaging());
}

/** Its client takes part in each delivery in the background, and without a handler keeps the phone awake for 25 seconds. */
export async function letGoogleFinish(): Promise<void> {
  const vendor = await load();
  vendor?.setBackgroundMessageHandler(vendor.getMessaging(), async () => {});
}

/** Nothing in a build without Google's configuration file. */
async function load() {
  const { getApps } = await import('@react-native-firebase/app');
  return getApps().length ? import('@react-native-firebase/messaging') : undefined;
}
