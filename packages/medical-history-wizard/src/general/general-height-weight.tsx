import { observer } from 'mobx-react-lite';
import { Keyboard, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeightPicker } from '#/common-components/src/pickers/height-picker';
import { mapNavigationToProps } from '#/decorators/src/map-navigation-to-props';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { MedicalHistoryRoutes as ROUTES } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import type { ComponentWithActivityProps } from '#/zelkui/src/decorators/use-activity';
import { withActivity } from '#/zelkui/src/decorators/with-activity';
import { Backdrop } from '#/zelkui/src/dialog/backdrop';
import { Dialog } from '#/zelkui/src/dialog/dialog';
import { View } from '#/zelkui/src/view/view';
import { useStepAction } from '../frame/use-step-action';
import { MedicalHistoryProgressSteps as Progress } from '../progress-steps';
import { GENERAL_SECTIONS } from '../sections';
import type { StepOverrides } from '../step-models';
import { FreeText } from './free-text';
import { type GeneralHeightWeightModel, MetricSystem } from './general-height-weight-model';
import { type GeneralStep, GeneralView } from './general-view';

const STEP: GeneralStep = {
  section: GENERAL_SECTIONS.HEIGHT_WEIGHT,
  progress: Progress.GENERAL_HEIGHT_WEIGHT,
  back: [Progress.GENERAL_ETHNICITY, ROUTES.GENERAL_ETHNICITY],
  next: [Progress.GENERAL_RISK_FACTOR, ROUTES.GENERAL_RISK_FACTOR],
};

type Props = { model: GeneralHeightWeightModel } & StepOverrides & ComponentWithActivityProps;

const GeneralHeightWeight = observer(function GeneralHeightWeight({ model, ...props }: Props) {
  const { store, heightSystemSelected: heightSystem, weightSystemSelected: weightSystem } = model;
  const { appStrings } = store;
  const run = useStepAction(props);
  const weight = appStrings['medical.history.general.info.weight'];
  const height = appStrings['medical.history.general.info.height'];
  const inCentimetres = Container.getInstance(Ids.Content).getString('medical.history.general.info.height.in.metres');
  const withoutKeyboard = (action: () => void) => () => {
    Keyboard.dismiss();
    action();
  };
  const heightField = {
    title: height,
    placeholder: height,
    decoratorButton: { text: model.getHeightLabel(), onPress: withoutKeyboard(() => model.setHeightSystem()) },
  };

  return (
    <View flex={1}>
      <GeneralView
        {...props}
        {...{ store, run }}
        step={STEP}
        title={appStrings['medical.history.general.info.height.weight.title']}
        subtitle={appStrings['medical.history.general.info.height.weight.subtitle']}
        continueButtonDisabled={!model.heightWeightHasValue()}
        properties={{ heightSystem, weightSystem }}
        onSubmit={() => model.onHeightWeightSubmit()}
      >
        {heightSystem === MetricSystem.Metric ? (
          <FreeText
            {...heightField}
            numPad
            value={model.height_centimetre}
            error={model.isHeightInMetres ? inCentimetres : undefined}
            onTextInputChange={(text) => model.typeCentimetres(text)}
            testId="height.metric"
          />
        ) : (
          <FreeText
            {...heightField}
            value={model.height_imperial_display}
            onPressAction={withoutKeyboard(() => model.showHeightPicker(true))}
            testId="height.imperial"
          />
        )}
        <FreeText
          numPad
          title={weight}
          placeholder={weight}
          value={model.weight}
          onTextInputChange={(text) => model.typeWeight(text)}
          decoratorButton={{ text: model.getWeightLabel(), onPress: () => model.setWeightSystem() }}
          testId="weight"
        />
      </GeneralView>
      {model.isShowHeightPicker && <PickerLayer model={model} label={height} />}
    </View>
  );
});

function PickerLayer({ model, label }: { model: GeneralHeightWeightModel; label: string }) {
  const { bottom } = useSafeAreaInsets();
  useHardwareBack(() => {
    model.showHeightPicker(false);
    return true;
  });
  return (
    <View justifyContent="flex-end" style={StyleSheet.absoluteFill}>
      <Backdrop opacity={0.6} onPress={() => model.showHeightPicker(false)} />
      <Dialog label={label}>
        <View backgroundColor={Color.BackgroundNotChat} paddingBottom={bottom} style={styles.sheet}>
          <HeightPicker
            feet={model.height_feet}
            inches={model.height_inches}
            onItemApproved={(chosen) => model.submitHeightPicker(chosen)}
          />
        </View>
      </Dialog>
    </View>
  );
}

export const GeneralHeightWeightView = mapNavigationToProps(ROUTES.GENERAL_HEIGHT_WEIGHT, [
  'model',
  'continueButtonTitleOverride',
  'navigateOnSubmitOverride',
  'previousButtonOverride',
])(withActivity(GeneralHeightWeight));

const styles = StyleSheet.create({
  sheet: { padding: Spacing.betweenCards, borderTopStartRadius: 16, borderTopEndRadius: 16 },
});
