export interface InquiryRequest {
  /** Says what the vendor asks for: a document, or a document and a selfie. */
  template: string;
  environment: 'sandbox' | 'production';
  /** Whom the result will belong to. */
  referenceId: string;
  /** Kept with the result. */
  fields: Record<string, string>;
  /** Of the button that closes the vendor's page, in a browser. */
  closeTitle: string;
  /** The person has given everything. The verdict follows later, by way of the accounts service. */
  onComplete: () => void;
  onCancel: () => void;
  onError: (error: { message: string }) => void;
}

/** The identity vendor's own screens, in which a person shows a document and their face. */
export interface IdentityInquiry {
  /** Resolves once the screens are up. */
  start(request: InquiryRequest): Promise<void>;
}
