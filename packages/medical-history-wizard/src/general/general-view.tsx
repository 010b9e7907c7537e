import type { ReactNode } from 'react';
import { ContinueButton } from '#/common-components/src/buttons/continue-button';
import type { AnalyticsProperties } from '#/services/src/contracts/analytics';
import { MedicalHistoryButtonPressTargets } from '#/services/src/targets/medical-history-button-press-targets';
import { MedicalHistoryServerEvents } from '#/services/src/targets/medical-history-server-events';
import { StepFrame } from '../frame/step-frame';
import type { RunAction } from '../frame/use-step-action';
import type { StepOverrides, WizardRoute } from '../step-models';
import type { Store } from '../store';
import { trackStep } from '../track-step';

type Neighbour = [progress: number, route: WizardRoute];

/** Where a general step stands in the wizard. */
export interface GeneralStep {
  /** Its name in analytics. */
  section: string;
  progress: number;
  back: Neighbour;
  /** The last step has none, and completes the wizard. */
  next?: Neighbour;
}

interface GeneralViewProps extends StepOverrides {
  store: Store;
  step: GeneralStep;
  run: RunAction;
  title: string;
  subtitle?: string;
  continueButtonDisabled: boolean;
  /** Whether the answer was saved. Only then is the step left. */
  onSubmit: () => Promise<boolean>;
  /** Tracked with a press of Continue. */
  properties?: AnalyticsProperties;
  children: ReactNode;
}

/** The frame of a step of the general information, with its ways back and on. */
export function GeneralView({ store, step, run, title, subtitle, children, ...props }: GeneralViewProps) {
  const { navigateOnSubmitOverride, continueButtonTitleOverride = store.appStrings['common.next'] } = props;
  const { section } = step;

  const goTo = ([progress, route]: Neighbour) => {
    store.completionStep = progress;
    store.router.navigate(route);
  };
  const goBack = () => {
    trackStep(MedicalHistoryButtonPressTargets.GENERAL_BACK_BUTTON, { section });
    goTo(step.back);
  };
  const goOn = async () => {
    trackStep(MedicalHistoryServerEvents.MEDICAL_HISTORY_SECTION_BYPASSED, { section, ...props.properties });
    const isStepOpen = store.router.watchStep();
    if (!(await props.onSubmit()) || !isStepOpen()) return;
    if (navigateOnSubmitOverride) await navigateOnSubmitOverride();
    else if (step.next) goTo(step.next);
    else store.router.onSubmit();
  };

  return (
    <StepFrame
      {...{ store, title, subtitle }}
      // A step that is opened by itself is no progress through the wizard.
      completionStep={navigateOnSubmitOverride ? store.completionStep : step.progress}
      previousButtonOverride={props.previousButtonOverride}
      onBackButtonPress={() => run(goBack)}
      footer={
        <ContinueButton
          title={continueButtonTitleOverride}
          disabled={props.continueButtonDisabled}
          onPress={() => run(goOn)}
          testId="edit.continue"
        />
      }
    >
      {children}
    </StepFrame>
  );
}
