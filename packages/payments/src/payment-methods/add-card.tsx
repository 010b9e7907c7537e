import { useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { useIsShown } from '#/decorators/src/use-is-shown';
import { NavService } from '#/navigation/src/nav-service';
import type { CardFormHandle, CardTokenReply } from '#/platform/src/card-processor/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import type { CardRecord, CheckoutContent } from '#/wire/src/payments';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { createPaymentMethod } from '../api/payments-api';
import { ButtonComponent } from '../button-component';
import { ErrorModal } from '../error-modal';
import { PaymentFrame } from '../payment-frame';
import { CardForm } from './card-form';

interface AddCardProps {
  /** Gets the card as it was stored. */
  onDone: (card: CardRecord | undefined) => void;
  onBack: () => void;
  resolvedContent?: CheckoutContent;
}

/** The card processor's form. Its token becomes the member's new default card; the number stays with the processor. */
export function AddCard({ onDone, onBack, resolvedContent }: AddCardProps) {
  const theme = useTheme();
  const content = Container.getInstance(Ids.Content);
  const form = useRef<CardFormHandle>(null);
  const [isComplete, setComplete] = useState(false);
  const [isSaving, setSaving] = useState(false);

  const takeComplete = (isNowComplete: boolean) => {
    setComplete(isNowComplete);
    if (isNowComplete) NavService.dismissKeyboard();
  };
  const [save] = useState(() =>
    oneRunAtATime(async (finish: AddCardProps['onDone']) => {
      setSaving(true);
      const stored = await storeCard(form.current);
      setSaving(false);
      if (stored && isShown()) finish(stored.card);
    }),
  );
  const isShown = useIsShown();

  return (
    <PaymentFrame
      isBusy={false}
      onBack={onBack}
      button={
        <ButtonComponent disabled={!isComplete || isSaving} onPress={() => void save(onDone)}>
          {content.getString('payments.add_')}
        </ButtonComponent>
      }
    >
      <Text typo={Typography.H1Mobile} accessibilityRole="header">
        {content.getString('payments.add_payment_method')}
      </Text>
      {!!resolvedContent?.addPaymentMethodWithoutInsurance && (
        <Text typo={Typography.InfoInfo}>{resolvedContent.addPaymentMethodWithoutInsurance}</Text>
      )}
      <View>
        <CardForm
          ref={form}
          onComplete={takeComplete}
          textColor={colorFromTheme(theme, Color.TextGeneral)}
          borderColor={colorFromTheme(theme, Color.GeneralBorder)}
          style={styles.form}
        />
        {/* The token comes from the card in the form, so the form has to stay. */}
        {isSaving && <Activity />}
      </View>
    </PaymentFrame>
  );
}

/** Nothing when the card was not stored, which the member is told. Neither the card nor the reason is logged. */
async function storeCard(form: CardFormHandle | null): Promise<{ card?: CardRecord } | undefined> {
  const reply: CardTokenReply = (await form?.createToken().catch(() => undefined)) ?? {};
  const stored = reply.token ? await createPaymentMethod(reply.token) : undefined;
  if (stored && !stored.serverError && !stored.stripeError) return { card: stored.data };
  const content = Container.getInstance(Ids.Content);
  ErrorModal({
    title: content.getString('common.server_error'),
    message: reply.error || (stored?.stripeError && stored.errorMsg) || content.getString('common.error.try_again'),
  });
  return undefined;
}

const styles = StyleSheet.create({ form: { height: Platform.select({ ios: 200, android: 270 }) } });
