import { StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';

export function SchedulerLoader() {
  const label = Container.getInstance(Ids.Content).getString('common.loading', 'Loading');
  return (
    <View accessible role="progressbar" aria-label={label} style={styles.frame}>
      <Lottie source={LottieAnimations.CarePlanLoader} style={styles.loader} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  loader: { width: 120, height: 120 },
});
