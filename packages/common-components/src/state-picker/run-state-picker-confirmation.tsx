import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsShown } from '#/decorators/src/use-is-shown';
import { api } from '#/drelmpy-http-api-client/src/api';
import { getStatus } from '#/http-client/src/get-status';
import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { alerts } from '#/platform/src/alerts';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { Spacing } from '#/theme/src/spacing';
import { type StateOption, US_STATES } from '#/wire/src/states';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { StatePicker } from './state-picker';
import { ValidationView } from './validation-view';

/**
 * Nothing in the app calls it yet. Asks in which state the member is for a chat's visit. False when they leave before the
 * backend has accepted one.
 */
export function runStatePickerConfirmation(chatId: string): Promise<boolean> {
  const content = Container.getInstance(Ids.Content);
  return launchScreen<boolean>(({ resolve }) => {
    NavService.navigate(Routes.BottomSheet, {
      title: content.getString('state.picker.sheet.name', 'State'),
      children: (
        <StatePickerBottomSheet
          chatId={chatId}
          title={content.getString('state.picker.sheet.title')}
          onLogicComplete={() => resolve(true)}
        />
      ),
      useChildrenHeight: true,
      handleClose: () => resolve(false),
      analyticsScreenName: ScreenViewTargets.STATE_PICKER_CONFIRMATION,
    });
  }, 'canceled state picker').catch(() => false);
}

interface StatePickerBottomSheetProps {
  chatId: string;
  title: string | undefined;
  onLogicComplete: () => void;
}

function StatePickerBottomSheet({ chatId, title, onLogicComplete }: StatePickerBottomSheetProps) {
  const leave = useLeaveOwnRoute();
  const [selected, setSelected] = useState<StateOption>();
  const [rejected, setRejected] = useState<StateOption>();
  const [isLoading, setIsLoading] = useState(false);
  const [isShowingValidation, setIsShowingValidation] = useState(false);
  const isShown = useIsShown();

  const submit = async (state: StateOption) => {
    setIsLoading(true);
    try {
      await api.updateLastVisitRegion(chatId, state);
      onLogicComplete();
      leave();
    } catch (error) {
      if (getStatus(error) === 409) {
        setRejected(state);
        setIsShowingValidation(true);
      } else if (isShown()) {
        showUnexpectedErrorAlert(() => void submit(state));
      }
    }
    setIsLoading(false);
  };

  const approve = (state: StateOption) => {
    setSelected(state);
    if (rejected) setIsShowingValidation(true);
    else void submit(state);
  };

  if (isLoading) {
    return (
      <View style={[styles.body, styles.loading]}>
        <Lottie source={LottieAnimations.CarePlanLoader} style={styles.loader} />
      </View>
    );
  }
  return (
    <View style={styles.body}>
      <Text role="heading" typo={Typography.H3Mobile} align="center">
        {title}
      </Text>
      {isShowingValidation && selected ? (
        <ValidationView
          state={selected}
          allowContinue={selected.value !== rejected?.value}
          onStateReselect={() => setIsShowingValidation(false)}
          onPrimaryButtonPress={() => void submit(selected)}
        />
      ) : (
        <StatePicker options={US_STATES} selectedValue={selected} onItemApproved={approve} />
      )}
    </View>
  );
}

function showUnexpectedErrorAlert(onPress: () => void): void {
  const content = Container.getInstance(Ids.Content);
  alerts.alert(
    content.getString('state.picker.sheet.unxepected.error.title', 'Oops, unexpeceted error occurred'),
    content.getString('state.picker.sheet.unxepected.error.body', 'Please try again later'),
    [
      { text: content.getString('state.picker.sheet.unxepected.error.try.again.button.title', 'Try again'), onPress },
      { text: content.getString('state.picker.sheet.unxepected.error.cancel.button.title', 'Cancel'), style: 'cancel' },
    ],
    { cancelable: true },
  );
}

const styles = StyleSheet.create({
  // The sheet keeps its height while the wheel gives way to the loader.
  body: { minHeight: 320, paddingTop: Spacing.inCard },
  loading: { alignItems: 'center', justifyContent: 'center' },
  loader: { width: 64 },
});
