import { StyleSheet, View } from 'react-native';
import { Spot } from '#/theme/src/icons/drawings/spot';
import type { IconEntry } from '#/theme/src/icons/icon-entry';

interface IllustrationProps {
  icon: IconEntry['source'];
  badge?: IconEntry['source'];
}

/** An illustration in the size that empty states give it. */
export function Illustration(props: IllustrationProps) {
  return (
    <View style={styles.box}>
      <Spot {...props} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: 160, height: 120 } });
