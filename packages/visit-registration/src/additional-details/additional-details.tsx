/*
 * Renders a form of dropdowns about a patient and sends the answers when the member continues. The
 * options come from details-options, the chosen values live in one state object, and each dropdown
 * writes its own key of it. Pressing the button hands save to submit; save stores the answers,
 * marks the stage complete and moves the flow on. Whether the patient is a child decides the title
 * and whether marital status is asked.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContactCareTeamFooterText } from '#/common-components/src/footer-texts/contact-care-team-footer-text';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import { createLogger } from '#/utils/src/logging/create-logger';
import { getTextAbout } from '#/utils/src/members/get-peds-key-if-needed';
import { memberProvider } from '#/utils/src/members/member-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { DropdownV2 } from '#/zelkui/src/dropdown-v2/dropdown-v2';
import { FormField } from '#/zelkui/src/form-field/form-field';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { AccountCompletionContainer } from '../kit/account-completion-container';
import { useSubmission } from '../kit/use-submission';
import {
  DECLINED,
  type DetailOption,
  useEthnicityOptions,
  useMaritalStatusOptions,
  useRaceOptions,
  useReligionOptions,
} from './details-options';

const log = createLogger('visit-registration/src/additional-details/additional-details');

const FAILURE = 'Error while submitting additional detail for patient';

/**
 * Nothing is left unset: a form sent untouched carries DECLINED for all four keys. This also
 * covers a child, who is shown no marital status dropdown, so that key still goes out as declined.
 */
const FIRST = { race: DECLINED, ethnicity: DECLINED, religion: DECLINED, maritalStatus: DECLINED };

/** What the hospital's records ask of a new patient. Nobody has to say any of it. */
export function AdditionalDetails() {
  const content = Container.getInstance(Ids.Content);
  const flow = useFlowManager();
  const memberId = flow.getMemberId();
  // A member with a dependent id is treated as a child; without one, the form speaks to the member
  // as 'yourself'.
  const isChild = memberProvider.getDependentId(memberId) !== undefined;
  const [details, setDetails] = useState(FIRST);
  const [isBusy, submit] = useSubmission(FAILURE);
  const races = useRaceOptions();
  const ethnicities = useEthnicityOptions();
  const religions = useReligionOptions();
  const maritalStatuses = useMaritalStatusOptions();

  // The update is awaited first, so when it fails neither flow call runs and the stage stays open.
  // Without a member id only the log entry is written, and the flow still goes on.
  const save = async () => {
    // Another try could not find a patient either.
    if (memberId) await accountsService.updatePatient(memberId, { ...details, newEpicPatient: false });
    else log.error(FAILURE, new Error('No patient id found for user'));
    await flow.completeStage('additional-details');
    await flow.nextStage();
  };

  // The dropdown finds its selected option by comparing values, so DECLINED must be among the
  // options for the initial state to show. The updater form of setDetails keeps the other answers:
  // picking 'Korean' for race leaves ethnicity, religion and maritalStatus alone.
  const choice = (name: keyof typeof FIRST, title: string, options: DetailOption[]) => (
    <FormField label={title} hideIcon>
      <DropdownV2
        accessibilityLabel={title}
        data={options}
        labelField="label"
        valueField="value"
        value={options.find(({ value }) => value === details[name])}
        onChange={({ value }) => setDetails((former) => ({ ...former, [name]: value }))}
      />
    </FormField>
  );
  return (
    <AccountCompletionContainer
      title={getTextAbout(
        memberId,
        'visit.intake.additional_details.title',
        `Tell us more about ${isChild ? '{{dependent_member_name}}' : 'yourself'}`,
      )}
      body={content.getString(
        'visit.intake.additional_details.subtitle',
        'This information helps us provide more informed care',
      )}
      isBusy={isBusy}
      footer={
        <>
          <ZelkButton title={content.getString('common.continue')} disabled={isBusy} onPress={() => submit(save)} />
          <ContactCareTeamFooterText />
        </>
      }
    >
      <View style={styles.form}>
        {choice('race', content.getString('visit.intake..additional_details.race.label', 'Race'), races)}
        {choice(
          'ethnicity',
          content.getString('visit.intake..additional_details.ethnicity.label', 'Ethnicity'),
          ethnicities,
        )}
        {choice(
          'religion',
          content.getString('visit.intake..additional_details.religion.label', 'Religion'),
          religions,
        )}
        {!isChild &&
          choice(
            'maritalStatus',
            content.getString('visit.intake..additional_details.marital_status.label', 'Marital Status'),
            maritalStatuses,
          )}
      </View>
    </AccountCompletionContainer>
  );
}

const styles = StyleSheet.create({ form: { gap: Spacing.betweenFields } });
