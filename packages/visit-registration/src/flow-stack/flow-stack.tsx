import { NavigationRouteContext } from '@react-navigation/core';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useContext, useState } from 'react';
import { Screen } from '#/common-components/src/screen/screen';
import { NavService } from '#/navigation/src/nav-service';
import { STACK_OPTIONS } from '#/navigation/src/root-navigator';
import type { ScreenComponent } from '#/navigation/src/screen-entry';
import { stackRouter } from '#/navigation/src/stack-router';
import { handleHardwareBack, useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { fieldsOf } from '#/utils/src/fields-of';
import { useFlowManager } from '#/utils/src/flow-manager/flow-manager-context';
import type { StageRouteParams } from '#/utils/src/flow-manager/stage-routes';
import { Header } from '#/zelkui/src/header/header';

export interface StageScreen {
  name: keyof StageRouteParams;
  component: ScreenComponent;
  /** What Back does here, other than to show the screen before. */
  back?: 'leaves the flow' | 'does nothing';
}

interface FlowStackProps {
  /** By which a screen that serves two flows tells them apart. */
  id: string;
  title?: string;
  /** The first one opens first. */
  screens: StageScreen[];
  initialParams: Partial<Record<keyof StageRouteParams, object>>;
  /** The cross is then the only way out that is shown. */
  hidesBack?: boolean;
  onClose?: () => void;
}

const Stack = createNativeStackNavigator<Record<string, object | undefined>, string>();

/** One header over all the screens of a flow. */
export function FlowStack({ id, title, screens, initialParams, hidesBack = false, onClose }: FlowStackProps) {
  const flow = useFlowManager();
  const { screen: asked } = fieldsOf(useContext(NavigationRouteContext)?.params);
  const leave = useLeaveOwnRoute();
  const [shown, setShown] = useState(typeof asked === 'string' ? asked : screens[0]?.name);
  const back = screens.find(({ name }) => name === shown)?.back;

  const cancel = () => {
    flow.onCancel();
    // A single screen opened by itself has no flow that would close it.
    leave();
  };
  const goBack = () => {
    if (back === 'leaves the flow') cancel();
    else if (!back) NavService.back(true);
  };
  useHardwareBack(() => {
    goBack();
    return true;
  });

  return (
    <Screen
      invert
      renderHeader={() => (
        <Header
          key={shown}
          invert
          centerTitle={title}
          showBack={!hidesBack && back !== 'does nothing'}
          // A camera or a panel that is open within the step closes first.
          onLeftIconPress={handleHardwareBack}
          rightIconName="closeX"
          accessibilityLabelRightBtn={Container.getInstance(Ids.Content).getString('common.close')}
          onRightIconPress={() => {
            onClose?.();
            cancel();
          }}
        />
      )}
    >
      <Stack.Navigator
        id={id}
        initialRouteName={screens[0]?.name}
        screenOptions={STACK_OPTIONS}
        screenListeners={({ route }) => ({ focus: () => setShown(route.name) })}
        UNSTABLE_router={stackRouter}
      >
        {screens.map(({ name, component }) => (
          <Stack.Screen key={name} name={name} component={component} initialParams={initialParams[name]} />
        ))}
      </Stack.Navigator>
    </Screen>
  );
}
