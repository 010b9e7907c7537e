import { observer } from 'mobx-react-lite';
import { type ComponentType, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Screen } from '#/common-components/src/screen/screen';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { NavService } from '#/navigation/src/nav-service';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { layoutDirection } from '#/platform/src/layout-direction';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Color } from '#/zelkui/src/color';
import { Activity } from '#/zelkui/src/decorators/activity';
import { FailedState } from '#/zelkui/src/empty-state/failed-state';
import { Header } from '#/zelkui/src/header/header';
import { ProgressBar } from '#/zelkui/src/progress-bar/progress-bar';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Intro } from './intro';
import { MedicationSelect } from './medication-select';
import type { StepProps } from './select-model';
import { QuantitySelect, ShippingSelect } from './single-selects';
import { Summary } from './summary';
import type { TreatmentScreen } from './treatment-steps';

const STEPS: Record<TreatmentScreen, ComponentType<StepProps>> = {
  medication_intro: Intro,
  medication_select: MedicationSelect,
  quantity_select: QuantitySelect,
  shipping_select: ShippingSelect,
  summary: Summary,
};

/** The kit’s bar draws nothing at 0. */
const JUST_BEGUN = 0.005;

const TreatmentSelect = observer(function TreatmentSelect({ model }: StepProps) {
  const content = Container.getInstance(Ids.Content);
  const bar = colorFromTheme(useTheme(), Color.ButtonBlueText);
  const leave = useLeaveOwnRoute();
  const goBack = () => model.onBackPress(leave);
  useHardwareBack(() => {
    goBack();
    return true;
  });
  useEffect(() => () => model.dispose(), [model]);
  const { choices, steps, step, completion } = model;
  const Step = STEPS[step];
  const slide = useSlide(steps.length);
  return (
    <Screen
      invert
      renderHeader={() => (
        <Header
          key={step}
          invert
          showBack
          showShadow={false}
          onLeftIconPress={goBack}
          showAppLogo
          rightTitle={content.getString('common.help')}
          onRightIconPress={() => NavService.navigate(Routes.SupportMenuInChat)}
        />
      )}
    >
      <View style={styles.progress}>
        <ProgressBar
          numberOfSteps={1}
          persistStatusOnUndo
          progress={completion || JUST_BEGUN}
          barContainerColor={bar}
        />
      </View>
      {choices === 'loading' && <Activity />}
      {choices === 'failed' && <FailedState onRetry={model.fetchData} />}
      {typeof choices === 'object' && (
        <Animated.View key={steps.length} style={[styles.fill, slide]}>
          <Step model={model} />
        </Animated.View>
      )}
    </Screen>
  );
});

/** A step comes in from the side to which the member is going; the first one is just there. */
function useSlide(position: number) {
  const former = useRef(position);
  const isStill = useReducedMotion();
  const way = Math.sign(position - former.current) * (layoutDirection.isRTL() ? -1 : 1);
  useEffect(() => {
    former.current = position;
  }, [position]);
  if (isStill || way === 0) return undefined;
  const from = { opacity: 0, transform: [{ translateX: way * 120 }] };
  return { animationName: { from }, animationDuration: '200ms', animationTimingFunction: 'linear' } as const;
}

/** Five steps to a treatment. */
export const TreatmentSelectScreen = mapNavigationToProps(Routes.TreatmentSelectScreen, ['model'])(TreatmentSelect);

const styles = StyleSheet.create({
  progress: { height: 4 },
  fill: { flex: 1 },
});
