/*
 * Opens the registration: takes up the chat's flow on mounting and shows a notice with a button if
 * that flow is new. The same screen supplies the flow's ending, which first asks for the care
 * team's check and only then tells the caller. The start hook's state decides between waiting,
 * failure and notice.
 */
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { patientService } from '#/salesforce-service/src/patient-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { PRE_VISIT_PREP_ROUTES as ROUTES } from '#/services/src/routes';
import { FlowNames } from '#/utils/src/flow-manager/flow-manager-context';
import type { FlowParams } from '#/utils/src/flow-manager/stage-routes';
import { createLogger } from '#/utils/src/logging/create-logger';
import { PreVisitCheckStatusSF } from '#/wire/src/visits';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { ZelkButton } from '#/zelkui/src/zelk-button/zelk-button';
import { useFlowStart } from '../flow-stack/use-flow-start';
import { AccountCompletionContainer } from '../kit/account-completion-container';
import { showErrorWithBottomSheet } from '../kit/show-error-with-bottom-sheet';
import { Waiting } from '../kit/waiting';

const log = createLogger('visit-registration/src/instructions/instructions');

/** Says what a new registration needs. One that was left goes on at once. */
function InstructionsScreen(params: FlowParams) {
  const content = Container.getInstance(Ids.Content);
  // Returning false keeps the flow's screens open, so the last step can be sent again. Returning
  // nothing counts as finished and closes them, which is why `onDone` is awaited first.
  const finish = async () => {
    if (!(await askForPreVisitCheck())) return false;
    await params.onDone?.();
  };
  // With `waitsWhenNew` a new flow stops at "ready" until the button is pressed, while an existing
  // one moves to its next stage without showing the notice.
  const { state, goOn } = useFlowStart({ name: FlowNames.INTAKE, params, finish, waitsWhenNew: true });

  // Retry and Continue both call `goOn`, which takes up the flow again before moving on.
  if (state === 'failed') return <FailedState onRetry={goOn} />;
  if (state === 'busy') return <Waiting />;
  return (
    <AccountCompletionContainer
      title={content.getString('visit.intake.instructions.header', 'Lastly, review your account')}
      body={content.getLongString(
        'visit.intake.instructions.body.v2',
        'Keep an email address, ID, and insurance nearby. Our identity verification process ensures security.',
      )}
      picture="photoId"
      footer={<ZelkButton title={content.getString('common.continue')} onPress={goOn} />}
    />
  );
}

export const Instructions = mapNavigationToProps(ROUTES.INSTRUCTIONS, ['chatId', 'memberId', 'onDone', 'onCancel'])(
  InstructionsScreen,
);

/** The care team then looks at what the member gave. Until it is asked to, the registration is not over. */
async function askForPreVisitCheck(): Promise<boolean> {
  // A request can fail in two ways, by throwing or by answering with a status other than 200. Both
  // are logged and fall through to the same message.
  try {
    const { status } = await patientService.updateUserPatientProfile({
      preVisitCheckStatus: PreVisitCheckStatusSF.Required,
    });
    if (status === 200) return true;
    log.error('Error updating patient profile', undefined, { status });
  } catch (error) {
    log.error('Error updating patient profile', error);
  }
  const content = Container.getInstance(Ids.Content);
  showErrorWithBottomSheet(
    content.getString('visit.intake.instructions.server_error'),
    content.getString('visit.intake.instructions.server_error.support'),
  );
  // Reached only after a failure. The caller passes this on as false, so `onDone` is not called.
  return false;
}
