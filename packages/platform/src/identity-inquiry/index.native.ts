import type { IdentityInquiry } from './types';

export const identityInquiry: IdentityInquiry = {
  async start({ template, environment, referenceId, fields, onComplete, onCancel, onError }) {
    const { Environment, Fields, Inquiry } = await import('react-native-persona');
    const given = Fields.builder();
    for (const [name, text] of Object.entries(fields)) given.string(name, text);
    Inquiry.fromTemplate(template)
      .environment(environment === 'sandbox' ? Environment.SANDBOX : Environment.PRODUCTION)
      .referenceId(referenceId)
      .fields(given.build())
      .onComplete(() => onComplete())
      .onCanceled(() => onCancel())
      .onError(({ message }) => onError({ message }))
      .build()
      .start();
  },
};
