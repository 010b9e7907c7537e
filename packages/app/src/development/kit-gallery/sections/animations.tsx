import { StyleSheet, View } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { Lottie } from '#/zelkui/src/lottie/lottie';
import { LottieAnimations } from '#/zelkui/src/lottie/lottie-animations';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { View as KitView } from '#/zelkui/src/view/view';
import type { Section } from '../section';

export const animations: Section = {
  title: 'Animations',
  Content: () => (
    <View style={styles.table}>
      {Object.entries(LottieAnimations).map(([name, source]) => (
        <KitView key={name} backgroundColor={Color.GeneralBorder} style={styles.cell}>
          <Lottie source={source} style={styles.animation} />
          <Text typo={Typography.FinePrint} numberOfLines={1}>
            {name}
          </Text>
        </KitView>
      ))}
    </View>
  ),
};

const styles = StyleSheet.create({
  table: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  cell: { width: 108, alignItems: 'center', padding: 4, borderRadius: 6 },
  animation: { width: 100 },
});
