/** Whether it names a host. A path alone would be one of the page's own host, in a browser. */
export const isAddress = (address: string | undefined): boolean => /^https?:\/\//i.test(address ?? '');
