/*
 * Places the shared insurance capture in the registration by giving it a model whose callbacks
 * drive the flow. Confirming completes this stage and moves on, cancelling goes back, and skipping
 * closes the whole flow.
 */
import { useState } from 'react';
import { NavService } from '#/navigation/src/nav-service';
import { InsurancePhotoScreen } from '#/payments/src/insurance/insurance-photo-screen';
import { InsurancePhotoScreenModelDefaultImplementation } from '#/payments/src/insurance/insurance-photo-screen-model';
import { FlowNames, useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import { useSubmission } from '../kit/use-submission';

/** The insurance capture, which completes the step itself after the status. A flag that skips it ends the registration. */
export function InsuranceScreen() {
  const flow = useFlowManager();
  const [, submit] = useSubmission();
  // The initializer runs once, so renders keep the same model and whatever it holds. The case and
  // member ids are therefore read only when the screen is first rendered.
  const [model] = useState(
    () =>
      new InsurancePhotoScreenModelDefaultImplementation({
        onConfirm: () =>
          submit(async () => {
            await flow.completeStage('insurance');
            await flow.nextStage();
          }),
        onCancel: () => NavService.back(true),
        onSkip: () =>
          submit(async () => {
            // All stages are completed before the caller is told, so no next stage is asked for.
            await flow.completeAllStages(FlowNames.INTAKE);
            await flow.onDone(true);
          }),
        caseId: flow.getCaseId(),
        memberId: flow.getMemberId(),
      }),
  );
  return <InsurancePhotoScreen model={model} />;
}
