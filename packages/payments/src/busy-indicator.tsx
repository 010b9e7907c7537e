import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Stands in place of a payment screen's content while it loads or saves. */
export function BusyIndicator() {
  const label = Container.getInstance(Ids.Content).getString('common.loading');
  return (
    <View testID="activity" aria-busy style={styles.container}>
      <ActivityIndicator accessibilityLabel={label} size="large" color="#00406B" />
    </View>
  );
}

const styles = StyleSheet.create({ container: { height: '100%', alignItems: 'center', justifyContent: 'center' } });
