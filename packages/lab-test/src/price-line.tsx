import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface PriceLineProps {
  description: string | undefined;
  price: string;
  isTotal?: boolean;
}

export function PriceLine({ description, price, isTotal = false }: PriceLineProps) {
  const testID = isTotal ? 'total' : 'item';
  const typo = isTotal ? Typography.BodyMobileBold : Typography.BodyMobile;
  return (
    <View accessible testID={`${testID}_description`} style={styles.line}>
      <Text typo={typo} style={styles.grows}>
        {description}
      </Text>
      <Text typo={typo} testID={`${testID}_price`}>
        {price}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: Spacing.inGroup },
  grows: { flex: 1 },
});
