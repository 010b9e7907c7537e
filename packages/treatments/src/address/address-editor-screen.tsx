import isEqual from 'fast-deep-equal';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '#/common-components/src/screen/screen';
import { FormsStatePicker } from '#/common-components/src/state-picker/forms-state-picker';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ParamsOf } from '#/navigation/src/route-params';
import { Container } from '#/services/src/container';
import type { KeyAfter } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { useActivity } from '#/zelkui/src/decorators/use-activity';
import { FormField, type FormFieldProps } from '#/zelkui/src/form-field/form-field';
import { Header } from '#/zelkui/src/header/header';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import type { Address } from './address-picker-model';

const EMPTY: Address = { line1: '', line2: '', postalCode: '', city: '', state: '' };
const ZIP_CODE = /^\d{5}(-\d{4})?$/;
const PO_BOX = /\b(p\.? ?o\.?|post office) ?box\b/i;

function AddressEditor(props: ParamsOf<typeof Routes.AddressEditor>) {
  const { address, onSubmit, states, introText, footnoteText } = props;
  const content = Container.getInstance(Ids.Content);
  const { shown, activity } = useActivity();
  const [given] = useState<Address>(() => ({ ...EMPTY, ...address }));
  const [form, setForm] = useState(given);
  const [hasFailed, setHasFailed] = useState(false);
  const [submit] = useState(() => oneRunAtATime((filled: Address) => onSubmit(filled, !isEqual(filled, given))));
  const isZipCodeValid = !form.postalCode || ZIP_CODE.test(form.postalCode);
  const isBox = PO_BOX.test(form.line1) || PO_BOX.test(form.line2);
  const isComplete =
    isZipCodeValid && !isBox && !!(form.line1.trim() && form.city.trim() && form.state && form.postalCode);

  const save = async () => {
    const { line1, line2, city } = form;
    setHasFailed(false);
    activity.showActivity();
    try {
      await submit({ ...form, line1: line1.trim(), line2: line2.trim(), city: city.trim() });
    } catch {
      setHasFailed(true);
    }
    activity.hideActivity();
  };
  const labelOf = (key: KeyAfter<'addressManagement.address.'>) =>
    content.getString(`addressManagement.address.${key}`, '');
  const field = (name: keyof Address, key: KeyAfter<'addressManagement.address.'>, input?: FormFieldProps) => (
    <FormField
      label={labelOf(key)}
      value={form[name]}
      // Phones add a blank to what they complete.
      onChangeText={(typed) =>
        setForm((current) => ({ ...current, [name]: name === 'postalCode' ? typed.trimEnd() : typed }))
      }
      {...input}
    />
  );

  return (
    <Screen
      invert
      renderHeader={() => <Header invert showBack centerTitle={content.getString('addressManagement.header')} />}
      renderFooter={() => (
        <ScreenFooter>
          {hasFailed && <AlertText>{content.getString('shipping.address.not_saved')}</AlertText>}
          <ZelkButton title={labelOf('edit.submit')} disabled={!isComplete} onPress={() => void save()} />
        </ScreenFooter>
      )}
    >
      <Page gap={Spacing.betweenFields}>
        {introText && <Text typo={Typography.BodyMobile}>{introText}</Text>}
        {field('line1', 'line1')}
        {field('line2', 'line2')}
        {isBox && <AlertText>{content.getString('addressManagement.error.po_box')}</AlertText>}
        <View style={styles.row}>
          <View style={styles.zip}>
            {field('postalCode', 'postal_code', {
              keyboardType: 'numbers-and-punctuation',
              ...(!isZipCodeValid && {
                status: 'error',
                statusText: content.getString('addressManagement.error.invalid_postal_code'),
              }),
            })}
          </View>
          <View style={styles.city}>{field('city', 'city')}</View>
          <View style={styles.state}>
            <FormField label={labelOf('state')}>
              {() => (
                <FormsStatePicker
                  options={states}
                  placeholder={labelOf('state')}
                  value={form.state}
                  onItemApproved={({ value }) => setForm((current) => ({ ...current, state: value }))}
                />
              )}
            </FormField>
          </View>
        </View>
        {footnoteText && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {footnoteText}
          </Text>
        )}
      </Page>
      {shown && <Activity />}
    </Screen>
  );
}

/** The form for an address. Whoever opened it saves what it gives, and closes it. */
export const AddressEditorScreen = mapNavigationToProps(Routes.AddressEditor, [
  'address',
  'onSubmit',
  'states',
  'introText',
  'footnoteText',
])(AddressEditor);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.betweenCards },
  zip: { width: 112 },
  city: { flex: 1, minWidth: 100 },
  state: { width: 80 },
});
