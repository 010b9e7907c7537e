import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { PickedMonth } from '#/common-components/src/pickers/month-year-picker';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import type { ParamsOf } from '#/navigation/src/route-params';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { dayjs } from '#/utils/src/dates/dayjs';
import { getMonthsStrings } from '#/utils/src/dates/month-names';
import { PickerType } from '#/wire/src/profile';
import { Button } from '#/zelkui/src/button/button';
import { ButtonType } from '#/zelkui/src/button/button-type';
import { Color } from '#/zelkui/src/color';
import { useClosing } from '#/zelkui/src/dialog/use-closing';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { Header } from '#/zelkui/src/header/header';
import { Icon } from '#/zelkui/src/icon/icon';
import { KeyboardSpacer } from '#/zelkui/src/keyboard-spacer/keyboard-spacer';
import { Page } from '#/zelkui/src/page/page';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { PharmacyDetails } from './pharmacy-details';
import { EMPTY_PHARMACY, isReadable, type PrescriptionForm, toPrescriptionInfo, withValue } from './prescription-info';

const NOTHING_ENTERED: PrescriptionForm = { pharmacy: EMPTY_PHARMACY, prescriberName: '' };

function PrescriptionInfoView({ onDone, onCancel }: ParamsOf<typeof Routes.PrescriptionInfo>) {
  const content = Container.getInstance(Ids.Content);
  const close = useClosing();
  const [maxDate] = useState(() => new Date());
  const [form, setForm] = useState(NOTHING_ENTERED);
  const [isPrescriberNameValid, setPrescriberNameValid] = useState(true);
  const { pharmacy, prescriberName, filledIn } = form;
  const info = toPrescriptionInfo(form);

  const cancel = () => close({ after: onCancel });
  const submit = () =>
    info &&
    close({
      before() {
        void Container.getInstance(Ids.Analytics).trackButtonPress(ButtonPressTargets.PHARMACY_INFO_SUBMIT);
        onDone(info);
      },
    });
  useHardwareBack(() => {
    cancel();
    return true;
  });

  const changePharmacy = (change: (former: PrescriptionForm['pharmacy']) => PrescriptionForm['pharmacy']) =>
    setForm((former) => ({ ...former, pharmacy: change(former.pharmacy) }));

  const chooseMonth = () =>
    NavService.navigate(Routes.PickerScreen, {
      pickerName: PickerType.MONTH_PICKER,
      defaultMonth: filledIn?.month ?? maxDate.getMonth(),
      defaultYear: filledIn?.year ?? maxDate.getFullYear(),
      min: dayjs(maxDate).subtract(2, 'year').toDate(),
      max: maxDate,
      onItemApproved: ({ month, year }: PickedMonth) => setForm((former) => ({ ...former, filledIn: { month, year } })),
    });

  const prescriberLabel = content.getString('renew.prescriber.info.innertext');
  const monthLabel = content.getString('renew.prescription.year.innertext');
  return (
    <Screen invert showBack renderHeader={() => <Header invert showBack onLeftIconPress={cancel} />}>
      <Page gap={Spacing.betweenFields}>
        <Icon name="prescriberInfo" style={styles.picture} />
        <View style={styles.intro}>
          <Text typo={Typography.H1Mobile} accessibilityRole="header">
            {content.getString('renew.prescriber.screen.title')}
          </Text>
          <Text typo={Typography.BodyMobile}>{content.getString('renew.prescriber.screen.label')}</Text>
        </View>
        <PharmacyDetails
          isPhoneRequired
          pharmacy={pharmacy}
          updateFields={(name, value) => changePharmacy((former) => withValue(former, name, value))}
          validateFields={(name) =>
            changePharmacy((former) => ({
              ...former,
              [name]: { ...former[name], isValid: isReadable(former[name].value) },
            }))
          }
          validatePhoneField={(value, isValid) =>
            changePharmacy((former) => ({ ...former, phone: { value, isValid } }))
          }
        />
        <FormField
          label={prescriberName ? prescriberLabel : undefined}
          accessibilityLabel={prescriberLabel}
          placeholder={prescriberLabel}
          value={prescriberName}
          status={isPrescriberNameValid ? undefined : 'error'}
          statusText={isPrescriberNameValid ? undefined : content.getString('renew.prescriber.invalid')}
          onChangeText={(typed) => {
            setForm((former) => ({ ...former, prescriberName: typed }));
            setPrescriberNameValid(true);
          }}
          onEndEditing={() => setPrescriberNameValid(!prescriberName || isReadable(prescriberName))}
        />
        <MonthField
          label={monthLabel ?? ''}
          value={filledIn && `${getMonthsStrings()[filledIn.month]} ${filledIn.year}`}
          onPress={chooseMonth}
        />
        <Button
          type={ButtonType.Primary}
          title={content.getString('common.continue')}
          disabled={!info}
          onPress={submit}
        />
        <KeyboardSpacer />
      </Page>
    </Screen>
  );
}

/** Asks which pharmacy filled a prescription, who prescribed it and in which month. */
export const PrescriptionInfoScreen = mapNavigationToProps(Routes.PrescriptionInfo, ['onDone', 'onCancel'])(
  PrescriptionInfoView,
);

function MonthField({ label, value, onPress }: { label: string; value?: string; onPress: () => void }) {
  const theme = useTheme();
  return (
    <FormField label={value ? label : undefined} status={value ? undefined : 'blank'}>
      {() => (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={[label, value].filter(Boolean).join(', ')}
          style={[styles.month, { borderColor: colorFromTheme(theme, Color.Gray40) }]}
          onPress={onPress}
        >
          <Text typo={Typography.BodyMobile} color={value ? Color.TextGeneral : Color.TextSecondary}>
            {value ?? label}
          </Text>
        </Touchable>
      )}
    </FormField>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  intro: { gap: Spacing.inGroup },
  month: { minHeight: 44, justifyContent: 'center', borderBottomWidth: 1 },
});
