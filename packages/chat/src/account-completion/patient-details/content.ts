import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';

export function getContentForEpicLookupScreen() {
  const content = Container.getInstance(Ids.Content);
  const text = (key: string, fallback: string) =>
    content.getString(`visit.intake.completion.patient_details.${key}`, fallback);
  return {
    pageHeader: text('header', 'Enter info to verify your identity'),
    pageBody: text('body', 'Your name is uneditable because it is extracted from your ID and verified.'),
    ssnDisclaimer: text(
      'ssn_disclaimer.updated',
      `We only use your SSN for identity verification and do not save it to file. If you do not have one, please [contact Support.](${configuration.get('ZELK_HELP_CENTER_URL')}/ssn)`,
    ),
    serverErrorMessage: content.getString(
      'visit.intake.patient_details.server_error',
      'An unexpected error has occured. Please check information and try again. If the issue continues ',
    ),
    /** Beside the button, as the field may be out of sight. */
    incomplete: text('incomplete', 'Please check the marked fields.'),
    labels: {
      firstName: text('firstName', 'Legal first name'),
      lastName: text('lastName', 'Last name'),
      line1: text('street', 'Street address *'),
      line2: text('apt', 'Apt/unit number (optional)'),
      city: text('city', 'City *'),
      state: text('state', 'State *'),
      zipCode: text('zip', 'ZIP code *'),
      ssn: text('ssn', 'Social Security Number *'),
    },
    errors: {
      firstName: content.getString('common.warning.invalidname'),
      lastName: content.getString('common.warning.invalidname'),
      line1: text('addressError', 'Please enter a valid street address'),
      line2: undefined,
      city: text('cityError', 'Please enter a valid city'),
      state: text('stateError', 'Please enter a state'),
      zipCode: text('zipError', 'Enter a 5-digit ZIP code'),
      ssn: text('ssnError', 'Enter a valid SSN. If you don’t have one, contact support.'),
    },
    continueLabel: content.getString('common.continue', 'Continue'),
  };
}
