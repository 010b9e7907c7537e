import { StyleSheet, View } from 'react-native';
import { useHardwareBack } from '#/navigation/src/use-hardware-back';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';

/** Stands in the drawer's place while an answer is on its way, which nobody can take back by leaving. */
export function SubmittingConsent() {
  useHardwareBack(() => true);
  return (
    <View aria-busy style={styles.screen}>
      <Lottie source={LottieAnimations.CarePlanLoader} style={styles.loader} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(255, 255, 255, 0.85)' },
  loader: { width: 80 },
});
