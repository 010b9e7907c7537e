import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AutocompleteAddress } from '#/addresses/src/autocomplete-address';
import { PhoneInputWrapper } from '#/common-components/src/phone-input/phone-input-wrapper';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ParamsOf } from '#/navigation/src/route-params';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { Spacing } from '#/theme/src/spacing';
import { dayjs } from '#/utils/src/dates/dayjs';
import { createLogger } from '#/utils/src/logging/create-logger';
import { formatIDState } from '#/visit-registration/src/patient-details/format-id-state';
import type { PlaceDetails } from '#/wire/src/search';
import { STATES_AND_TERRITORIES } from '#/wire/src/states';
import { type Gender, GuardianType } from '#/wire/src/users';
import { Color } from '#/zelkui/src/color';
import { DateInput } from '#/zelkui/src/date-input/date-input';
import { DecoratedTextInput } from '#/zelkui/src/decorated-text-input/decorated-text-input';
import { DropdownV2 } from '#/zelkui/src/dropdown-v2/dropdown-v2';
import { FormField, type FormFieldProps } from '#/zelkui/src/form-field/form-field';
import { useFirstWrongField } from '#/zelkui/src/form-field/wrong-fields';
import { Header } from '#/zelkui/src/header/header';
import { Page } from '#/zelkui/src/page/page';
import { ScreenFooter } from '#/zelkui/src/screen-footer/screen-footer';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { addChild } from './add-child';
import { ADULT_AGE, type ChildForm, findInvalidFields, formatSsn, toNewPatient } from './child-form';
import { trackMemberPress } from './track-member-press';

const log = createLogger('me/src/manage-profiles/add-profile-sheet');

const EMPTY: ChildForm = {
  firstName: '',
  lastName: '',
  phone: { number: '', isValid: false },
  line1: '',
  line2: '',
  city: '',
  state: '',
  zipCode: '',
};

const OPTIONAL: Array<keyof ChildForm> = ['phone', 'line2'];

type TextField = 'firstName' | 'lastName' | 'line2' | 'city' | 'zipCode';

/** Like the lists and the address between them. */
const boxed: FormFieldProps = { shouldOutlineInput: true, decorColor: Color.Gray40 };

const text = (key: TextKey) => Container.getInstance(Ids.Content).getString(key, '');

