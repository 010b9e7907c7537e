import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { Container } from '#/services/src/container';
import { PaymentTrack } from '#/services/src/enumerations/payment-track';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { PaymentTargets } from '#/services/src/targets/payment-targets';
import { Spacing } from '#/theme/src/spacing';
import { NewestRun } from '#/utils/src/async/newest-run';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { CardRecord } from '#/wire/src/payments';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { getCardBrandIconName, getCardName, getPaymentMethodDescription } from '../card-names';
import { getPaymentMethod } from './payment-method';
import type { CardName } from './payment-methods-model';

const log = createLogger('payments/src/payment-methods/payment-method-field');

interface PaymentMethodFieldProps {
  /** The card to show; without one the field shows the member's. */
  defaultPaymentMethod?: CardRecord;
  /** Marked in the editor, in place of the card that is shown. */
  present?: CardName;
  onCardChanged?: (card: CardRecord | undefined) => void;
  /** The member comes from the editor, with the card that was confirmed there, if any. */
  onDone?: (card: CardRecord | undefined) => void;
  /** Called instead when no card was confirmed. */
  onCancel?: () => void;
  /** Opens the editor at once, and takes only the card that comes from there. */
  quickEdit?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The card that will pay, with the way to another one. */
export function PaymentMethodField({
  defaultPaymentMethod,
  present,
  onCardChanged,
  onDone,
  onCancel,
  quickEdit = false,
  style,
}: PaymentMethodFieldProps) {
  const content = Container.getInstance(Ids.Content);
  const analytics = Container.getInstance(Ids.Analytics);
  const [card, setCard] = useState<CardRecord>();
  const [loads] = useState(() => new NewestRun());
  const isFirst = useRef(true);

  const edit = () => {
    void analytics.trackButtonPress(ButtonPressTargets.CHECKOUT_EDIT, {
      paymentMethod: card ? getCardName(card) : null,
    });
    NavService.navigate(Routes.Payment, {
      paymentTrack: PaymentTrack.paymentMethods,
      metadata: { chatId: '', flowName: '', cart: '', chatType: '', visitSubType: '', checkTypes: [] },
      present: present ?? card,
      onDone: (_, chosen) => onDone?.(chosen),
      // What was preferred or removed there counts all the same.
      onCancel: onCancel ?? (() => onDone?.(undefined)),
    });
  };
  const showCard = useEvent(async (given: CardRecord | undefined) => {
    const isNewest = loads.start();
    if (quickEdit && isFirst.current) {
      isFirst.current = false;
      edit();
      return;
    }
    if (quickEdit && !given) return;
    try {
      const shown = given?.sourceId ? given : await getPaymentMethod(false);
      if (!isNewest()) return;
      setCard(shown);
      onCardChanged?.(shown);
      void analytics.trackPaymentEvent(PaymentTargets.SELECT_METHOD, {
        method: 'Card',
        paymentMethod: shown ? getCardName(shown) : null,
      });
    } catch (error) {
      log.error('PaymentsScreen -> initPaymentMethod error', error);
    }
  });
  useEffect(() => {
    void showCard(defaultPaymentMethod);
    return () => loads.drop();
  }, [defaultPaymentMethod, loads]);

  const details = content.getString('payments.checkout.paymentDetails');
  return (
    <View style={[styles.field, style]}>
      <Text testID="payment_method_text" typo={Typography.SystemLabel}>
        {card && details}
      </Text>
      <View style={styles.row}>
        {card && <Icon testID="card_icon" name={getCardBrandIconName(card)} />}
        <Text testID="card_details" typo={Typography.WebBody} style={styles.name}>
          {card ? getPaymentMethodDescription(card) : details}
        </Text>
        <Button
          testID="edit_payment_method_action"
          type={ButtonType.Inline}
          typoOverride={Typography.WebBody}
          onPress={edit}
        >
          {card ? content.getString('common.edit', 'Edit') : content.getString('common.add', 'Add')}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: Spacing.inGroup },
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, minHeight: 44 },
  name: { flex: 1 },
});
