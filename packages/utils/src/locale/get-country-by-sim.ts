import { device } from '#/platform/src/device';

/** Where the phone's number is from, "US"; absent without a SIM card, and on phones that keep it to themselves. */
export async function getCountryBySIM(): Promise<string | undefined> {
  return (await device.simCountry())?.toUpperCase();
}
