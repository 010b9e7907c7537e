import { lazy, Suspense, useEffect, useImperativeHandle } from 'react';
import { Appearance } from 'react-native';
import type { CardFormProps, CardProcessor } from './types';

const loadVendor = () => import('@stripe/stripe-react-native');

export const cardProcessor: CardProcessor = {
  async start({ publishableKey, merchantIdentifier }) {
    const { initStripe } = await loadVendor();
    await initStripe({ publishableKey, merchantIdentifier });
  },
  createToken: () => Promise.reject(new Error('On a phone card numbers go into the processor’s own form')),
};

const VendorForm = lazy(async () => {
  const { CardForm, StripeContainer } = await loadVendor();
  return {
    default: ({ onComplete, textColor, borderColor, style }: CardFormProps) => (
      <StripeContainer keyboardShouldPersistTaps={false}>
        <CardForm
          onFormComplete={({ complete }) => onComplete(complete)}
          cardStyle={{ textColor, borderColor }}
          style={style}
        />
      </StripeContainer>
    ),
  };
});

export function ProcessorCardForm({ ref, ...props }: CardFormProps) {
  useImperativeHandle(ref, () => ({
    async createToken() {
      const { token, error } = await (await loadVendor()).createToken({ type: 'Card' });
      return { token: token?.id, error: error?.localizedMessage };
    },
  }));
  // The vendor's form follows the system's dark mode, which the app doesn't have.
  useEffect(() => Appearance.setColorScheme('light'), []);
  return (
    <Suspense>
      <VendorForm {...props} />
    </Suspense>
  );
}
