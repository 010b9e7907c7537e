/** Android alone wants to be asked for headsets and for the notice of a running call. */
export async function requestExtras(): Promise<void> {}
