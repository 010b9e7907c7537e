import { StyleSheet } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { View } from '#/zelkui/src/view/view';
import { RegularMarkdown } from '../../blocks/text-roles';

/** A notice or a warning that stands out from the text around it. */
export function MedicationTextBox({ children }: { children?: string }) {
  if (!children) return null;
  return (
    <View backgroundColor={Color.GeneralSubtle} style={styles.box}>
      <RegularMarkdown>{children}</RegularMarkdown>
    </View>
  );
}

const styles = StyleSheet.create({ box: { padding: 15, borderRadius: 6 } });
