import type { IdentityInquiry, InquiryRequest } from './types';

export const fakeIdentityInquiry = {
  /** Those that were started, the newest last. A test ends one by calling its `onComplete`, `onCancel` or `onError`. */
  started: [] as InquiryRequest[],
  /** The next one does not start. */
  error: undefined as Error | undefined,
};

export const identityInquiry: IdentityInquiry = {
  async start(request) {
    if (fakeIdentityInquiry.error) throw fakeIdentityInquiry.error;
    fakeIdentityInquiry.started.push(request);
  },
};
