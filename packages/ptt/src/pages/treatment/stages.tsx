import { StyleSheet } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { View } from '#/zelkui/src/view/view';
import { RegularText } from '../../blocks/text-roles';
import { medicationColor } from './medication-colors';

interface StagesProps {
  /** What a screen reader calls each marker. */
  labels: string[];
  index: number;
  onPress: (index: number) => void;
}

/** One marker a medication. They are the way to choose one for whoever can't aim at a slice. */
export function Stages({ labels, index: chosen, onPress }: StagesProps) {
  return (
    <View role="radiogroup" style={styles.row}>
      <View backgroundColor={Color.GeneralSubtle} style={styles.line} />
      {labels.map((label, index) => (
        <Touchable
          key={label}
          accessibilityRole="radio"
          accessibilityLabel={label}
          accessibilityState={{ checked: index === chosen }}
          hitSlop={2}
          style={styles.stage}
          onPress={() => onPress(index)}
        >
          <View style={[index === chosen ? styles.stage : styles.dot, { backgroundColor: medicationColor(index) }]}>
            {index === chosen && <RegularText>{index + 1}</RegularText>}
          </View>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 20 },
  line: { position: 'absolute', top: 40, start: 15, end: 15, height: 1 },
  stage: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 15, height: 15, borderRadius: 7.5 },
});
