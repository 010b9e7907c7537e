import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import type { TextKey } from '#/services/src/contracts/text-keys';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES as ROUTES, Routes } from '#/services/src/routes';
import { openStage } from '#/utils/src/flow-manager/open-stage';
import type { PatientDetailsParams } from '#/utils/src/flow-manager/stage-routes';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { AccountCompletionContainer } from '../kit/account-completion-container';

const HEADER = 'The birth date on your ID doesn’t match our records';

const text = (key: TextKey, fallback: string) => Container.getInstance(Ids.Content).getString(key, fallback);

/** A few days' difference: most likely a slip when the birth date was first given. */
function WarningScreen(document: PatientDetailsParams) {
  return (
    <Notice
      title={text('visit.intake.photo_upload.age_warning.header', HEADER)}
      body={text(
        'visit.intake.photo_upload.age_warning.body',
        'You can still proceed since the mismatch won’t impact the medical questions we ask, but note that we’ll use the birth date on your ID to update our records.',
      )}
      button={text('common.continue', 'Continue')}
      onPress={() => openStage(ROUTES.PATIENT_DETAILS, document)}
    />
  );
}

export const AgeWarning = mapNavigationToProps(ROUTES.PHOTO_ID_AGE_WARNING, [
  ...(['firstName', 'lastName', 'isNameUnsure', 'sex', 'dob', 'expirationDate'] as const),
  ...(['street', 'city', 'state', 'zipCode'] as const),
])(WarningScreen);

/** The interview asked the questions of another age, so it has to begin again. The ID is on file, and isn't compared once more. */
export function AgeError() {
  return (
    <Notice
      title={text('visit.intake.photo_upload.age_error.header', HEADER)}
      body={text(
        'visit.intake.photo_upload.age_error.body',
        'Your age informs which medical questions we ask. Restart the intake to get the correct questionnaires, and we’ll update our records to match your ID.',
      )}
      button={text('visit.intake.instructions.restart', 'Restart visit intake')}
      onPress={() => NavService.navigate(Routes.HomeTab)}
    />
  );
}

function Notice({
  title,
  body,
  button,
  onPress,
}: Record<'title' | 'body' | 'button', string> & { onPress: () => void }) {
  return (
    <AccountCompletionContainer
      title={title}
      body={body}
      picture="VisitIntakePhotoIdInstructions"
      footer={<ZelkButton title={button} onPress={onPress} />}
    />
  );
}
