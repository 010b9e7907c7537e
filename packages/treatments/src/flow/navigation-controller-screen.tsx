/*
 * Hosts the controller that picks the right treatment screen, and shows a spinner or a retry until
 * that screen takes over. The controller is created once per mount and started by an effect. As an
 * observer, the component renders again when hasFailed changes.
 */
import { NavigationRouteContext } from '@react-navigation/core';
import { observer } from 'mobx-react-lite';
import { useContext, useEffect, useState } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Activity } from '#/zelkui/src/decorators/activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { NavigationControllerDefaultImplementation, type TreatmentFlowParams } from './navigation-controller';

const Flow = observer(function Flow(params: TreatmentFlowParams) {
  const key = useContext(NavigationRouteContext)?.key;
  // The parameters are copied because the controller writes the ids of a newly created case into
  // them. Later changes to the props don't reach it.
  const [controller] = useState(() => new NavigationControllerDefaultImplementation({ ...params }, key));
  // With void the effect returns undefined; React would otherwise get a promise where it expects a
  // cleanup function.
  useEffect(() => void controller.navigateToRelevantScreen(), [controller]);
  const title = Container.getInstance(Ids.Content).getString('treatmentPlan.title');
  return (
    <Screen invert renderHeader={() => <Header invert showBack centerTitle={title} />}>
      {controller.hasFailed ? <FailedState onRetry={controller.navigateToRelevantScreen} /> : <Activity />}
    </Screen>
  );
});

/** The one way into a case's treatment. It gives its place to the screen that fits. */
export const NavigationController = mapNavigationToProps(Routes.TreatmentPlanNavigation, [
  'treatmentType',
  'chiefCaseId',
  'chatId',
  'symptomCode',
  'onCancel',
  'onDone',
  'showTreatmentPreferences',
])(Flow);
