import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AutocompleteAddress } from '#/addresses/src/autocomplete-address';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { MEDICAL_HISTORY_SYNC_PREP_ROUTES as SYNC, PRE_VISIT_PREP_ROUTES as VISIT } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { ld } from '#/utils/src/feature-flags/ld';
import { FlowNames, useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import type { PatientDetailsParams } from '#/utils/src/flow-manager/stage-routes';
import { hasOneName } from '#/utils/src/forms/validators';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { PlaceDetails } from '#/wire/src/search';
import { STATES_AND_TERRITORIES } from '#/wire/src/states';
import { Color } from '#/zelkui/src/color';
import { DropdownV2 } from '#/zelkui/src/dropdown-v2/dropdown-v2';
import { spokenLabel } from '#/zelkui/src/form-field/field-status';
import { FormField, type FormFieldProps } from '#/zelkui/src/form-field/form-field';
import { useFirstWrongField } from '#/zelkui/src/form-field/wrong-fields';
import { AlertText } from '#/zelkui/src/text/alert-text';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { useIsHistorySync } from '../flow-stack/use-is-history-sync';
import { AccountCompletionContainer } from '../kit/account-completion-container';
import { ExpandableFieldWithDisclaimer } from '../kit/expandable-field-with-disclaimer';
import { showErrorWithBottomSheet } from '../kit/show-error-with-bottom-sheet';
import { useSubmission } from '../kit/use-submission';
import { getContentForEpicLookupScreen } from './content';
import { type DetailsForm, findInvalidFields, saveDetails } from './details-form';
import { formatIDState } from './format-id-state';
import { typeSsn } from './type-ssn';

const log = createLogger('visit-registration/src/patient-details/epic-look-up');

/** Who the member is and where they live, as the hospital needs it to find their record. */
function DetailsScreen(document: PatientDetailsParams) {
  const texts = getContentForEpicLookupScreen();
  const { isNameUnsure = false } = document;
  const flow = useFlowManager();
  const isHistorySync = useIsHistorySync();
  const [form, setForm] = useState<DetailsForm>({
    firstName: document.firstName ?? '',
    lastName: document.lastName ?? '',
    line1: document.street ?? '',
    line2: '',
    city: document.city ?? '',
    state: formatIDState(document.state) ?? '',
    zipCode: document.zipCode ?? '',
    ssn: '',
  });
  const [isChecked, setChecked] = useState(false);
  const [isBusy, submit] = useSubmission('The details were not saved', () =>
    showErrorWithBottomSheet(texts.serverErrorMessage, texts.serverErrorLink),
  );
  const looksUp = !ld.readFlag('skip-epic-look-up', false);
  const invalid = findInvalidFields(form, { looksUp, hasOneName: hasOneName(document) });
  const change = (changes: Partial<DetailsForm>) => setForm((former) => ({ ...former, ...changes }));

  const send = async () => {
    if (!isHistorySync) {
      await saveDetails(form, document.dob, { looksUp });
      await flow.completeStage('patient-details');
      return flow.nextStage();
    }
    // The history can be asked for without the link, so a failure does not hold the member up.
    await saveDetails(form, document.dob, { looksUp }).catch((error) => log.error('The record was not linked', error));
    await flow.completeAllStages(FlowNames.MEDICAL_HISTORY_SYNC_PREP);
    await flow.onDone(true);
  };
  const showFirstWrongField = useFirstWrongField();
  const goOn = () => {
    if (!invalid.length) return void submit(send);
    setChecked(true);
    showFirstWrongField();
  };

  const labels: Record<keyof DetailsForm, string> = {
    firstName: texts.firstNameLabel,
    lastName: texts.lastNameLabel,
    line1: texts.streetLabel,
    line2: texts.aptLabel,
    city: texts.cityLabel,
    state: texts.stateLabel,
    zipCode: texts.zipLabel,
    ssn: texts.ssnLabel,
  };
  const problems: Partial<Record<keyof DetailsForm, string>> = {
    firstName: texts.nameErrorMessage,
    lastName: texts.nameErrorMessage,
    line1: texts.addressErrorMessage,
    city: texts.cityErrorMessage,
    state: texts.stateErrorMessage,
    zipCode: texts.zipcodeErrorMessage,
    ssn: texts.ssnErrorMessage,
  };
  const field = (name: keyof DetailsForm, input?: FormFieldProps) => {
    const isWrong = isChecked && invalid.includes(name);
    return (
      <FormField
        label={labels[name]}
        value={form[name]}
        onChangeText={(text) => change({ [name]: text })}
        status={isWrong ? 'error' : undefined}
        statusText={isWrong ? problems[name] : undefined}
        // The street and the state have boxes of their own.
        shouldOutlineInput={!input?.children}
        decorColor={Color.Gray40}
        {...input}
      />
    );
  };
  const takeAddress = ({ address: { line1, line2 = '', city, state, zipCode = '' } }: PlaceDetails) =>
    change({ line1, line2, city, state: formatIDState(state) ?? '', zipCode: zipCode.slice(0, 5) });

  return (
    <AccountCompletionContainer
      title={texts.pageHeader}
      body={isNameUnsure ? texts.checkName : texts.pageBody}
      isBusy={isBusy}
      footer={
        <>
          {isChecked && invalid.length > 0 && <AlertText>{texts.incomplete}</AlertText>}
          <ZelkButton title={texts.continueLabel} disabled={isBusy} onPress={goOn} />
        </>
      }
    >
      <View style={styles.form}>
        {field('firstName', { editable: isNameUnsure || !document.firstName })}
        {field('lastName', { editable: isNameUnsure || !document.lastName })}
        {field('line1', {
          hideIcon: true,
          children: () => (
            <AutocompleteAddress
              takesAnyText
              accessibilityLabel={spokenLabel(labels.line1)}
              value={form.line1}
              handleChangeAddress={(line1) => change({ line1 })}
              handleSelectAddress={takeAddress}
            />
          ),
        })}
        {field('line2')}
        {field('city', { autoCapitalize: 'words' })}
        {field('state', {
          hideIcon: true,
          children: () => (
            <DropdownV2
              search
              accessibilityLabel={spokenLabel(labels.state)}
              data={[...STATES_AND_TERRITORIES]}
              labelField="display"
              valueField="value"
              value={STATES_AND_TERRITORIES.find(({ value }) => value === form.state)}
              onChange={({ value }) => change({ state: value })}
            />
          ),
        })}
        {field('zipCode', { keyboardType: 'numbers-and-punctuation' })}
        {field('ssn', {
          label: undefined,
          accessibilityLabel: labels.ssn,
          labelComponent: <ExpandableFieldWithDisclaimer label={labels.ssn} disclaimer={texts.ssnDisclaimer} />,
          keyboardType: 'number-pad',
          autoComplete: 'off',
          onChangeText: (text) => setForm((former) => ({ ...former, ssn: typeSsn(former.ssn, text) })),
        })}
      </View>
    </AccountCompletionContainer>
  );
}

export const EpicLookUp = mapNavigationToProps(
  [VISIT.PATIENT_DETAILS, SYNC.EPIC_LOOKUP],
  ['firstName', 'lastName', 'isNameUnsure', 'sex', 'street', 'city', 'state', 'zipCode', 'dob', 'expirationDate'],
)(DetailsScreen);

const styles = StyleSheet.create({ form: { gap: Spacing.betweenFields } });
