import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';

export function getContentForEpicLookupScreen() {
  const content = Container.getInstance(Ids.Content);
  const text = (key: TextKey, fallback = '') => content.getString(key, fallback);
  return {
    pageHeader: text('visit.intake.completion.patient_details.header', 'Enter info to verify your identity'),
    pageBody: text(
      'visit.intake.completion.patient_details.body',
      'Your name is uneditable because it is extracted from your ID and verified.',
    ),
    checkName: text('visit.intake.completion.patient_details.check_name'),
    ssnDisclaimer: text(
      'visit.intake.completion.patient_details.ssn_disclaimer.updated',
      `We only use your SSN for identity verification and do not save it to file. If you do not have one, please [contact Support.](${configuration.get('ZELK_HELP_CENTER_URL')}/ssn)`,
    ),
    serverErrorMessage: content.getString(
      'visit.intake.patient_details.server_error',
      'An unexpected error has occured. Please check information and try again. If the issue continues ',
    ),
    serverErrorLink: text('visit.intake.patient_details.server_error.link'),
    /** Beside the button, as the field may be out of sight. */
    incomplete: text('visit.intake.completion.patient_details.incomplete'),
    firstNameLabel: text('visit.intake.completion.patient_details.firstName', 'Legal first name'),
    lastNameLabel: text('visit.intake.completion.patient_details.lastName', 'Last name'),
    streetLabel: text('visit.intake.completion.patient_details.street', 'Street address *'),
    aptLabel: text('visit.intake.completion.patient_details.apt', 'Apt/unit number (optional)'),
    cityLabel: text('visit.intake.completion.patient_details.city', 'City *'),
    stateLabel: text('visit.intake.completion.patient_details.state', 'State *'),
    zipLabel: text('visit.intake.completion.patient_details.zip', 'ZIP code *'),
    ssnLabel: text('visit.intake.completion.patient_details.ssn', 'Social Security Number *'),
    nameErrorMessage: content.getString('common.warning.invalidname'),
    addressErrorMessage: text(
      'visit.intake.completion.patient_details.addressError',
      'Please enter a valid street address',
    ),
    cityErrorMessage: text('visit.intake.completion.patient_details.cityError', 'Please enter a valid city'),
    stateErrorMessage: text('visit.intake.completion.patient_details.stateError', 'Please enter a state'),
    zipcodeErrorMessage: text('visit.intake.completion.patient_details.zipError', 'Enter a 5-digit ZIP code'),
    ssnErrorMessage: text(
      'visit.intake.completion.patient_details.ssnError',
      'Enter a valid SSN. If you don’t have one, contact support.',
    ),
    continueLabel: content.getString('common.continue', 'Continue'),
  };
}
