import { NavigationContext, NavigationRouteContext } from '@react-navigation/core';
import { type ComponentType, useContext, useEffect, useState } from 'react';
import { mapFrameParamsToProps } from '#/decorators/src/map-navigation-to-props';
import { createStackNavigator } from '#/navigation/src/create-stack-navigator';
import { leaveOwnStack } from '#/navigation/src/leave-own-route';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { createLogger } from '#/utils/src/logging/create-logger';
import { Waiting } from '#/visit-registration/src/kit/waiting';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { PreshareAccountStore, type WizardMetadata } from './account-store';
import { StepScreen } from './kit/step-screen';
import { trackPress } from './kit/track-press';
import { PreshareAccountRouter, type StepProps, type WizardStep } from './router';

const log = createLogger('preshare-account-wizard/src/create-wizard');

/** What the chat opens a wizard with. */
export interface WizardParams {
  metadata?: WizardMetadata;
  /** The chat's patient. */
  memberId?: string;
  /** Routes of the steps, where the server chooses them. */
  screenList?: string[];
  onDone?: () => void;
  /** Some callers know `onDone` by this name. */
  onSubmit?: () => void;
  onCancel?: () => void;
}

interface WizardPlan {
  /** The route that opens first, whichever step it shows. */
  start: string;
  steps: readonly WizardStep[];
  /** Writes at the end what the steps only collect. */
  submit?: (store: PreshareAccountStore) => Promise<unknown>;
  /** Reported as a button press when the member leaves the wizard. */
  cancelTarget?: string;
}

/** Makes the navigator of an account wizard from its list of steps. */
export function createWizard(plan: WizardPlan) {
  const Start = mapFrameParamsToProps(['metadata', 'memberId', 'screenList', 'onDone', 'onSubmit', 'onCancel'])(
    (params: WizardParams) => (
      // Back on the first step the run goes on. Only other steps make another run.
      <FirstScreen key={String(params.screenList)} plan={plan} {...params} />
    ),
  );
  const screens = plan.steps
    .flatMap(({ route, screen, sideScreens }) => Object.entries({ [route]: screen, ...sideScreens }))
    .filter(([route]) => route !== plan.start)
    .map(([route, screen]) => [route, { screen: withRouter(screen) }]);
  return createStackNavigator({ [plan.start]: { screen: Start }, ...Object.fromEntries(screens) });
}

const withRouter = (screen: ComponentType<StepProps>) => mapFrameParamsToProps(['router'])(screen);

interface FirstScreenProps extends WizardParams {
  plan: WizardPlan;
}

/** Begins the run, and shows the first step once the member's data are there. */
function FirstScreen({ plan, metadata, memberId, screenList, onSubmit, ...end }: FirstScreenProps) {
  const { onDone = onSubmit, onCancel } = end;
  const navigation = useContext(NavigationContext);
  const key = useContext(NavigationRouteContext)?.key;
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  const [steps] = useState(() => (screenList ? chooseSteps(plan.steps, screenList) : plan.steps));
  const [router] = useState(() => {
    const stack = {
      // Without parameters the first screen keeps its own.
      openFirst: () => navigation?.navigate(plan.start),
      open: (route: string, params?: object) => navigation?.navigate(route, params),
      topKey: () => navigation?.getState().routes.at(-1)?.key,
      close: () => leaveOwnStack(key),
    };
    return new PreshareAccountRouter(new PreshareAccountStore(), steps, stack, {
      submit: plan.submit,
      onDone,
      onCancel: () => {
        if (plan.cancelTarget) trackPress(plan.cancelTarget);
        onCancel?.();
      },
    });
  });

  const load = async () => {
    setState('loading');
    try {
      await router.store.init(metadata, memberId);
      setState(steps.length ? 'ready' : 'failed');
    } catch (error) {
      log.error('couldnt get patient data:', error);
      setState('failed');
    }
  };
  const loadAtFirst = useEvent(load);
  useEffect(() => void loadAtFirst(), []);

  const First = router.firstStep?.screen;
  if (First && state === 'ready') return <First router={router} />;
  return (
    <StepScreen first onCancel={router.cancel}>
      {state === 'failed' ? <FailedState onRetry={load} /> : <Waiting />}
    </StepScreen>
  );
}

function chooseSteps(steps: readonly WizardStep[], routes: string[]): WizardStep[] {
  return routes.flatMap((route) => {
    const step = steps.find((candidate) => candidate.route === route);
    if (!step) log.error('The server asks for an unknown step', { route });
    return step ?? [];
  });
}