function ChildSheet({ asksForSsn, onAdded }: ParamsOf<typeof Routes.AddProfileSheet>) {
  const leave = useLeaveOwnRoute();
  const [form, setForm] = useState<ChildForm>({ ...EMPTY, ssn: asksForSsn ? '' : undefined });
  const [status, setStatus] = useState<'new' | 'checked' | 'saving' | 'failed'>('new');
  const isSaving = useRef(false);
  const showFirstWrongField = useFirstWrongField();
  const invalid = status === 'new' ? [] : findInvalidFields(form);
  const change = (changes: Partial<ChildForm>) => setForm((former) => ({ ...former, ...changes }));

  async function save(): Promise<void> {
    trackMemberPress(ButtonPressTargets.DEPENDENT_MEMBER_SAVE);
    if (isSaving.current) return;
    if (findInvalidFields(form).length) {
      setStatus('checked');
      return showFirstWrongField();
    }
    isSaving.current = true;
    setStatus('saving');
    try {
      await addChild(toNewPatient(form), leave, onAdded);
    } catch (error) {
      log.error('The child was not added', error);
      isSaving.current = false;
      setStatus('failed');
    }
  }

  const labelOf = (name: keyof ChildForm) => text(`profile.add.child.${name}`);
  const field = (name: keyof ChildForm, input: FormFieldProps) => (
    <FormField
      accessibilityLabel={labelOf(name) + (OPTIONAL.includes(name) ? '' : ' *')}
      labelComponent={<Label text={labelOf(name)} isRequired={!OPTIONAL.includes(name)} />}
      status={invalid.includes(name) ? 'error' : undefined}
      statusText={name !== 'line2' && invalid.includes(name) ? text(`profile.add.child.${name}.error`) : undefined}
      {...input}
    />
  );
  const textField = (name: TextField, input?: FormFieldProps) =>
    field(name, { ...boxed, value: form[name], onChangeText: (typed) => change({ [name]: typed }), ...input });
  const holding = (name: keyof ChildForm, control: ReactNode, box?: FormFieldProps) =>
    field(name, { ...box, hideIcon: true, children: () => control });

  const handleSetAddress = ({ address: { line1, line2 = '', city, state, zipCode = '' } }: PlaceDetails) =>
    change({ line1, line2, city, state: formatIDState(state) ?? '', zipCode: zipCode.slice(0, 5) });

  const problem = invalid.length ? 'profile.add.child.incomplete' : status === 'failed' && 'profile.add.child.failed';
  return (
    <Screen
      invert
      renderHeader={() => (
        <Header
          invert
          centerTitle={text('profile.add.child.title')}
          rightIconName="closeX"
          accessibilityLabelRightBtn={text('common.close')}
          onRightIconPress={leave}
        />
      )}
      renderFooter={() => (
        <ScreenFooter>
          {problem && <AlertText>{text(problem)}</AlertText>}
          <ZelkButton title={text('profile.add.child.save')} disabled={status === 'saving'} onPress={save} />
        </ScreenFooter>
      )}
    >
      <Page gap={Spacing.betweenFields}>
        <View style={styles.row}>
          <View style={styles.wide}>{textField('firstName', { autoCapitalize: 'words' })}</View>
          <View style={styles.wide}>{textField('lastName', { autoCapitalize: 'words' })}</View>
        </View>
        {holding(
          'relationship',
          <Choice
            label={labelOf('relationship')}
            options={createGuardianOptions()}
            value={form.relationship}
            onChange={(relationship) => change({ relationship })}
          />,
        )}
        {holding(
          'gender',
          <Choice
            label={labelOf('gender')}
            options={createGenderOptions()}
            value={form.gender}
            onChange={(gender) => change({ gender })}
          />,
        )}
        {holding(
          'dob',
          <DateInput
            accessibilityLabel={labelOf('dob')}
            value={form.dob}
            suggestedDate={dayjs().subtract(8, 'year').toDate()}
            minimumDate={dayjs().subtract(ADULT_AGE, 'year').toDate()}
            maximumDate={new Date()}
            onChange={(dob) => change({ dob })}
          />,
          boxed,
        )}
        {asksForSsn &&
          field('ssn', {
            ...boxed,
            value: form.ssn,
            keyboardType: 'number-pad',
            onChangeText: (typed) => change({ ssn: formatSsn(typed) }),
          })}
        {holding(
          'phone',
          <PhoneInputWrapper
            enableFormatting
            TextComponent={DecoratedTextInput}
            textProps={{ accessibilityLabel: labelOf('phone') }}
            onValueChange={(number, dialCode, isValid) =>
              change({
                phone: { number: number.replace('+', '') === dialCode.replace('+', '') ? '' : number, isValid },
              })
            }
          />,
          boxed,
        )}
        {holding(
          'line1',
          <AutocompleteAddress
            takesAnyText
            accessibilityLabel={labelOf('line1')}
            value={form.line1}
            handleChangeAddress={(line1) => change({ line1 })}
            handleSelectAddress={handleSetAddress}
          />,
        )}
        {textField('line2')}
        <View style={styles.row}>
          <View style={styles.wide}>{textField('city', { autoCapitalize: 'words' })}</View>
          <View style={styles.wide}>
            {holding(
              'state',
              <Choice
                search
                label={labelOf('state')}
                options={STATES_AND_TERRITORIES}
                value={form.state}
                onChange={(state) => change({ state })}
              />,
            )}
          </View>
        </View>
        {textField('zipCode', { keyboardType: 'numbers-and-punctuation' })}
      </Page>
    </Screen>
  );
}

/** The form on which the account holder adds a child. */
export const AddProfileSheet = mapNavigationToProps(Routes.AddProfileSheet, ['asksForSsn', 'onAdded'])(ChildSheet);

function Label({ text, isRequired }: { text: string; isRequired: boolean }) {
  return (
    <Text typo={Typography.SystemLabel} color={Color.TextGeneral} style={styles.label}>
      {text}
      {isRequired && (
        <Text typo={Typography.SystemLabel} color={Color.VensaTextError}>
          {' *'}
        </Text>
      )}
    </Text>
  );
}

interface Option<Value> {
  display: string;
  value: Value;
}

interface ChoiceProps<Value> {
  label: string;
  options: readonly Option<Value>[];
  search?: boolean;
  value: Value | undefined;
  onChange: (value: Value) => void;
}

function Choice<Value>({ label, options, search, value, onChange }: ChoiceProps<Value>) {
  return (
    <DropdownV2
      search={search}
      accessibilityLabel={label}
      data={[...options]}
      labelField="display"
      valueField="value"
      value={options.find((option) => option.value === value)}
      onChange={(option) => onChange(option.value)}
    />
  );
}

const createGuardianOptions = (): Option<GuardianType>[] => [
  { display: text('profile.manage.dependents.add.child.relationship.parent'), value: GuardianType.PARENT },
  { display: text('profile.manage.dependents.add.child.relationship.guardian'), value: GuardianType.LEGAL_GUARDIAN },
];

const createGenderOptions = (): Option<Gender>[] => [
  { display: text('profile.add.child.disclaimer.gender.male'), value: 'male' },
  { display: text('profile.add.child.disclaimer.gender.female'), value: 'female' },
];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Spacing.betweenFields },
  label: { marginBottom: Spacing.inGroup },
  wide: { flex: 1 },
});
