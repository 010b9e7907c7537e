/*
 * Tells a member that the treatment was refused and offers one of two ways on: a new assessment in
 * a web flow, or the membership page. The route's parameters decide which. Starting the assessment
 * hands its pending result to onDone before closing, while going back closes first and then calls
 * onCancel.
 */
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import type { ParamsOf } from '#/navigation/src/route-params';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { openMembershipLandingPage } from '#/utils/src/links/open-membership-landing-page';
import { createLogger } from '#/utils/src/logging/create-logger';
import { triggerWebflow } from '#/utils/src/web-flows/trigger-webflow';
import { useClosing } from '#/zelkui/src/dialog/use-closing';
import { Notice } from './notice';

const log = createLogger('treatments/src/assessment/assessment-rejected-screen');

function AssessmentRejected(props: ParamsOf<typeof Routes.AssessmentRejectedScreen>) {
  const { enableAssessment, webflowName, onDone, onCancel } = props;
  const close = useClosing();
  const goBack = () => close({ after: onCancel });
  useHardwareBack(() => {
    goBack();
    // In React Native, true means that the back press has been dealt with, so the default way back
    // doesn't run on top of this close.
    return true;
  });
  // Whoever waits for the screen must hear of the assessment before the screen is gone.
  const start = (flow: string) => close({ before: () => onDone(assessOnceClosed(flow)) });
  const content = Container.getInstance(Ids.Content);
  const header = content.getString('treatmentPlan.title');
  // Both are needed: with enableAssessment set but no webflowName, the member gets the membership
  // page. That branch neither closes the screen nor calls onDone.
  return enableAssessment && webflowName ? (
    <Notice
      icon="startAssessmentIllustration"
      header={header}
      texts="treatment.rejectionScreen.startAssessment"
      body={content.getString('treatment.rejectionScreen.startAssessment.body')}
      onPress={() => start(webflowName)}
      onBack={goBack}
    />
  ) : (
    <Notice
      icon="pillsWithWarn"
      header={header}
      texts="treatment.rejectionScreen.exploreMembership"
      body={content.getLongString('treatment.rejectionScreen.exploreMembership.body')}
      onPress={openMembershipLandingPage}
      onBack={goBack}
    />
  );
}

async function assessOnceClosed(flow: string): Promise<unknown> {
  // Puts off the web flow until the running synchronous code has ended, so onDone already holds
  // the promise when the flow is triggered.
  await undefined;
  try {
    return await triggerWebflow(flow);
  } catch (error) {
    log.warn('The assessment did not open', error);
    // A failure resolves to undefined instead of rejecting, so whoever got the promise through
    // onDone needs no error handling of their own.
    return undefined;
  }
}

/** The treatment isn’t safe for the member: a new assessment, when it is time for one, or else other care. */
export const AssessmentRejectedScreen = mapNavigationToProps(Routes.AssessmentRejectedScreen, [
  'enableAssessment',
  'webflowName',
  'onDone',
  'onCancel',
])(AssessmentRejected);
